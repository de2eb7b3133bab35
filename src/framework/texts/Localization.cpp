#include "framework/texts/Localization.h"

#include <fmt/format.h>

#include "engine/device/Device.h"
#include "engine/device/Settings.h"
#include "engine/scenes/Resources.h"
#include "engine/time/PerGame.h"
#include "framework/texts/ArabicFixer.h"
#include "framework/texts/LocalizationImporter.h"

namespace {

constexpr const char* KeyNotFound = "[{0}]";
constexpr const char* kChosenLanguage = "language";  // setting, once somebody has chosen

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
  const std::string language = Settings::GetText(kChosenLanguage, Device::Get().language);
  settings.TrySelectLanguage(settings.ConvertSystemLanguage(language));
  return *instance;
}

std::string Localization::Get(const std::string& key) {
  const Localization* settings = Instance();
  if (!settings) return fmt::format(KeyNotFound, key);
  const Language selected = settings->_selectedLanguage;
  if (const std::string* text = LocalizationImporter::TryGetTranslation(key, selected)) {
    if (!SupportRTL(selected)) return *text;
    return ArabicFixer::Fix(*text, {.showTashkeel = true, .useHinduNumbers = false});
  }
  const Language fallback = settings->_fallbackLanguage;
  if (const std::string* text = LocalizationImporter::TryGetTranslation(key, fallback)) {
    Log::Warning(fmt::format("Could not find key {} for current language {}. Falling back to {} with {}", key,
                             NameOf(selected), NameOf(fallback), *text));
    return *text;
  }
  return fmt::format(KeyNotFound, key);
}

bool Localization::SupportRTL(Language language) {
  return language == Language::Arabic || language == Language::Hebrew;
}

bool Localization::TrySelectLanguage(Language language) {
  if (!LocalizationImporter::CheckImportLanguage(language)) {
    Log::Warning(fmt::format("{} is not a supported language.", NameOf(language)));
    return false;
  }
  if (std::exchange(_selectedLanguage, language) != language) InvokeOnLocalize();
  return true;
}

void Localization::SelectNextLanguage() {
  const auto selected = std::ranges::find(_inputFiles, _selectedLanguage, &LocalizationAsset::Language);
  const auto at = std::size_t(selected - _inputFiles.begin());
  for (std::size_t i = 1; i <= _inputFiles.size(); ++i) {
    if (TrySelectLanguage(_inputFiles[(at + i) % _inputFiles.size()].Language)) break;
  }
  Settings::SetText(kChosenLanguage, std::string(NameOf(_selectedLanguage)));
}

Language Localization::ConvertSystemLanguage(std::string_view systemLanguage) const {
  if (systemLanguage == "ChineseSimplified") return Language::SimplifiedChinese;
  if (systemLanguage == "ChineseTraditional") return Language::TraditionalChinese;
  const auto number = EnumOf<Language>::info.Find(systemLanguage);
  return number ? static_cast<Language>(*number) : _selectedLanguage;
}

void Localization::AddOnLocalizeEvent(ILocalize* listener) {
  RemoveOnLocalizeEvent(listener);
  _onLocalize += {listener, &ILocalize::OnLocalize};
  listener->OnLocalize();
}

void Localization::RemoveOnLocalizeEvent(ILocalize* listener) {
  _onLocalize -= {listener, &ILocalize::OnLocalize};
}

void Localization::InvokeOnLocalize() { Tell(Localize, _onLocalize); }
