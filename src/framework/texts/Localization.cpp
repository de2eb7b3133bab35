/*
 * Finds the text for a key in the selected language, or else in the fallback language, and tells
 * listeners when the selection changes. The settings asset is loaded on first use, which also
 * selects the language chosen earlier or that of the device. The texts themselves come from
 * LocalizationImporter, which in turn asks Instance() for the list of files.
 */
#include "framework/texts/Localization.h"

#include <fmt/format.h>

#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/scenes/Resources.h"
#include "engine/time/PerGame.h"
#include "framework/texts/ArabicFixer.h"
#include "framework/texts/LocalizationImporter.h"

namespace {

constexpr const char* kKeyNotFound = "[{0}]";
constexpr const char* kChosenLanguage = "language";  // setting, once somebody has chosen
// What devices call otherwise than this game does.
constexpr std::pair<std::string_view, Language> kDeviceNames[] = {
    {"ChineseSimplified", Language::SimplifiedChinese}, {"ChineseTraditional", Language::TraditionalChinese}};

PerGame<Ref<Localization>> instance;

}  // namespace

Localization* Localization::Instance() {
  if (*instance) return *instance;
  *instance = Resources::Load<Localization>("Localization");
  if (!*instance) {
    Log::Error("Could not load Localization Settings from Resources");
    return nullptr;
  }
  Localization& settings = **instance;
  // `instance` must be set by now: selecting a language leads through LocalizationImporter back to
  // Instance(), which would otherwise load again without end.
  settings.TrySelectLanguage(settings.ConvertSystemLanguage(ChosenLanguage()));
  return *instance;
}

std::string Localization::ChosenLanguage() {
  const std::string language = Settings::GetText(kChosenLanguage, Device::Get().language);
  for (const auto& [deviceName, known] : kDeviceNames) {
    // Settings hold the game's own name once a language is chosen, so it is translated back here.
    // A device's name matches none of these and passes unchanged.
    if (language == NameOf(known)) return std::string(deviceName);
  }
  return language;
}

std::string Localization::Get(const std::string& key) {
  const Localization* settings = Instance();
  if (!settings) return fmt::format(kKeyNotFound, key);
  const Language selected = settings->_selectedLanguage;
  // An empty translation counts as missing too, so it leads to the fallback.
  if (const std::string* text = LocalizationImporter::TryGetTranslation(key, selected)) {
    return SupportRTL(selected) ? ReadyToDraw(*text) : *text;
  }
  const Language fallback = settings->_fallbackLanguage;
  if (const std::string* text = LocalizationImporter::TryGetTranslation(key, fallback)) {
    Log::Warning(fmt::format("Could not find key {} for current language {}. Falling back to {} with {}", key,
                             NameOf(selected), NameOf(fallback), *text));
    return *text;
  }
  return fmt::format(kKeyNotFound, key);
}

std::string Localization::ReadyToDraw(std::string_view text) {
  // Marks are kept, a shadda and its vowel are combined by default, and digits stay 0 to 9.
  return ArabicFixer::Fix(text, {.showTashkeel = true, .useHinduNumbers = false});
}

bool Localization::SupportRTL(Language language) {
  return language == Language::Arabic || language == Language::Hebrew;
}

bool Localization::TrySelectLanguage(Language language) {
  if (!LocalizationImporter::CheckImportLanguage(language)) {
    Log::Warning(fmt::format("{} is not a supported language.", NameOf(language)));
    return false;
  }
  // The new language is in place before listeners hear of it, so their calls to Get already answer
  // in it. Selecting the same one again tells nobody.
  if (std::exchange(_selectedLanguage, language) != language) InvokeOnLocalize();
  return true;
}

void Localization::SelectNextLanguage() {
  const auto selected = std::ranges::find(_inputFiles, _selectedLanguage, &LocalizationAsset::Language);
  const auto at = std::size_t(selected - _inputFiles.begin());
  // Goes around once and skips languages whose texts cannot be read. With three files and the last
  // one selected, the indexes tried are 0, 1 and 2, so the selected one comes last. Without files
  // the loop never runs, and there is no division by 0.
  for (std::size_t i = 1; i <= _inputFiles.size(); ++i) {
    if (TrySelectLanguage(_inputFiles[(at + i) % _inputFiles.size()].Language)) break;
  }
  Settings::SetText(kChosenLanguage, std::string(NameOf(_selectedLanguage)));
}

Language Localization::ConvertSystemLanguage(std::string_view systemLanguage) const {
  for (const auto& [deviceName, known] : kDeviceNames) {
    if (systemLanguage == deviceName) return known;
  }
  const auto number = EnumOf<Language>::info.Find(systemLanguage);
  return number ? static_cast<Language>(*number) : _selectedLanguage;
}

void Localization::AddOnLocalizeEvent(ILocalize* listener) {
  // Removed first, so a listener that is added twice is still called once per change.
  RemoveOnLocalizeEvent(listener);
  _onLocalize += {listener, &ILocalize::OnLocalize};
  listener->OnLocalize();
}

void Localization::RemoveOnLocalizeEvent(ILocalize* listener) {
  _onLocalize -= {listener, &ILocalize::OnLocalize};
}

void Localization::InvokeOnLocalize() { Tell(Localize, _onLocalize); }
