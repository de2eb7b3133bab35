/*
 * Picks the hosted-file client by the kind of build, wraps it with the path prefix and keeps that
 * wrapper for later calls.
 */
#include "framework/files/hosted/FileClientCore.h"

#include "engine/device/Device.h"
#include "framework/files/hosted/FileClientWrapper.h"

const std::shared_ptr<IFileClient>& FileClientCore::FileClient() {
  if (!_fileClient) {
    const auto& client = Device::Get().isDevelopmentBuild ? _developmentClient : _releaseFileClient;
    // The wrapper throws on an empty client, so a failed attempt stores nothing.
    _fileClient = std::make_shared<FileClientWrapper>(client, _localPathInProvider);
  }
  return _fileClient;
}
