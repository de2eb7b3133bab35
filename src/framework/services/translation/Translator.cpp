/*
 * Loads one table of texts per language and shares it as a task, so that requests made at the same
 * time wait for the same load. TableOf returns the stored task or starts InitializeAsync, which
 * takes the default texts and lays the language's own over them by means of Get. Finished tables
 * are const, so callers can share them without copying.
 */
#include "framework/services/translation/Translator.h"

#include "engine/device/Device.h"
#include "engine/scenes/Resources.h"
#include "framework/files/hosted/FileClientExtensions.h"
#include "framework/utility/Debug.h"

Translator* TranslationSystem::Instance() {
  auto* translator = Resources::Load<Translator>("Translator");
  if (!translator) {
    Debug::LogError("Could not find a scriptable of type translator with name Translator in Resources");
  }
  return translator;
}

Task<bool> Translator::PreloadLanguageAsync(std::string language) {
  const auto table = co_await TableOf(language);
  co_return !table->texts.empty();
}

Task<std::string> Translator::GetTranslationAsync(std::string language, std::string key,
                                                  CancellationToken token) {
  const auto table = co_await TableOf(language);
  // Checked only after the wait: the load takes no token, because others may be waiting for the
  // same table.
  token.ThrowIfCancelled();
  const auto entry = table->texts.find(key);
  co_return entry == table->texts.end() ? "" : entry->second;
}

// A running load is kept, so nobody starts a second one. One that failed, is empty or may lack
// files is replaced at the next request.
bool Translator::IsWorthKeeping(const TableTask& task) {
  if (!task.IsOver()) return true;
  return task.Status() == TaskResult::Status::Done && task.Result()->isWhole && !task.Result()->texts.empty();
}

Translator::TableTask Translator::TableOf(const std::string& language) {
  const auto known = _translationDatas.find(language);
  if (known != _translationDatas.end() && IsWorthKeeping(known->second)) return known->second;
  return _translationDatas.insert_or_assign(language, InitializeAsync(language)).first->second;
}

Translator::TableTask Translator::InitializeAsync(std::string language) {
  const std::vector<std::string> files = co_await Client().ListFilesAsync(TranslationsDirectory, {});
  Table none;
  none.isWhole = IsServed();
  // The default texts are shared by all languages, so they are loaded again only when the last
  // attempt was not worth keeping.
  if (!_getFallback || !IsWorthKeeping(*_getFallback)) {
    _getFallback = Get(files, DefaultTranslationFile, none);
  }
  // A copy, because the language's texts are written into it while the shared table must stay as
  // it is.
  Table fallback = *co_await *_getFallback;
  // The default texts may be whole from an earlier load although this listing was made offline;
  // the result must then not count as whole.
  fallback.isWhole &= none.isWhole;
  const auto table = co_await Get(files, language + ".json", std::move(fallback));
  if (table->texts.empty() && !table->isWhole) {
    Debug::LogWarningFormat("Could not fetch translations for {0} because there is no connection!", language);
  }
  co_return table;
}

// The texts before, and over them those of all files that are called so.
Translator::TableTask Translator::Get(std::vector<std::string> files, std::string fileName, Table table) {
  using FileClientExtensions::LoadObjectFromJsonAsync;
  for (const std::string& key : files) {
    // Names are compared by their ending, so German.json is found in any listed folder. An empty
    // name would match every file.
    if (fileName.empty() || !key.ends_with(fileName)) continue;
    std::optional<TranslationData> data;
    try {
      data = co_await LoadObjectFromJsonAsync<TranslationData>(Client(), key, {});
    } catch (const std::exception& exception) {
      Debug::LogWarning(exception);
      // The remaining files are still read, but the table is marked so that a later request loads
      // it again.
      table.isWhole = false;
    }
    if (!data) continue;
    // Where a key occurs twice, the later file wins, and any file wins over the table passed in.
    for (const TranslationEntry& entry : data->Entries) table.texts[entry.Key] = entry.Translation;
  }
  table.isWhole &= IsServed();
  co_return std::make_shared<const Table>(std::move(table));
}

// Otherwise nobody knows of more files than those that lie here.
bool Translator::IsServed() const {
  return Device::Get().IsInternetReachable() && Client().InitState() != InitializationState::Failed;
}

IFileClient& Translator::Client() const {
  return Device::Get().isDevelopmentBuild ? *DevelopmentFileClient : *FileClient;
}
