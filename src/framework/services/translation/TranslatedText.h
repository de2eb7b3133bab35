#pragma once

#include "engine/controls/Text.h"
#include "framework/services/translation/Translator.h"

// Shows a text from the net, in the language that the family has chosen.
class TranslatedText : public Component {
 public:
  NOT_STORED std::string _key = "translation_key";
  NOT_STORED Ref<Text> _text;
  NOT_STORED bool _showMissingKey = true;  // or it keeps what it shows

  Event<TranslatedText*> OnTextSet;

  void UpdateKey(const std::string& newKey);

 private:
  void OnStart() override { UpdateKey(std::string(_key)); }
  Task<> Show(CancellationToken token);

  CancellationSource _tokenSource;
};

// Writes a name that may be the key of such a text; else it is written as it is.
Task<> WriteTranslated(Text* text, std::string name);

// Has the texts there before somebody wants to show them.
class TranslationPreloader : public Component {
 private:
  void OnStart() override;
};

// Writes languages that need it with a font of their own.
class FontChanger : public Component {
 public:
  struct LanguageObject {
    std::string language;  // as the device calls it
    Ref<Font> fontAsset;
    float fontSizeMultiplier = 1;
  };

  NOT_STORED Ref<Text> _text;
  NOT_STORED std::vector<LanguageObject> _fonts;

 private:
  void OnCreate() override;
};
