#pragma once

#include <map>
#include <optional>

#include "framework/files/hosted/ScriptableFileClient.h"

// A hosted file with texts of one language.
struct TranslationEntry {
  std::string Key;
  std::string Translation;
};
struct STORED TranslationData {
  std::vector<TranslationEntry> Entries;
};

// Texts that come after the game, with the hosted files. Each language has its own, such as German.json; what
// it lacks is shown as the default file has it. Content has one asset of this class, called "Translator".
class Translator : public DataAsset {
 public:
  NOT_STORED std::string DefaultTranslationFile;
  NOT_STORED std::string TranslationsDirectory = "Translations";
  NOT_STORED Ref<ScriptableFileClient> FileClient;
  NOT_STORED Ref<ScriptableFileClient> DevelopmentFileClient;

  // Languages are called as the device calls them. Whether there is any text; without one the next who asks
  // tries again.
  Task<bool> PreloadLanguageAsync(std::string language);
  // Empty when there is none.
  Task<std::string> GetTranslationAsync(std::string language, std::string key, CancellationToken token);

 private:
  struct Table {
    std::map<std::string, std::string> texts;  // by key
    bool isWhole = true;                       // what was fetched while the net was away may lack some
  };
  using TableTask = Task<std::shared_ptr<const Table>>;

  static bool IsWorthKeeping(const TableTask& task);
  TableTask TableOf(const std::string& language);
  TableTask InitializeAsync(std::string language);
  TableTask Get(std::vector<std::string> files, std::string fileName, Table table);
  bool IsServed() const;
  IFileClient& Client() const;

  std::map<std::string, TableTask> _translationDatas;  // by language
  std::optional<TableTask> _getFallback;
};

namespace TranslationSystem {

Translator* Instance();  // nullptr, with an error, when content has none

}  // namespace TranslationSystem
