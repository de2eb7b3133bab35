#pragma once

#include <string>
#include <unordered_map>
#include <vector>

#include "engine/reflection/Markers.h"
#include "framework/texts/Language.h"

// One language's file: {"languageName": "Deutsch", "entries": [{"key": "play", "value": "Spielen"}]}
class STORED LanguageObject {
 public:
  struct Entries {
    std::string key;
    std::string value;
  };

  std::string languageName;
  std::vector<Entries> entries;  // the last one with a key counts

  const std::string* GetTranslation(const std::string& key) const;  // nullptr when it is missing or empty

  void OnAfterDeserialize();

 private:
  std::unordered_map<std::string, std::string> _keyToTranslation;
};

// The texts of each language, read when somebody first asks for one.
namespace LocalizationImporter {

bool CheckImportLanguage(Language language);  // false when it has none
// nullptr when there is none.
const std::string* TryGetTranslation(const std::string& key, Language language);
void Refresh();  // reads all files anew

}  // namespace LocalizationImporter
