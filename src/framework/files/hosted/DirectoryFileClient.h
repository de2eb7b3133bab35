#pragma once

#include "framework/files/hosted/ScriptableFileClient.h"

// Serves a folder of the device as it is, for files that are not hosted yet.
class DirectoryFileClient : public ScriptableFileClient {
 public:
  Task<> InitializeAsync(bool force, CancellationToken token) override;
  Task<std::string> GetFileAsync(GetFileParameters parameters, CancellationToken token) override;
  Task<bool> ProcessFile(std::string key, PreprocessDelegate preprocess, CancellationToken token) override;
  Task<FileState> GetFileState(std::string key, CancellationToken token) override;
  Task<std::vector<std::string>> ListFilesAsync(std::string directory, CancellationToken token) override;
  Task<> DeleteCache() override;

 private:
  std::string Folder() const;
  std::string PathOf(const std::string& key) const;  // empty for one that leads out of the folder

  NOT_STORED std::string _basePath;  // from the game's content, or a whole path
};
