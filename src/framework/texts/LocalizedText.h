#pragma once

#include "framework/texts/Localization.h"
#include "framework/texts/LocalizedTextException.h"

// Writes the text for a key on a text component, and writes it anew in another language.
template <class T>
class LocalizedTextComponent : public Component, public ILocalize {
 public:
  Ref<T> Text;
  bool InLine = false;                 // line feeds become spaces
  Ref<LocalizedTextException> format;  // that on the same object when there is one

  const std::string& Key() const { return _key; }
  void SetKey(std::string key);

  void OnLocalize() override { SetText(Text, Localization::Get(_key)); }

 protected:
  virtual void SetText(T* text, std::string value);

 private:
  void OnCreate() override;
  void OnEnable() override;

  STORED std::string _key;
};

class LocalizedText : public LocalizedTextComponent<::Text> {};
class LocalizedTextMesh : public LocalizedTextComponent<TextMesh> {};

// A title that was drawn as a picture in one language and is written in the others.
class LocalizedTitle : public LocalizedText {
 public:
  Ref<SceneObject> OriginalTitleImage;
  std::string OriginalTitle;  // the text that the picture stands for

 private:
  void SetText(::Text* text, std::string value) override;
};
