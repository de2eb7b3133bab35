/*
 * Sends file operations as lists of words to another game's file service and turns the answers
 * back into values, streams or exceptions. The public methods go through Call, which checks the
 * path, cuts the root off it and throws when the answer reports an error. Word 0 of an answer is
 * the error text, empty on success, so results start at word 1, while an opened file comes beside
 * the words. The shared state is the service pointer: once it is cleared, further calls throw.
 */
#include "framework/files/AndroidCoreAppFileInterface.h"

#include "engine/device/Device.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/ParcelStream.h"

namespace {

constexpr std::string_view kRoot = "Root";

// The service knows paths without the root: "/Rooms/1.room".
std::string GetPath(const std::string& path) {
  // "Root/Rooms/1.room" becomes "/Rooms/1.room" and "Root" alone becomes "". "Rootless/a" is
  // refused, since PathBelow wants a separator after the root.
  if (path.empty()) throw std::invalid_argument("path is empty");
  if (!FileInterfaceExtensions::PathBelow(kRoot, path)) {
    throw std::invalid_argument(path + " does not start with root");
  }
  return path.substr(kRoot.size());
}

std::unique_ptr<ParcelStream> Opened(const ServiceSocket::Message& answer) {
  if (!answer.file) throw std::runtime_error("Something went wrong!");
  return std::make_unique<ParcelStream>(answer.file);
}

}  // namespace

AndroidCoreAppFileInterface::AndroidCoreAppFileInterface(std::string packageName,
                                                         std::shared_ptr<FileServiceConnection> service)
    : PackageName(std::move(packageName)), _clientFileService(std::move(service)) {}

bool AndroidCoreAppFileInterface::IsLocal() const { return PackageName == Device::Get().app; }

std::int64_t AndroidCoreAppFileInterface::LastModified(const std::string& path) {
  // at() throws when the service sends no second word, and stoll when that word is not a number.
  return std::stoll(Call("GetLastModified", path).words.at(1));
}

std::unique_ptr<Stream> AndroidCoreAppFileInterface::CreateFile(const std::string& path) {
  return Opened(Call("CreateFile", path));
}

std::unique_ptr<ILockFile> AndroidCoreAppFileInterface::CreateLockFile(const std::string& path) {
  return std::make_unique<ParcelStreamFileLock>(Opened(Call("CreateFile", path)), path);
}

std::unique_ptr<Stream> AndroidCoreAppFileInterface::OpenFile(const std::string& path) {
  return Opened(Call("OpenFile", path));
}

void AndroidCoreAppFileInterface::DeleteFile(const std::string& path) { Call("Delete", path); }

bool AndroidCoreAppFileInterface::FileExists(const std::string& path) {
  return Call("Exists", path).words.at(1) == "yes";
}

void AndroidCoreAppFileInterface::CreateDirectory(const std::string& path) { Call("CreateDirectory", path); }

// Files and folders share one request, which does not say which of the two is meant.
void AndroidCoreAppFileInterface::DeleteDirectory(const std::string& path) { Call("Delete", path); }

bool AndroidCoreAppFileInterface::DirectoryExists(const std::string& path) { return FileExists(path); }

std::vector<std::string> AndroidCoreAppFileInterface::GetFiles(const std::string& path,
                                                               std::string_view filter, SearchOption option) {
  return List("ListFiles", path, filter, option);
}

std::vector<std::string> AndroidCoreAppFileInterface::GetDirectories(const std::string& path,
                                                                     std::string_view filter,
                                                                     SearchOption option) {
  return List("ListDirectories", path, filter, option);
}

void AndroidCoreAppFileInterface::ReplaceFile(const std::string& path, const std::string& source) {
  // The source needs the same conversion as the path. A bad one throws here, before anything is
  // sent.
  Call("ReplaceFile", path, {GetPath(source)});
}

ServiceSocket::Message AndroidCoreAppFileInterface::Call(const char* operation, const std::string& path,
                                                         std::vector<std::string> more) {
  if (!_clientFileService) throw std::logic_error("Object was disposed");
  std::vector<std::string> request{operation, GetPath(path)};
  request.insert(request.end(), more.begin(), more.end());
  auto answer = _clientFileService->Call(request);
  // No answer at all means that the connection is gone. Dropping the service makes later calls
  // fail at the check above instead of asking again.
  if (!answer) {
    Dispose();
    throw std::logic_error("Object was disposed");
  }
  if (!answer->words.front().empty()) throw AndroidNativeIOException(answer->words.front());
  return std::move(*answer);
}

std::vector<std::string> AndroidCoreAppFileInterface::List(const char* operation, const std::string& path,
                                                           std::string_view filter, SearchOption option) {
  const bool isRecursive = option == SearchOption::AllDirectories;
  // The service gets the filter and then the depth as words, for example "ListFiles", "/Rooms",
  // the filter, "yes".
  auto found = Call(operation, path, {std::string(filter), isRecursive ? "yes" : "no"}).words;
  // Removes the empty error word, which would otherwise be listed as a path.
  found.erase(found.begin());
  // Puts the root back, so that callers can pass the entries to the other methods, where GetPath
  // insists on it.
  for (auto& entry : found) entry.insert(0, kRoot);
  return found;
}
