/*
 * Keeps an index of cached files in memory and stores it as JSON beside the files, which have
 * random names. Opening an existing folder starts reading its index; entries without a usable file
 * are dropped, and files that no entry names are deleted. Whoever works on a key first gets its
 * Handle, which waits for that reading and for the previous holder. Changes only mark the index as
 * unsaved; a loop writes it later, and replaced files are deleted after that.
 */
#include "framework/files/hosted/FileCacheService.h"

#include <filesystem>
#include <random>

#include "engine/json/Json.h"
#include "engine/log/Border.h"
#include "engine/time/PerGame.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/SimpleFileInterface.h"

namespace {

namespace fs = std::filesystem;

constexpr float kBetweenSaves = 1;  // seconds
constexpr std::size_t kGuidSize = 16;
constexpr std::uintmax_t kMostBytes = 50 << 20;  // that stay until the next game

// Weak, so that the map does not keep a service alive; Open fills an expired place again.
PerGame<std::map<std::string, std::weak_ptr<FileCacheService>>> services;  // by folder

std::vector<std::uint8_t> NewGuid() {
  std::random_device random;
  std::vector<std::uint8_t> bytes(kGuidSize);
  for (auto& byte : bytes) byte = std::uint8_t(random());
  return bytes;
}

void Remove(const std::string& path) {
  Guarded("deleting a cached file", nullptr, [&] { fs::remove(path); });
}

// What fits: a host that names other files each day must not fill the disk.
std::set<std::string> LastUsed(std::vector<std::string> paths) {
  const auto lastUse = [](const std::string& path) { return fs::last_write_time(path); };
  std::ranges::sort(paths, std::greater(), lastUse);
  std::uintmax_t bytes = 0;
  // The sum grows from call to call, newest file first. With files of 30, 15, 10 and 1 MiB it
  // reaches 30, 45 and 55, so the third and everything older are left out, even the last one that
  // would fit.
  const auto isTooMuch = [&](const std::string& path) { return (bytes += fs::file_size(path)) > kMostBytes; };
  return {paths.begin(), std::ranges::find_if(paths, isTooMuch)};
}

}  // namespace

// Needs all 16 bytes. Bytes 00 to 0f in order give "03020100-0504-0706-0809-0a0b0c0d0e0f".
std::string FileCacheService::CacheEntry::FileName() const {
  // The first three groups are numbers, stored from their low end.
  constexpr int kOrder[kGuidSize] = {3, 2, 1, 0, 5, 4, 7, 6, 8, 9, 10, 11, 12, 13, 14, 15};
  std::string name;
  for (const int i : kOrder) {
    constexpr char kDigits[] = "0123456789abcdef";
    name += kDigits[FileBytes[i] >> 4];
    name += kDigits[FileBytes[i] & 15];
    // The lengths include the dashes already set, hence 13 and not 12 for the second.
    if (name.size() == 8 || name.size() == 13 || name.size() == 18 || name.size() == 23) name += '-';
  }
  return name;
}

FileCacheService::Handle::Handle(std::string key, std::shared_ptr<std::set<std::string>> keysInUse)
    : Key(std::move(key)), _keysInUse(std::move(keysInUse)) {
  // Does not check whether the key is taken; GetHandleAsync has waited for that. The set is
  // shared, so a handle may outlive the service.
  _keysInUse->insert(Key);
}

std::shared_ptr<FileCacheService> FileCacheService::Open(const std::string& folder) {
  std::weak_ptr<FileCacheService>& known = (*services)[folder];
  if (auto service = known.lock()) return service;
  const std::shared_ptr<FileCacheService> service(new FileCacheService(folder));
  known = service;
  // True only when the folder was made just now. Then there is no index to read, and without a
  // task nobody waits for one.
  if (!fs::create_directories(service->_cacheDirectory)) {
    service->_readCacheFileTask = service->ReadCacheFileAsync();
  }
  AutoSave(service);
  return service;
}

FileCacheService::FileCacheService(const std::string& folder)
    : _cacheDirectory(folder + "/CacheFilesV2"), _cacheFilePath(_cacheDirectory + "/CacheFile.json") {}

FileCacheService::~FileCacheService() {
  if (!_requiresSave) return;
  Guarded("saving the cache's index", nullptr, [this] {
    // The first call gathers the index, the second writes it right here, since a destructor cannot
    // wait for a worker.
    if (fs::exists(_cacheDirectory)) Save()();
  });
}

Task<> FileCacheService::ReadCacheFileAsync() {
  // Keeps the service alive while the worker uses it.
  const auto self = shared_from_this();
  const auto read = [self] {
    CacheFile index;
    if (!fs::exists(self->_cacheFilePath)) return index;
    try {
      SimpleFileInterface files(self->_cacheDirectory);
      Json::Read(FileInterfaceExtensions::ReadAllText(files, self->_cacheFilePath), index);
      const std::vector<std::string> paths = files.GetFiles(self->_cacheDirectory);
      const std::set<std::string> lastUsed = LastUsed(paths);
      // The index is a file of this folder too, and would be swept away below if it were not
      // named.
      std::set<std::string> named{self->_cacheFilePath};
      std::erase_if(index.Entries, [&](const CacheEntry& entry) {
        // The order matters: PathOf reads 16 bytes, so the size is checked first, and is_empty
        // throws for a missing file, so the listing is asked before it.
        const bool isGood = entry.FileBytes.size() == kGuidSize && lastUsed.contains(self->PathOf(entry)) &&
                            !fs::is_empty(self->PathOf(entry));
        if (isGood) named.insert(self->PathOf(entry));
        return !isGood;
      });
      for (const auto& path : paths) {
        if (!named.contains(path)) Remove(path);
      }
    } catch (const std::exception& exception) {
      Log::Error("Exception while reading cache file:" + std::string(exception.what()));
    }
    return index;
  };
  const CacheFile index = co_await OnWorker(read);
  // When the index names a key twice, the first entry stays.
  for (const auto& entry : index.Entries) _entries.emplace(entry.Key, entry);
}

Task<> FileCacheService::WaitReadCacheFileAsync(CancellationToken token) {
  if (!_readCacheFileTask || _readCacheFileTask->IsOver()) co_return;
  const auto isOver = [task = *_readCacheFileTask] { return task.IsOver(); };
  co_await When(isOver, token);
}

Task<> FileCacheService::AutoSave(std::weak_ptr<FileCacheService> service) {
  while (!service.expired()) {
    co_await Delay(kBetweenSaves);
    // The strong pointer lives only within this statement, so the service can go during the delay,
    // and the loop then ends.
    if (const auto self = service.lock(); self && self->_requiresSave) co_await self->SaveAsync();
  }
}

Task<> FileCacheService::SaveAsync() {
  const auto self = shared_from_this();
  // Tested again after each wait, because another waiting save may have gone first.
  const auto isFree = [self] { return !self->_isSaving; };
  while (_isSaving) co_await When(isFree);
  if (!fs::exists(_cacheDirectory)) {
    _entries.clear();
    _requiresSave = false;  // until there is something new
    Log::Information("Cache directory was deleted, cleaning entries!!");
    co_return;
  }
  _isSaving = true;
  try {
    co_await OnWorker(Save());
  } catch (const std::exception& exception) {
    Log::Exception(exception, "saving the cache's index");
    // Save() has already cleared the mark, so it is set again for the next round to retry.
    _requiresSave = true;
  }
  _isSaving = false;
}

std::function<void()> FileCacheService::Save() {
  // Cleared before the writing, not after it: a change made while the worker is busy sets it again
  // and gets a save of its own.
  _requiresSave = false;
  CacheFile index;
  for (const auto& [key, entry] : _entries) index.Entries.push_back(entry);
  // Works on copies, since the entries may change on the main thread in the meantime.
  return [index, outdated = std::exchange(_outdated, {}), folder = _cacheDirectory, path = _cacheFilePath] {
    SimpleFileInterface files(folder);
    // The index goes first. If the game ends between the two steps, only unnamed files are left,
    // which the next reading removes; the other way round, the index would name files that are
    // gone.
    FileInterfaceExtensions::WriteAllText(files, path, Json::Write(index));
    for (const auto& file : outdated) Remove(file);
  };
}

Task<std::shared_ptr<FileCacheService::Handle>> FileCacheService::GetHandleAsync(std::string key,
                                                                                 CancellationToken token) {
  const auto self = shared_from_this();
  co_await WaitReadCacheFileAsync(token);
  // Nothing is awaited between the last test and the making of the handle, so two who wait for one
  // key cannot both get it.
  const auto isFree = [self, key] { return !self->_keysInUse->contains(key); };
  while (!isFree()) co_await When(isFree, token);
  token.ThrowIfCancelled();
  co_return std::make_shared<Handle>(key, _keysInUse);
}

std::optional<FileCacheService::FileInfo> FileCacheService::GetFileInfo(const Handle& handle) const {
  const auto entry = _entries.find(handle.Key);
  if (entry == _entries.end() || !fs::exists(PathOf(entry->second))) return {};
  std::error_code ignored;
  // LastUsed sorts by this time. A failure only makes the file look older than it is, so it is
  // ignored.
  fs::last_write_time(PathOf(entry->second), fs::file_time_type::clock::now(), ignored);  // of its last use
  return FileInfo{PathOf(entry->second), entry->second.Hash};
}

Task<> FileCacheService::AddFileAsync(std::shared_ptr<Handle> handle,
                                      std::function<Task<>(std::shared_ptr<Stream>)> write, std::string hash,
                                      std::function<Task<>(std::string)> process) {
  const auto self = shared_from_this();
  // A fresh name each time, so the new version is written beside the old one, which stays usable
  // until the entries are swapped.
  const CacheEntry entry{handle->Key, hash, NewGuid()};
  // The folder may have been deleted while the game runs.
  fs::create_directories(_cacheDirectory);
  const auto stream = std::make_shared<Stream>(PathOf(entry), "w+");
  try {
    co_await write(stream);
    if (stream->Length() == 0) throw IOException("Downloaded " + entry.Key + " but stream size is 0!");
    // Waiting for the disk is left to a worker. The file is closed before `process` gets its path,
    // so that it finds the content complete.
    const auto finish = [stream] {
      stream->Flush();
      stream->Dispose();
    };
    co_await OnWorker(finish);
    co_await process(PathOf(entry));
  } catch (...) {
    // The entries are still untouched here, so the key keeps its old file.
    Remove(PathOf(entry));
    throw;
  }
  // Has to come before the new entry is set, or it would forget the new file instead of the old
  // one.
  RemoveFile(*handle);
  _entries[entry.Key] = entry;
  _requiresSave = true;
}

void FileCacheService::RemoveFile(const Handle& handle) { Forget(handle.Key); }

void FileCacheService::Forget(const std::string& key) {
  const auto entry = _entries.find(key);
  if (entry == _entries.end()) return;
  // The file itself stays until an index without it has been written.
  _outdated.push_back(PathOf(entry->second));
  // The key may be the map's own, as in DeleteAllCachedFiles, so it must not be used after this.
  _entries.erase(entry);
  _requiresSave = true;
}

Task<std::vector<std::string>> FileCacheService::GetLocalKeys(
    std::function<bool(const std::string&)> isWanted, CancellationToken token) {
  const auto self = shared_from_this();
  co_await WaitReadCacheFileAsync(token);
  std::vector<std::string> keys;
  for (const auto& [key, entry] : _entries) {
    if (isWanted(key)) keys.push_back(key);
  }
  co_return keys;
}

Task<> FileCacheService::DeleteAllCachedFiles() {
  const auto self = shared_from_this();
  co_await WaitReadCacheFileAsync({});
  while (!_entries.empty()) Forget(_entries.begin()->first);
  // Saves now instead of leaving it to the loop, as the files are deleted only with the save.
  co_await SaveAsync();
}
