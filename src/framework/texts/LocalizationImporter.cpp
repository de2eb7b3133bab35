/*
 * Reads a language's texts from its JSON file when they are first asked for and keeps them until
 * Refresh. Failed reads are kept as well, as an empty optional, so a broken file is not read and
 * reported at each lookup.
 */
#include "framework/texts/LocalizationImporter.h"

#include <map>
#include <optional>

#include "engine/json/Json.h"
#include "engine/scenes/TextAsset.h"
#include "engine/time/PerGame.h"
#include "framework/texts/Localization.h"

void LanguageObject::OnAfterDeserialize() {
  // Cleared first, so reading again leaves no old keys behind. Of entries with the same key, the
  // last one counts.
  _keyToTranslation.clear();
  for (const Entries& entry : entries) _keyToTranslation[entry.key] = entry.value;
}

const std::string* LanguageObject::GetTranslation(const std::string& key) const {
  const auto found = _keyToTranslation.find(key);
  // The pointer leads into the map, so it must not be kept beyond a Refresh.
  return found == _keyToTranslation.end() || found->second.empty() ? nullptr : &found->second;
}

namespace LocalizationImporter {
namespace {

// None for a language whose file cannot be read.
PerGame<std::map<Language, std::optional<LanguageObject>>> languages;

std::optional<LanguageObject> Import(const LocalizationAsset& file) {
  if (!file.TextAssetPath.IsAssigned()) {
    Log::Error("Language asset for " + std::string(NameOf(file.Language)) + " not assigned!");
    return {};
  }
  const auto* text = file.TextAssetPath.LoadFromResources<TextAsset>();
  if (!text) {
    Log::Error("Could not load text asset at path " + file.TextAssetPath.Path());
    return {};
  }
  std::optional<LanguageObject> language;
  Guarded("a language's texts", text, [&] {
    LanguageObject read;
    Json::Read(text->text, read);
    // Set only once Json::Read has returned, so half-read texts never get out.
    language = std::move(read);
  });
  return language;
}

const LanguageObject* Find(Language language) {
  if (const auto known = languages->find(language); known != languages->end()) {
    return known->second ? &*known->second : nullptr;
  }
  const Localization* settings = Localization::Instance();
  if (!settings) return nullptr;
  const auto file = std::ranges::find(settings->InputFiles(), language, &LocalizationAsset::Language);
  if (file == settings->InputFiles().end()) return nullptr;
  // The first call of Instance() may itself select and import this language. emplace then keeps
  // the texts already there. Adding to a std::map leaves pointers to other languages' texts valid.
  const std::optional<LanguageObject>& texts = languages->emplace(language, Import(*file)).first->second;
  return texts ? &*texts : nullptr;
}

}  // namespace

bool CheckImportLanguage(Language language) { return Find(language); }

const std::string* TryGetTranslation(const std::string& key, Language language) {
  const LanguageObject* texts = Find(language);
  return texts ? texts->GetTranslation(key) : nullptr;
}

// Gives files that failed another try at the next lookup. Listeners are not told here.
void Refresh() {
  Log::Information("Refreshing localization...");
  languages->clear();
}

}  // namespace LocalizationImporter
