/*
 * Carries out file operations straight on the disk through std::filesystem and Stream, on paths
 * taken as given: the root is not put in front of them. Constructing one first lets Commit finish
 * what was interrupted. Both listings go through List, which hides whatever has a name ending in
 * kUnfinished. New content takes a file's place by a flush and then a rename.
 */
#include "framework/files/SimpleFileInterface.h"

#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <filesystem>
#include <system_error>

#include "framework/files/Commit.h"
#include "framework/files/NativeLockFile.h"
#include "framework/files/Stream.h"

namespace {

namespace fs = std::filesystem;

// Sorted, so that the order does not depend on the disk.
template <class Wanted>
std::vector<std::string> List(const std::string& path, SearchOption option, Wanted&& wanted) {
  std::vector<std::string> found;
  for (fs::recursive_directory_iterator entry(path), end; entry != end; ++entry) {
    const std::string& name = entry->path().native();
    const bool unfinished = name.back() == kUnfinished;
    // Has to come before the loop's increment, because that is where the iterator steps into a
    // folder. An unfinished folder is not entered either, so its files stay hidden with it.
    if (unfinished || option == SearchOption::TopDirectoryOnly) entry.disable_recursion_pending();
    if (!unfinished && wanted(*entry, name)) found.push_back(name);
  }
  std::sort(found.begin(), found.end());
  return found;
}

}  // namespace

SimpleFileInterface::SimpleFileInterface(std::string rootPath) : _rootPath(std::move(rootPath)) {
  // The root path is already set here, and since the class is final, virtual calls on this object
  // reach the methods below.
  Commit::FinishInterrupted(*this);
}

std::unique_ptr<Stream> SimpleFileInterface::CreateFile(const std::string& path) {
  return std::make_unique<Stream>(path, "w+");
}

std::unique_ptr<ILockFile> SimpleFileInterface::CreateLockFile(const std::string& path) {
  return std::make_unique<NativeLockFile>(path, "w+");
}

// Whoever only reads needs no right to write.
std::unique_ptr<Stream> SimpleFileInterface::OpenFile(const std::string& path) {
  try {
    return std::make_unique<Stream>(path, "r+");
  } catch (const FileNotFoundException&) {
    // A missing file is an IOException too, so this handler has to stand first. Otherwise it would
    // be tried again read-only.
    throw;
  } catch (const IOException&) {
    return std::make_unique<Stream>(path, "r");
  }
}

void SimpleFileInterface::DeleteFile(const std::string& path) {
  // A file that is already gone counts as deleted.
  if (unlink(path.c_str()) != 0 && errno != ENOENT) {
    throw fs::filesystem_error("Cannot delete file", path, std::error_code(errno, std::generic_category()));
  }
}

bool SimpleFileInterface::FileExists(const std::string& path) { return fs::is_regular_file(path); }

void SimpleFileInterface::CreateDirectory(const std::string& path) { fs::create_directories(path); }

void SimpleFileInterface::DeleteDirectory(const std::string& path) { fs::remove_all(path); }

bool SimpleFileInterface::DirectoryExists(const std::string& path) { return fs::is_directory(path); }

std::vector<std::string> SimpleFileInterface::GetFiles(const std::string& path, std::string_view filter,
                                                       SearchOption option) {
  return List(path, option, [&](const fs::directory_entry& entry, const std::string& name) {
    return entry.is_regular_file() && name.ends_with(filter);
  });
}

std::vector<std::string> SimpleFileInterface::GetDirectories(const std::string& path, std::string_view filter,
                                                             SearchOption option) {
  return List(path, option, [&](const fs::directory_entry& entry, const std::string& name) {
    // Looks for the filter anywhere in the whole path, while GetFiles compares only its end. An
    // empty filter lets every folder through.
    return entry.is_directory() && name.find(filter) != std::string::npos;
  });
}

void SimpleFileInterface::ReplaceFile(const std::string& path, const std::string& source) {
  // The content must be on the disk before the name points to it, or a power cut could leave the
  // name with missing data. The temporary stream is gone before the rename.
  OpenFile(source)->Flush();
  MoveFile(path, source);
}

void SimpleFileInterface::MoveFile(const std::string& path, const std::string& source) {
  fs::rename(source, path);
}
