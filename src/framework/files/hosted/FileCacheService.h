#pragma once

#include <functional>
#include <map>
#include <memory>
#include <optional>
#include <set>
#include <string>
#include <vector>

#include "engine/objects/Task.h"
#include "framework/files/Stream.h"

// Keeps downloaded files, each with the version that it was given. What is known of them lies in an index
// beside them, which is read in the background and written at most once a second. Main thread only.
class FileCacheService : public std::enable_shared_from_this<FileCacheService> {
 public:
  struct CacheEntry {
    std::string FileName() const;  // a GUID in its usual form

    std::string Key;
    std::string Hash;                     // the version
    std::vector<std::uint8_t> FileBytes;  // 16
  };
  struct STORED CacheFile {
    std::vector<CacheEntry> Entries;
  };

  // The only right to work on a key, until it goes.
  class Handle {
   public:
    Handle(std::string key, std::shared_ptr<std::set<std::string>> keysInUse);
    ~Handle() { _keysInUse->erase(Key); }
    Handle(const Handle&) = delete;
    Handle& operator=(const Handle&) = delete;

    const std::string Key;

   private:
    std::shared_ptr<std::set<std::string>> _keysInUse;
  };

  struct FileInfo {
    std::string path;
    std::string hash;
  };

  // All who name the same folder get the same service.
  static std::shared_ptr<FileCacheService> Open(const std::string& folder);
  ~FileCacheService();

  // Waits until nobody else works on the key.
  Task<std::shared_ptr<Handle>> GetHandleAsync(std::string key, CancellationToken token);
  std::optional<FileInfo> GetFileInfo(const Handle& handle) const;  // none when the file is not there
  // Takes what `write` puts into the stream for the key's file, once `process` has worked on it. When one of
  // them fails, or there is nothing, the old file stays and the task fails.
  Task<> AddFileAsync(std::shared_ptr<Handle> handle, std::function<Task<>(std::shared_ptr<Stream>)> write,
                      std::string hash, std::function<Task<>(std::string path)> process);
  void RemoveFile(const Handle& handle);

  Task<std::vector<std::string>> GetLocalKeys(std::function<bool(const std::string&)> isWanted,
                                              CancellationToken token);
  Task<> DeleteAllCachedFiles();

 private:
  explicit FileCacheService(const std::string& folder);
  Task<> ReadCacheFileAsync();
  Task<> WaitReadCacheFileAsync(CancellationToken token);
  static Task<> AutoSave(std::weak_ptr<FileCacheService> service);
  Task<> SaveAsync();
  std::function<void()> Save();  // the work of saving what there is now

  std::string PathOf(const CacheEntry& entry) const { return _cacheDirectory + '/' + entry.FileName(); }
  void Forget(const std::string& key);

  const std::string _cacheDirectory;
  const std::string _cacheFilePath;
  std::map<std::string, CacheEntry> _entries;  // by key
  std::vector<std::string> _outdated;          // files to delete once the index does not name them
  std::shared_ptr<std::set<std::string>> _keysInUse = std::make_shared<std::set<std::string>>();
  std::optional<Task<>> _readCacheFileTask;
  bool _requiresSave = false;
  bool _isSaving = false;
};
