#pragma once

#include "framework/files/hosted/ScriptableFileClient.h"
#include "framework/files/hosted/WebFileClient.h"

// The hosted files of the game. Its client is made when it is first needed.
class ScriptableWebFileClient : public ScriptableFileClient {
 public:
  Task<> InitializeAsync(bool force, CancellationToken token) override;
  Task<std::string> GetFileAsync(GetFileParameters parameters, CancellationToken token) override;
  Task<bool> ProcessFile(std::string key, PreprocessDelegate preprocess, CancellationToken token) override;
  Task<FileState> GetFileState(std::string key, CancellationToken token) override;
  Task<std::vector<std::string>> ListFilesAsync(std::string directory, CancellationToken token) override;
  Task<> DeleteCache() override;

  // Comes before every operation. Whoever knows a better address sets it here, before the base does its part.
  // Without any address there is no client.
  virtual Task<> CheckCreatedClient();
  void OverrideConfigFileUrl(const std::string& configFileUrl);
  bool IsClientCreated() const { return _webClient != nullptr; }

 private:
  Task<std::shared_ptr<WebFileClient>> Client();
  void OnWebClientState(InitializationState state) { SetInitState(state); }

  STORED std::string _configFileUrl;  // of the hosting configuration
  STORED std::string _cacheSubfolder = "WebFileClient";

  std::shared_ptr<WebFileClient> _webClient;
};
