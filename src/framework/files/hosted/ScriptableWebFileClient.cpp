/*
 * Makes a web client on first use and hands each file operation to it. Every operation goes
 * through Client, which runs the virtual CheckCreatedClient and throws when there is still no
 * client afterwards. State changes of the web client are repeated as those of this asset. A new
 * address therefore has to be set before the first operation.
 */
#include "framework/files/hosted/ScriptableWebFileClient.h"

#include "engine/device/Device.h"
#include "engine/log/Log.h"

Task<> ScriptableWebFileClient::CheckCreatedClient() {
  // Later calls end here and keep the client they have. Without an address nothing is made, and
  // Client turns that into an exception.
  if (_webClient || _configFileUrl.empty()) co_return;
  _webClient =
      std::make_shared<WebFileClient>(_configFileUrl, Device::Get().persistentData / _cacheSubfolder);
  // Subscribed before anyone can use the client, so its first state change is heard too.
  _webClient->InitStateChanged() += {this, &ScriptableWebFileClient::OnWebClientState};
}

// Changes only the stored address; a client that already exists keeps the one it was made with. An
// empty value never replaces an address, and is worth a warning only when there is one to keep.
void ScriptableWebFileClient::OverrideConfigFileUrl(const std::string& configFileUrl) {
  if (configFileUrl.empty()) {
    if (!_configFileUrl.empty()) Log::Warning("Will not set config url to empty value. Using default!", this);
  } else {
    _configFileUrl = configFileUrl;
  }
}

Task<std::shared_ptr<WebFileClient>> ScriptableWebFileClient::Client() {
  // Awaited to its end, since an override may need time to find the address.
  co_await CheckCreatedClient();
  if (!_webClient) throw std::invalid_argument("configFileUrl");
  co_return _webClient;
}

Task<> ScriptableWebFileClient::InitializeAsync(bool force, CancellationToken token) {
  // The local pointer keeps the web client alive until the call is over, as in the operations
  // below.
  const auto client = co_await Client();
  co_await client->InitializeAsync(force, token);
}

Task<std::string> ScriptableWebFileClient::GetFileAsync(GetFileParameters parameters,
                                                        CancellationToken token) {
  const auto client = co_await Client();
  co_return co_await client->GetFileAsync(parameters, token);
}

Task<bool> ScriptableWebFileClient::ProcessFile(std::string key, PreprocessDelegate preprocess,
                                                CancellationToken token) {
  const auto client = co_await Client();
  co_return co_await client->ProcessFile(key, preprocess, token);
}

Task<FileState> ScriptableWebFileClient::GetFileState(std::string key, CancellationToken token) {
  const auto client = co_await Client();
  co_return co_await client->GetFileState(key, token);
}

Task<std::vector<std::string>> ScriptableWebFileClient::ListFilesAsync(std::string directory,
                                                                       CancellationToken token) {
  const auto client = co_await Client();
  co_return co_await client->ListFilesAsync(directory, token);
}

Task<> ScriptableWebFileClient::DeleteCache() {
  const auto client = co_await Client();
  co_await client->DeleteCache();
}
