#pragma once

#include <memory>
#include <string>
#include <string_view>
#include <vector>

class Stream;

enum class SearchOption { TopDirectoryOnly, AllDirectories };

// Made unlocked. Only one open lock file of all processes holds the lock.
class ILockFile {
 public:
  virtual ~ILockFile() = default;

  virtual void Lock() = 0;  // refused at once while another one holds it
  virtual void Unlock() = 0;
  virtual void Dispose() = 0;  // lets go of lock and file
};

// Where the game's save lies. Every path is a whole one that begins with RootPath.
class IFileInterface {
 public:
  virtual ~IFileInterface() = default;

  virtual std::string RootPath() const = 0;

  // Both are open for reading and writing, at the start.
  virtual std::unique_ptr<Stream> CreateFile(const std::string& path) = 0;  // empties one that exists
  virtual std::unique_ptr<ILockFile> CreateLockFile(const std::string& path) = 0;
  virtual std::unique_ptr<Stream> OpenFile(const std::string& path) = 0;
  virtual void DeleteFile(const std::string& path) = 0;
  virtual bool FileExists(const std::string& path) = 0;

  virtual void CreateDirectory(const std::string& path) = 0;
  virtual void DeleteDirectory(const std::string& path) = 0;
  virtual bool DirectoryExists(const std::string& path) = 0;

  // Whole paths. The filter is the end of a file's path, or any piece of a directory's.
  virtual std::vector<std::string> GetFiles(const std::string& path, std::string_view filter = {},
                                            SearchOption option = SearchOption::TopDirectoryOnly) = 0;
  virtual std::vector<std::string> GetDirectories(const std::string& path, std::string_view filter = {},
                                                  SearchOption option = SearchOption::TopDirectoryOnly) = 0;

  // Puts the file `source` in the place of `path`, in one step and once it is on the disk: nobody ever finds
  // half of it.
  virtual void ReplaceFile(const std::string& path, const std::string& source) = 0;
  // The same for one that is on the disk already.
  virtual void MoveFile(const std::string& path, const std::string& source) { ReplaceFile(path, source); }
};

// Names that end so belong to work that is not finished: listings leave them out.
inline constexpr char kUnfinished = '~';
