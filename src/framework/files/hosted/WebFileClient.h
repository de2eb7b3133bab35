#pragma once

#include <memory>
#include <optional>
#include <set>

#include "framework/files/hosted/FileCacheService.h"
#include "framework/files/hosted/IFileClient.h"

// What the hosting service tells of its files.
struct STORED DataHostingConfig {
  struct FileInfo {
    std::string Key;
    std::string Hash;  // changes with the file
  };

  std::string BaseUrl;
  std::vector<FileInfo> FileInfos;
};

// Downloads hosted files when they are asked for, and again only when the hosting configuration names another
// version. Without a network it serves what it has. Held by a shared pointer.
class WebFileClient final : public IFileClient, public std::enable_shared_from_this<WebFileClient> {
 public:
  static constexpr std::size_t MaxDownloads = 4;  // at a time

  WebFileClient(std::string configFileUrl, const std::string& cacheDirectory);

  Event<InitializationState>& InitStateChanged() override { return _initStateChanged; }
  InitializationState InitState() const override { return _initState; }

  Task<> InitializeAsync(bool force, CancellationToken token) override;
  Task<std::string> GetFileAsync(GetFileParameters parameters, CancellationToken token) override;
  Task<bool> ProcessFile(std::string key, PreprocessDelegate preprocess, CancellationToken token) override;
  Task<FileState> GetFileState(std::string key, CancellationToken token) override;
  Task<std::vector<std::string>> ListFilesAsync(std::string directory, CancellationToken token) override;
  Task<> DeleteCache() override;

 private:
  using Handle = std::shared_ptr<FileCacheService::Handle>;

  void SetInitState(InitializationState state);
  Task<> UpdateExistingObjectsAsync();
  Task<> DownloadAsync(Handle handle, std::string hash, PreprocessDelegate preprocess,
                       CancellationToken token);
  const DataHostingConfig::FileInfo* FindHosted(const std::string& key) const;

  const std::string _configFileUrl;
  std::shared_ptr<FileCacheService> _cacheService;
  DataHostingConfig _hosting;  // the last one that arrived whole
  std::optional<Task<>> _updateExistingTask;
  std::set<std::string> _downloading;
  InitializationState _initState = InitializationState::NotInitialized;
  Event<InitializationState> _initStateChanged;
};
