/*
 * Answers requests for hosted files from a local folder, where a key is a path relative to that
 * folder. PathOf turns keys into paths and lets none through that leads out. Files are used where
 * they lie, so each state is Ready and there is no cache to delete.
 */
#include "framework/files/hosted/DirectoryFileClient.h"

#include <filesystem>

#include "engine/scenes/Resources.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/SimpleFileInterface.h"

namespace {

constexpr float kPretendedFetch = 1;  // seconds

}  // namespace

std::string DirectoryFileClient::Folder() const {
  // When the right side is a whole path, the operator drops the left one.
  return std::filesystem::path(Resources::Folder()) / _basePath;
}

std::string DirectoryFileClient::PathOf(const std::string& key) const {
  const std::string path = Folder() + '/' + key;
  return FileInterfaceExtensions::PathBelow(Folder(), path) ? path : "";
}

Task<> DirectoryFileClient::InitializeAsync(bool, CancellationToken token) {
  return Delay(kPretendedFetch, token);
}

Task<std::string> DirectoryFileClient::GetFileAsync(GetFileParameters parameters, CancellationToken) {
  const std::string path = PathOf(parameters.Key);
  co_return std::filesystem::is_regular_file(path) ? path : "";
}

Task<bool> DirectoryFileClient::ProcessFile(std::string key, PreprocessDelegate preprocess,
                                            CancellationToken token) {
  const std::string path = PathOf(key);
  if (!std::filesystem::is_regular_file(path)) co_return false;
  co_await ProcessInPlace(path, preprocess, token);
  co_return true;
}

Task<FileState> DirectoryFileClient::GetFileState(std::string, CancellationToken) {
  co_return FileState::Ready;
}

Task<std::vector<std::string>> DirectoryFileClient::ListFilesAsync(std::string directory, CancellationToken) {
  const std::string folder = PathOf(directory);
  // Counts the slash too: below "/data/maps" the root is 11, and "/data/maps/a/b.png" becomes the
  // key "a/b.png". It is measured from Folder(), not from the listed directory, so the keys fit
  // the other methods.
  const std::size_t root = Folder().size() + 1;
  const auto list = [folder, root] {
    SimpleFileInterface files(folder);
    std::vector<std::string> keys;
    if (!files.DirectoryExists(folder)) return keys;
    keys = files.GetFiles(folder, {}, SearchOption::AllDirectories);
    for (auto& key : keys) key.erase(0, root);
    return keys;
  };
  return OnWorker(list);
}

Task<> DirectoryFileClient::DeleteCache() { co_return; }
