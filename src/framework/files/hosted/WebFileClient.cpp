/*
 * Serves files by key from a local cache and downloads those whose hash differs from the one in
 * the hosting configuration. InitializeAsync fetches that configuration, and callers that come
 * meanwhile share the running task. GetFileAsync then compares cache and configuration, and
 * DownloadAsync fills the cache once one of the few download places is free. Failure to get a
 * configuration shows in the state, not as an exception. Operations that suspend hold a shared
 * pointer to the client, so it must be owned by one.
 */
#include "framework/files/hosted/WebFileClient.h"

#include "engine/device/Device.h"
#include "engine/json/Json.h"
#include "engine/log/Log.h"
#include "framework/files/hosted/Download.h"
#include "framework/files/hosted/StreamDownloader.h"
#include "framework/utility/ListExtensions.h"

namespace {

// Writes spaces, control characters and bytes from 127 up as a percent sign and two hex digits: a
// space becomes %20, and the byte 0xC3 becomes %c3 (12 and 3). A slash stays, so directories in
// keys remain directories.
std::string Encoded(const std::string& key) {
  std::string address;
  // Unsigned, as a negative char would pick a digit from outside the table.
  for (const unsigned char byte : key) {
    constexpr char kDigits[] = "0123456789abcdef";
    if (byte > ' ' && byte < 127) {
      address += char(byte);
    } else {
      address += {'%', kDigits[byte >> 4], kDigits[byte & 15]};
    }
  }
  return address;
}

// A key must lead to a single hash. One double entry rejects the whole configuration, and the
// caller keeps the previous one.
void CheckKeys(const DataHostingConfig& hosting) {
  std::set<std::string> keys;
  for (const auto& file : hosting.FileInfos) {
    if (!keys.insert(file.Key).second) throw std::runtime_error("The key " + file.Key + " occurs twice");
  }
}

// Holds one of the places for downloads.
class Place {
 public:
  // The key is taken out again by the destructor, so an exception during a download frees its
  // place as well.
  Place(std::set<std::string>& taken, std::string key) : _taken(taken), _key(std::move(key)) {
    _taken.insert(_key);
  }
  ~Place() { _taken.erase(_key); }
  Place(const Place&) = delete;
  Place& operator=(const Place&) = delete;

 private:
  std::set<std::string>& _taken;
  std::string _key;
};

}  // namespace

WebFileClient::WebFileClient(std::string configFileUrl, const std::string& cacheDirectory)
    : _configFileUrl(std::move(configFileUrl)) {
  if (_configFileUrl.empty()) throw std::invalid_argument("configFileUrl");
  if (cacheDirectory.empty()) throw std::invalid_argument("cacheDirectory");
  _cacheService = FileCacheService::Open(cacheDirectory);
}

void WebFileClient::SetInitState(InitializationState state) {
  // Subscribers hear of changes only, not of a state set twice.
  if (state == _initState) return;
  _initState = state;
  _initStateChanged(state);
}

Task<> WebFileClient::InitializeAsync(bool force, CancellationToken) {
  const auto self = shared_from_this();
  if (_initState == InitializationState::Initialized && !force) co_return;
  if (!Device::Get().IsInternetReachable()) {
    SetInitState(InitializationState::NoInternet);
    co_return;
  }
  // While an update runs, even a forced call joins it. After one that is over, failed or not, a
  // new one starts.
  if (!_updateExistingTask || _updateExistingTask->IsOver())
    _updateExistingTask = UpdateExistingObjectsAsync();
  co_await *_updateExistingTask;
}

// Never throws for a bad download or bad JSON: waiting callers go on and look at the state.
Task<> WebFileClient::UpdateExistingObjectsAsync() {
  const auto self = shared_from_this();
  SetInitState(InitializationState::Initializing);
  try {
    const auto text = std::make_shared<std::string>();
    const auto receive = [text](std::string_view data) { *text += data; };
    co_await Download(_configFileUrl, kLongestConfiguration, receive);
    DataHostingConfig hosting;
    Json::Read(*text, hosting);
    CheckKeys(hosting);
    // Replaced only after parsing and checking, so a broken answer leaves the last good
    // configuration in use.
    _hosting = std::move(hosting);
    SetInitState(InitializationState::Initialized);
  } catch (const std::exception& exception) {
    SetInitState(InitializationState::Failed);
    Log::Exception(exception, "getting the hosting configuration");
  }
}

// Without network and configuration, whatever is cached is handed out, as there is no hash to
// compare with. Otherwise the hash decides between cached copy and download. An empty path means
// that there is no file to give.
Task<std::string> WebFileClient::GetFileAsync(GetFileParameters parameters, CancellationToken token) {
  const auto self = shared_from_this();
  const std::string& key = parameters.Key;
  const bool isReachable = Device::Get().IsInternetReachable();
  if (!isReachable && _initState != InitializationState::Initialized) {
    const Handle handle = co_await _cacheService->GetHandleAsync(key, token);
    const auto held = _cacheService->GetFileInfo(*handle);
    if (!held) Log::Warning("Internet not reachable");
    co_return held ? held->path : "";
  }

  co_await InitializeAsync(false, token);
  token.ThrowIfCancelled();
  const Handle handle = co_await _cacheService->GetHandleAsync(key, token);
  auto held = _cacheService->GetFileInfo(*handle);
  const auto* hosted = FindHosted(key);
  // A key that the configuration lacks, or any key after a failed update, can still be served from
  // the cache below.
  if (!hosted) {
    Log::Warning(key + " does not exist in _existingObjects dictionary! Init state is " +
                 std::string(EnumOf<InitializationState>::info.NameOf(int(_initState))) +
                 " dictionary size is " + std::to_string(_hosting.FileInfos.size()));
  } else if (held && held->hash == hosted->Hash) {
    // The preprocessing step is not run again on a copy that is up to date.
    co_return held->path;
  } else if (!isReachable) {
    Log::Warning("Internet not reachable");
    co_return "";
  } else {
    // The hash is passed by value, because a new configuration may replace the entry while this
    // waits.
    co_await DownloadAsync(handle, hosted->Hash, parameters.Preprocess, token);
    // Otherwise ProcessInPlace below would run the step a second time on its own result.
    parameters.Preprocess = nullptr;  // has been done
    held = _cacheService->GetFileInfo(*handle);
    if (!held) Log::Error("Just downloaded " + key + " but file does not exist!");
  }
  token.ThrowIfCancelled();
  if (!held) co_return "";
  co_await ProcessInPlace(held->path, parameters.Preprocess, token);
  co_return held->path;
}

// Waits for a place, then lets the cache service drive the download and the step that follows it.
Task<> WebFileClient::DownloadAsync(Handle handle, std::string hash, PreprocessDelegate preprocess,
                                    CancellationToken token) {
  const auto self = shared_from_this();
  // Looped, since another waiter may take the free place before this one goes on. With four keys
  // in the set, a fifth download waits until one is erased.
  const auto isPlace = [self] { return self->_downloading.size() < MaxDownloads; };
  while (!isPlace()) co_await When(isPlace, token);
  std::optional<Place> place(std::in_place, _downloading, handle->Key);
  const std::string address = _hosting.BaseUrl + '/' + Encoded(handle->Key);
  const auto write = [address, token](std::shared_ptr<Stream> stream) {
    return std::make_shared<StreamDownloader>(stream)->SendAsync(address, token);
  };
  const auto process = [&place, preprocess, token](std::string path) {
    // Gives the place back before the step runs, so slow processing does not hold up other
    // downloads. The optional lives in this coroutine, which awaits the whole call.
    place.reset();
    return ProcessInPlace(path, preprocess, token);
  };
  co_await _cacheService->AddFileAsync(handle, write, hash, process);
}

// Works on the cached copy as it is: neither the hash nor the network is looked at.
Task<bool> WebFileClient::ProcessFile(std::string key, PreprocessDelegate preprocess,
                                      CancellationToken token) {
  const auto self = shared_from_this();
  const Handle handle = co_await _cacheService->GetHandleAsync(key, token);
  const auto held = _cacheService->GetFileInfo(*handle);
  if (!held) co_return false;
  co_await ProcessInPlace(held->path, preprocess, token);
  co_return true;
}

// Starts no update itself. A cached file that the configuration does not name counts as ready.
Task<FileState> WebFileClient::GetFileState(std::string key, CancellationToken token) {
  const auto self = shared_from_this();
  if (_downloading.contains(key)) co_return FileState::Downloading;
  const Handle handle = co_await _cacheService->GetHandleAsync(key, token);
  const auto held = _cacheService->GetFileInfo(*handle);
  if (!held) co_return FileState::None;
  // A running update may bring new hashes, so the comparison waits for it. Without one, the last
  // configuration is used.
  const auto isKnown = [self] { return !self->_updateExistingTask || self->_updateExistingTask->IsOver(); };
  while (!isKnown()) co_await When(isKnown, token);
  const auto* hosted = FindHosted(key);
  co_return hosted && hosted->Hash != held->hash ? FileState::RequireUpdate : FileState::Ready;
}

// With a configuration the answer holds hosted keys, downloaded or not; without one, only keys in
// the cache. The directory is a plain prefix: "pic" also finds "picture.png", and an empty one
// finds all.
Task<std::vector<std::string>> WebFileClient::ListFilesAsync(std::string directory, CancellationToken token) {
  const auto self = shared_from_this();
  const auto isBelow = [directory](const std::string& key) { return key.starts_with(directory); };
  if (_initState != InitializationState::Initialized && Device::Get().IsInternetReachable()) {
    co_await InitializeAsync(false, token);
    token.ThrowIfCancelled();
  }
  if (_initState != InitializationState::Initialized) {
    co_return co_await _cacheService->GetLocalKeys(isBelow, token);
  }
  std::vector<std::string> keys;
  for (const auto& file : _hosting.FileInfos) {
    if (isBelow(file.Key)) keys.push_back(file.Key);
  }
  co_return keys;
}

Task<> WebFileClient::DeleteCache() { return _cacheService->DeleteAllCachedFiles(); }

// Points into _hosting, which the next good configuration replaces: do not use the result after a
// co_await. It is nullptr when no entry has the key.
const DataHostingConfig::FileInfo* WebFileClient::FindHosted(const std::string& key) const {
  return First(_hosting.FileInfos, &DataHostingConfig::FileInfo::Key, key);
}
