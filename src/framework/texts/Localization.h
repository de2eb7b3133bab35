#pragma once

#include "engine/objects/DataAsset.h"
#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/texts/Language.h"
#include "framework/utility/ObjectPath.h"

// Shows texts, and shows them anew in another language.
class ILocalize {
 public:
  virtual ~ILocalize() = default;
  virtual void OnLocalize() = 0;
};

// Where a language's texts lie.
struct LocalizationAsset {
  ::Language Language = Language::English;
  ObjectPath TextAssetPath;
};

// Which languages the game speaks, and the one it speaks now. Content has one asset of this class, called
// "Localization". The first game begins with the device's language if it can.
class Localization : public DataAsset {
 public:
  FrameworkEvent Localize;  // the language has changed

  static Localization* Instance();  // nullptr, with an error, when content has none

  // The text for a key, ready to be drawn. Without one in the selected language it is that of the fallback
  // language, without that "[key]".
  static std::string Get(const std::string& key);
  static std::string ReadyToDraw(std::string_view text);  // one that comes from elsewhere
  static bool SupportRTL(Language language);
  // The language that the family has chosen, or else that of the device, by the name that a device calls it.
  static std::string ChosenLanguage();

  Language SelectedLanguage() const { return _selectedLanguage; }
  bool TrySelectLanguage(Language language);  // false when it has no texts: nothing changes
  // For a single button, which leads through all of them. The next start remembers.
  void SelectNextLanguage();
  // By the name that the device knows it by; the selected one when the game does not speak it.
  Language ConvertSystemLanguage(std::string_view systemLanguage) const;
  const std::vector<LocalizationAsset>& InputFiles() const { return _inputFiles; }

  // Calls OnLocalize now and whenever the language changes, until the listener is removed or destroyed.
  void AddOnLocalizeEvent(ILocalize* listener);
  void RemoveOnLocalizeEvent(ILocalize* listener);
  void InvokeOnLocalize();

 private:
  STORED Language _selectedLanguage = Language::English;
  STORED Language _fallbackLanguage = Language::English;
  STORED std::vector<LocalizationAsset> _inputFiles;

  Event<> _onLocalize;
};
