/*
 * Declares a client that owns no files and no state of its own: it holds another client, a prefix
 * and an event that repeats the other one's.
 */
#pragma once

#include "framework/files/hosted/IFileClient.h"

// Puts a prefix before every key and asks another client.
class FileClientWrapper final : public IFileClient {
 public:
  FileClientWrapper(Ref<IFileClient> client, std::string localPath);
  ~FileClientWrapper() override;

  // Subscribers attach to the wrapper and not to the wrapped client, so they hear a change only by
  // way of ClientOnInitStateChanged.
  Event<InitializationState>& InitStateChanged() override { return _initStateChanged; }
  // Read through at each call, so it cannot fall behind the wrapped client.
  InitializationState InitState() const override { return _client->InitState(); }

  Task<> InitializeAsync(bool force, CancellationToken token) override;
  Task<std::string> GetFileAsync(GetFileParameters parameters, CancellationToken token) override;
  Task<bool> ProcessFile(std::string key, PreprocessDelegate preprocess, CancellationToken token) override;
  Task<FileState> GetFileState(std::string key, CancellationToken token) override;
  Task<std::vector<std::string>> ListFilesAsync(std::string directory, CancellationToken token) override;
  Task<> DeleteCache() override;

 private:
  void ClientOnInitStateChanged(InitializationState state) { _initStateChanged(state); }

  Ref<IFileClient> _client;
  std::string _localPath;
  Event<InitializationState> _initStateChanged;
};
