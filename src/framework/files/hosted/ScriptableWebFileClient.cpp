#include "framework/files/hosted/ScriptableWebFileClient.h"

#include "engine/device/Device.h"
#include "engine/log/Log.h"

namespace FileInterface {

Task<> ScriptableWebFileClient::CheckCreatedClient() {
  if (_webClient) co_return;
  _webClient =
      std::make_shared<WebFileClient>(_configFileUrl, Device::Get().persistentData / _cacheSubfolder);
  _webClient->InitStateChanged() += {this, &ScriptableWebFileClient::OnWebClientState};
}

void ScriptableWebFileClient::OverrideConfigFileUrl(const std::string& configFileUrl) {
  if (configFileUrl.empty()) {
    Log::Warning("Will not set config url to empty value. Using default!", this);
  } else {
    _configFileUrl = configFileUrl;
  }
}

Task<> ScriptableWebFileClient::InitializeAsync(bool force, CancellationToken token) {
  co_await CheckCreatedClient();
  co_await _webClient->InitializeAsync(force, token);
}

Task<std::string> ScriptableWebFileClient::GetFileAsync(GetFileParameters parameters,
                                                        CancellationToken token) {
  co_await CheckCreatedClient();
  co_return co_await _webClient->GetFileAsync(parameters, token);
}

Task<bool> ScriptableWebFileClient::ProcessFile(std::string key, PreprocessDelegate preprocess,
                                                CancellationToken token) {
  co_await CheckCreatedClient();
  co_return co_await _webClient->ProcessFile(key, preprocess, token);
}

Task<FileState> ScriptableWebFileClient::GetFileState(std::string key, CancellationToken token) {
  co_await CheckCreatedClient();
  co_return co_await _webClient->GetFileState(key, token);
}

Task<std::vector<std::string>> ScriptableWebFileClient::ListFilesAsync(std::string directory,
                                                                       CancellationToken token) {
  co_await CheckCreatedClient();
  co_return co_await _webClient->ListFilesAsync(directory, token);
}

Task<> ScriptableWebFileClient::DeleteCache() {
  co_await CheckCreatedClient();
  co_await _webClient->DeleteCache();
}

}  // namespace FileInterface
