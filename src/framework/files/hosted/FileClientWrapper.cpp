/*
 * Forwards each file operation to the wrapped client, with the prefix in front of the key or
 * directory. State changes of that client are passed on through the wrapper's own event, from
 * construction until destruction.
 */
#include "framework/files/hosted/FileClientWrapper.h"

FileClientWrapper::FileClientWrapper(Ref<IFileClient> client, std::string localPath)
    : _client(client), _localPath(std::move(localPath)) {
  // Has to come before the subscription, which uses the client.
  if (!client) throw std::invalid_argument("client");
  _client->InitStateChanged() += {this, &FileClientWrapper::ClientOnInitStateChanged};
}

FileClientWrapper::~FileClientWrapper() {
  // The client may outlive this wrapper and would otherwise call a handler of a destroyed object.
  if (_client) _client->InitStateChanged() -= {this, &FileClientWrapper::ClientOnInitStateChanged};
}

Task<> FileClientWrapper::InitializeAsync(bool force, CancellationToken token) {
  return _client->InitializeAsync(force, token);
}

Task<std::string> FileClientWrapper::GetFileAsync(GetFileParameters parameters, CancellationToken token) {
  // No separator is added, so the prefix brings its own: "CrossPromo/" and "icon.png" give
  // "CrossPromo/icon.png". The parameters are a copy, and the caller's key stays as it was.
  parameters.Key.insert(0, _localPath);
  return _client->GetFileAsync(std::move(parameters), token);
}

Task<bool> FileClientWrapper::ProcessFile(std::string key, PreprocessDelegate preprocess,
                                          CancellationToken token) {
  return _client->ProcessFile(_localPath + key, std::move(preprocess), token);
}

Task<FileState> FileClientWrapper::GetFileState(std::string key, CancellationToken token) {
  return _client->GetFileState(_localPath + key, token);
}

Task<std::vector<std::string>> FileClientWrapper::ListFilesAsync(std::string directory,
                                                                 CancellationToken token) {
  // An empty directory asks for whatever starts with the prefix.
  return _client->ListFilesAsync(_localPath + directory, token);
}

Task<> FileClientWrapper::DeleteCache() { return _client->DeleteCache(); }
