/*
 * Carries out a group of file changes through a list on disk. WriteFile stores content under a
 * number, the delete methods only add lines, and Finish flushes the content, writes the list and
 * lets CarryOut work through it. The constructor takes the lock first and then completes a list it
 * finds, so a commit starts with an empty folder. The lock is a member and outlives the
 * destructor's body, so clearing the folder still happens within the turn.
 */
#include "framework/files/Commit.h"

#include <chrono>
#include <filesystem>
#include <sstream>

#include "engine/log/Border.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/Stream.h"

namespace {

using namespace std::chrono_literals;

constexpr auto kLongestTurn = 5s;  // of another game

// Below the root. Both end in kUnfinished, so listings leave them out.
constexpr const char* kFolder = "/commit~";
constexpr const char* kTurn = "/commit.lock~";
constexpr const char* kList = "/list";

// A line of the list is one of these and the path below the root. What is to be written lies in the folder,
// numbered in the order of the list.
enum Change : char { kWrite = 'w', kDelete = 'd', kDeleteDirectory = 'r' };

std::unique_ptr<ILockFile> TakeTurn(IFileInterface& files) {
  auto turn = files.CreateLockFile(files.RootPath() + kTurn);
  FileInterfaceExtensions::WaitAndLock(*turn, kLongestTurn);
  return turn;
}

}  // namespace

Commit::Commit(IFileInterface& files)
    : _files(files), _turn(TakeTurn(files)), _folder(files.RootPath() + kFolder) {
  if (_files.FileExists(_folder + kList)) {
    Log::Warning("Finishing a save that was interrupted");
    _list = FileInterfaceExtensions::ReadAllText(_files, _folder + kList);
    CarryOut(true);
    _list.clear();
  }
  // Content without a list belongs to a save that was cut off before it counted. It has to go, or
  // its numbered files would mix with the new ones.
  if (_files.DirectoryExists(_folder)) _files.DeleteDirectory(_folder);
  _files.CreateDirectory(_folder);
}

Commit::~Commit() {
  // While _begun is set the folder holds the list and the content still to be moved, which the
  // next commit needs.
  if (!_begun) Guarded("clearing up after a save", nullptr, [&] { _files.DeleteDirectory(_folder); });
}

void Commit::FinishInterrupted(IFileInterface& files) {
  Guarded("finishing a save", nullptr, [&] {
    // The constructor does the finishing and the destructor removes the fresh folder. A folder
    // without a list leads here too and is merely cleared.
    if (files.DirectoryExists(files.RootPath() + kFolder)) Commit commit(files);
  });
}

void Commit::FinishPending(IFileInterface& files) {
  if (files.FileExists(files.RootPath() + kFolder + kList)) Commit commit(files);
}

void Commit::WriteFile(const std::string& path, Stream& content) {
  const auto copy = _files.CreateFile(Content(_written++));
  content.CopyTo(*copy);
  // Starts the flush early, so that Finish has less to wait for when it flushes the files one
  // after another.
  copy->BeginFlush();
  copy->Dispose();
  Add(kWrite, path);
}

void Commit::DeleteFile(const std::string& path) { Add(kDelete, path); }

void Commit::DeleteDirectory(const std::string& path) { Add(kDeleteDirectory, path); }

void Commit::Finish() {
  // Must come before the list is written: a list that outlives a crash may not name content that
  // was never flushed.
  for (int i = 0; i < _written; ++i) _files.OpenFile(Content(i))->Flush();
  FileInterfaceExtensions::WriteAllText(_files, _folder + kList, _list);
  _begun = true;
  try {
    CarryOut(false);
  } catch (const std::exception& failure) {
    // With the list gone nobody would finish this save later, so the failure can go to the caller
    // and the destructor may clear the folder. If a change has been made or the list cannot be
    // deleted, the save has to go forward instead.
    const auto takeBack = [&] { _files.DeleteFile(_folder + kList); };
    if (!_hasChanged && Guarded("taking back a save", nullptr, takeBack)) {
      _begun = false;
      throw;
    }
    Log::Warning(std::string("The rest of a save has to wait: ") + failure.what());
    return;
  }
  _begun = false;
}

void Commit::Add(char change, const std::string& path) {
  // A line break would split the entry, and CarryOut would read the rest as another change.
  if (path.find('\n') != path.npos) throw IOException("A line break in the name of a file: " + path);
  _list += change + FileInterfaceExtensions::PathBelow(_files.RootPath(), path).value() + '\n';
}

std::string Commit::Content(int number) const { return _folder + '/' + std::to_string(number); }

void Commit::CarryOut(bool interrupted) {
  const std::string root = _files.RootPath();
  std::istringstream list(_list);
  int number = 0;
  char change;
  // Only writes advance the number. For "wa", "db", "wc" the contents are 0 and 1, as WriteFile
  // counted them. The step also runs after continue, so a bad path does not shift the files that
  // follow.
  for (std::string path; list.get(change) && std::getline(list, path); number += change == kWrite) {
    path.insert(0, root + '/');
    if (FileInterfaceExtensions::PathBelow(root, path).value_or("").empty()) {
      Log::Error("A save that was interrupted names a bad path: " + path);
      continue;
    }
    // Content that is gone took its place before the interruption.
    if (change == kWrite && (!interrupted || _files.FileExists(Content(number)))) {
      if (interrupted) _files.CreateDirectory(std::filesystem::path(path).parent_path());
      _files.MoveFile(path, Content(number));
    }
    if (change == kDelete) _files.DeleteFile(path);
    // Set once a move or a file deletion has succeeded, but before a folder is deleted, since that
    // may fail with part of the folder already gone.
    _hasChanged = true;
    if (change == kDeleteDirectory && _files.DirectoryExists(path)) _files.DeleteDirectory(path);
  }
}
