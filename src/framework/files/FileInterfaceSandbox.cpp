/*
 * Collects changes to a file interface in a local folder and applies them together in Finish.
 * _files and _directories record what has been touched: true means present locally, false means
 * deleted, and a path without an entry is looked up in the original. Opening a file copies it over
 * first, so streams given out belong to local files. Finish runs the postponed work, hands the
 * recorded changes to a Commit and then forgets them, after which lookups reach the original
 * again.
 */
#include "framework/files/FileInterfaceSandbox.h"

#include <filesystem>
#include <set>
#include <stdexcept>

#include "engine/device/Device.h"
#include "engine/log/Border.h"
#include "framework/files/Commit.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/Stream.h"

namespace {

void CheckPath(const std::string& path) {
  if (path.empty()) throw std::runtime_error("path is empty");
}

}  // namespace

FileInterfaceSandbox::FileInterfaceSandbox(std::shared_ptr<IFileInterface> originalFileInterface,
                                           const char* folder)
    : _originalFileInterface(std::move(originalFileInterface)),
      _local(Device::Get().temporaryCache / folder) {
  // Leftovers of an earlier sandbox would turn up in List as new files. Two sandboxes with the
  // same folder name can therefore not be in use at once.
  _local.DeleteDirectory(_local.RootPath());
  _local.CreateDirectory(_local.RootPath());
}

// Repeats the original's folders locally without recording them, so they do not count as changes
// in Finish.
void FileInterfaceSandbox::CreateDirectories() {
  for (const auto& path :
       _originalFileInterface->GetDirectories(RootPath(), {}, SearchOption::AllDirectories)) {
    _local.CreateDirectory(GetLocalOriginal(path));
  }
}

void FileInterfaceSandbox::DoFirst(std::function<void()> work) { _first.push_back(std::move(work)); }

void FileInterfaceSandbox::Finish() {
  // The list is emptied before the work runs, so work added meanwhile waits for the next Finish
  // and does not disturb this loop. What the work changes through the sandbox is still part of
  // this commit.
  for (const auto& work : std::exchange(_first, {})) work();
  if (_files.empty() && _directories.empty()) return;

  Commit commit(*_originalFileInterface);
  // New folders are made directly in the original, ahead of the commit, because its files are
  // moved into them.
  for (const auto& [path, created] : _directories) {
    if (created && !_originalFileInterface->DirectoryExists(path)) {
      _originalFileInterface->CreateDirectory(path);
    }
  }
  for (const auto& [path, written] : _files) {
    if (written) {
      commit.WriteFile(path, *_local.OpenFile(GetLocalOriginal(path)));
    } else {
      commit.DeleteFile(path);
    }
  }
  // Added after the files, since the commit keeps this order and a folder should go only once the
  // changes to files are done.
  for (const auto& [path, created] : _directories) {
    if (!created) commit.DeleteDirectory(path);
  }
  // If this throws, the records below are still complete and Finish can be called again.
  commit.Finish();

  // From here on nothing may fail any more: the save has taken place.
  Guarded("clearing up after a save", nullptr, [this] {
    for (const auto& [path, written] : _files) {
      if (written) _local.DeleteFile(GetLocalOriginal(path));
    }
  });
  _files.clear();
  _directories.clear();
}

std::unique_ptr<Stream> FileInterfaceSandbox::CreateFile(const std::string& path) {
  CheckPath(path);
  auto stream = _local.CreateFile(GetLocalOriginal(path));
  // Recorded only after the file was created, so a failure leaves no entry for a local file that
  // does not exist.
  _files[path] = true;
  return stream;
}

std::unique_ptr<ILockFile> FileInterfaceSandbox::CreateLockFile(const std::string& path) {
  CheckPath(path);
  throw std::runtime_error("Sandbox does not support locks");
}

std::unique_ptr<Stream> FileInterfaceSandbox::OpenFile(const std::string& path) {
  CheckPath(path);
  const auto change = _files.find(path);
  if (change != _files.end()) {
    // Without this check a file deleted in the sandbox would be looked for among the local copies.
    if (!change->second) throw std::runtime_error(path + " does not exist");
    return _local.OpenFile(GetLocalOriginal(path));
  }
  // Opened before the local copy is created, so a missing original throws without leaving an empty
  // file behind.
  const auto original = _originalFileInterface->OpenFile(path);
  auto copy = _local.CreateFile(GetLocalOriginal(path));
  original->CopyTo(*copy);
  // Copying left the position at the end, but the caller expects to read from the start.
  copy->Seek(0);
  // The caller may write to the copy, so it counts as written. A file that was merely read is thus
  // committed as well.
  _files[path] = true;
  return copy;
}

void FileInterfaceSandbox::DeleteFile(const std::string& path) {
  CheckPath(path);
  const auto change = _files.find(path);
  if (change != _files.end() && change->second) _local.DeleteFile(GetLocalOriginal(path));
  // The entry stays as a mark that hides the original's file from FileExists, OpenFile and List
  // until Finish deletes it.
  _files[path] = false;
}

bool FileInterfaceSandbox::FileExists(const std::string& path) {
  CheckPath(path);
  const auto change = _files.find(path);
  return change != _files.end() ? change->second : _originalFileInterface->FileExists(path);
}

void FileInterfaceSandbox::CreateDirectory(const std::string& path) {
  CheckPath(path);
  _local.CreateDirectory(GetLocalOriginal(path));
  _directories[path] = true;
}

void FileInterfaceSandbox::DeleteDirectory(const std::string& path) {
  CheckPath(path);
  const auto change = _directories.find(path);
  if (change == _directories.end() || !change->second) return;
  std::filesystem::remove(GetLocalOriginal(path));  // refused while it holds anything
  // Reached only when the removal did not throw, so a folder that still holds something stays
  // recorded as present.
  change->second = false;
}

bool FileInterfaceSandbox::DirectoryExists(const std::string& path) {
  CheckPath(path);
  const auto change = _directories.find(path);
  return change != _directories.end() ? change->second : _originalFileInterface->DirectoryExists(path);
}

std::vector<std::string> FileInterfaceSandbox::GetFiles(const std::string& path, std::string_view filter,
                                                        SearchOption option) {
  return List(&IFileInterface::GetFiles, _files, path, filter, option);
}

std::vector<std::string> FileInterfaceSandbox::GetDirectories(const std::string& path,
                                                              std::string_view filter, SearchOption option) {
  return List(&IFileInterface::GetDirectories, _directories, path, filter, option);
}

void FileInterfaceSandbox::ReplaceFile(const std::string& path, const std::string& source) {
  // An untouched source is first copied from the original, as the rename works on local files. A
  // source already deleted here has no local file, so the rename throws and the records stay as
  // they were.
  if (!_files.contains(source)) OpenFile(source);
  std::filesystem::rename(GetLocalOriginal(source), GetLocalOriginal(path));
  _files[source] = false;
  // Set after the source, so the file remains recorded as present even if both paths are the same.
  _files[path] = true;
}

// Maps "Root/Rooms/1.room" to the same place under the local folder. Paths outside the root, or
// with ".." in them, throw before any local file is touched.
std::string FileInterfaceSandbox::GetLocalOriginal(const std::string& path) const {
  const auto below = FileInterfaceExtensions::PathBelow(RootPath(), path);
  if (!below || below->empty()) throw std::out_of_range(path + " is not below the root");
  return _local.RootPath() + '/' + *below;
}

// Merges two listings: the original's without what was deleted here, then the local entries that
// are not in it yet. The listing is a pointer to a virtual method, so the same steps serve files
// and folders, each with its own record of changes.
std::vector<std::string> FileInterfaceSandbox::List(Listing listing, const Changes& changes,
                                                    const std::string& path, std::string_view filter,
                                                    SearchOption option) {
  CheckPath(path);
  const std::string local = GetLocalOriginal(path);
  std::vector<std::string> found;
  // A folder created in the sandbox may not exist in the original yet, so the original is asked
  // only when it has it.
  if (_originalFileInterface->DirectoryExists(path)) {
    found = (*_originalFileInterface.*listing)(path, filter, option);
    std::erase_if(found, [&](const std::string& entry) {
      const auto change = changes.find(entry);
      return change != changes.end() && !change->second;
    });
  }
  if (!_local.DirectoryExists(local)) return found;
  // A file that was opened or overwritten exists on both sides and would otherwise be listed
  // twice.
  const std::set<std::string> known(found.begin(), found.end());
  for (const auto& entry : (_local.*listing)(local, filter, option)) {
    // Exchanges the local root for the original's, so that entries compare equal to those above
    // and can be passed back to the sandbox.
    const std::string original = RootPath() + entry.substr(_local.RootPath().size());
    if (!known.contains(original)) found.push_back(original);
  }
  return found;
}
