/*
 * Checks file access on a real temporary folder: whole files, streams, listings, the bounds of the
 * root and locks between objects and between processes. Most tests go through one
 * SimpleFileInterface whose root is that folder. The lock tests fork children, which report
 * through a pipe or shared memory, because a lock has to hold beyond one process.
 */
#include <gmock/gmock.h>
#include <sys/mman.h>
#include <sys/wait.h>
#include <unistd.h>

#include <atomic>
#include <chrono>

#include "framework/files/AppFileInterface.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/NativeFile.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/files/Stream.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/Heard.h"

namespace {

using namespace FileInterfaceExtensions;
using testing::ElementsAre;
using testing::IsEmpty;
using Bytes = std::vector<std::uint8_t>;

struct FileInterfaceTest : testing::Test {
  // Stands before files, which takes its path while being made.
  TestFolder folder;
  SimpleFileInterface files{folder.path};
};

TEST_F(FileInterfaceTest, WritesAndReadsWholeFiles) {
  const std::string path = folder / "a.json";
  // Each text is shorter than the one before, so leftovers of a longer text would show.
  for (const std::string text : {"a long text at first", "kürzer", ""}) {
    WriteAllText(files, path, text);
    EXPECT_EQ(ReadAllText(files, path), text);
  }
  // Writing three times leaves one file and no helpers beside it.
  EXPECT_THAT(files.GetFiles(folder.path), ElementsAre(path));
  EXPECT_THROW(ReadAllBytes(files, folder / "none"), FileNotFoundException);
}

TEST_F(FileInterfaceTest, RefusesPathsThatAreNotBelowTheRoot) {
  // The first path begins with the same letters as the root but is a neighbour of it, so comparing
  // text alone would let it pass. "b/.." leads back to the root itself, which is not below the
  // root either.
  for (const std::string& path : {folder.path.string() + "er/a", std::string("/etc/passwd"), folder / "../a",
                                  folder / "b/..", std::string()}) {
    EXPECT_THAT([&] { WriteAllText(files, path, "x"); },
                testing::ThrowsMessage<std::runtime_error>("Using bad path"))
        << path;
  }
  // Two dots inside a name are no step upwards.
  EXPECT_EQ(PathBelow("/a/", "/a/b..c"), "b..c");
  EXPECT_EQ(PathBelow("/a", "/a"), "");
}

// Root may write everything.
class AsOrdinaryUser {
 public:
  explicit AsOrdinaryUser(const std::filesystem::path& folder) {
    constexpr uid_t kNobody = 65534;
    // The folder is given away first, since an ordinary user may no longer do that. Whoever is not
    // root to begin with stays as they are.
    if (_before == 0 && (chown(folder.c_str(), kNobody, gid_t(-1)) != 0 || seteuid(kNobody) != 0)) {
      throw std::runtime_error("cannot become nobody");
    }
  }
  // Only the effective user was changed, so the process may still return to root. This happens
  // before the fixture removes its folder.
  ~AsOrdinaryUser() { EXPECT_EQ(seteuid(_before), 0); }

 private:
  const uid_t _before = geteuid();
};

// As after a copy from a read-only disk.
TEST_F(FileInterfaceTest, ReadsWhatMayNotBeWritten) {
  using std::filesystem::perms;
  const std::string path = folder / "a.json", lock = folder / "a.lock";
  const AsOrdinaryUser user(folder.path);
  WriteAllText(files, path, "text");
  files.CreateLockFile(lock);
  for (const std::string& file : {path, lock}) std::filesystem::permissions(file, perms::owner_read);
  // Comes last, since nothing can be created in the folder from here on.
  std::filesystem::permissions(folder.path, perms::owner_read | perms::owner_exec);
  EXPECT_EQ(ReadAllText(files, path), "text");
  EXPECT_THROW(files.OpenFile(path)->Write(Bytes{1}), IOException);
  EXPECT_THROW(files.CreateLockFile(lock), std::runtime_error);

  // Only the folder may be written again, the two files still may not, and yet locking and writing
  // now work.
  std::filesystem::permissions(folder.path, perms::owner_all);
  files.CreateLockFile(lock)->Lock();
  // One byte over the start turns "text" into "next", so the rest of the content has to be kept.
  files.OpenFile(path)->Write(Bytes{'n'});
  EXPECT_EQ(ReadAllText(files, path), "next");
}

TEST_F(FileInterfaceTest, ListsAndDeletesFolders) {
  files.CreateDirectory(folder / "rooms/old");
  files.CreateFile(folder / "rooms/1.room");
  files.CreateFile(folder / "rooms/old/2.room");
  const auto all = SearchOption::AllDirectories;
  EXPECT_THAT(files.GetFiles(folder / "rooms"), ElementsAre(folder / "rooms/1.room"));
  EXPECT_THAT(files.GetFiles(folder.path, {}, all),
              ElementsAre(folder / "rooms/1.room", folder / "rooms/old/2.room"));
  EXPECT_THAT(files.GetDirectories(folder.path, {}, all),
              ElementsAre(folder / "rooms", folder / "rooms/old"));

  // Deleting a file that is not there is no error, and a folder goes with all that is in it.
  files.DeleteFile(folder / "rooms/none");
  files.DeleteDirectory(folder / "rooms");
  EXPECT_THAT(files.GetDirectories(folder.path), IsEmpty());
}

TEST_F(FileInterfaceTest, StreamsReadAndWriteInTurns) {
  const auto stream = files.CreateFile(folder / "a");
  stream->Write(Bytes{1, 2, 3, 4, 5, 6});
  // Six bytes are written, so four back from 6 is 2. Reading two bytes leads to 4, and the 9
  // replaces the 5 there, which leaves the length at 6 and the position at 5. One byte is left to
  // read, then none.
  EXPECT_EQ(stream->Seek(-4, SeekOrigin::Current), 2);
  Bytes two(2);
  EXPECT_EQ(stream->Read(two), 2u);
  stream->Write(Bytes{9});
  EXPECT_EQ(stream->Length(), 6);
  EXPECT_EQ(stream->Position(), 5);
  EXPECT_EQ(stream->Read(two), 1u);
  EXPECT_EQ(stream->Read(two), 0u);
  // Gives the whole content although the position is at the end.
  EXPECT_EQ(StreamInterfaceExtensions::ReadAllBytes(*stream), (Bytes{1, 2, 3, 4, 9, 6}));

  stream->SetLength(1);
  stream->Seek(0);
  EXPECT_EQ(stream->Read(two), 1u);

  // More than 32 bits can hold, so a narrower offset would show in the length.
  const std::int64_t far = 5'000'000'000;
  stream->Seek(far);
  stream->Write(Bytes{7});
  EXPECT_EQ(stream->Length(), far + 1);

  stream->Dispose();
  // Disposing twice is allowed, using the stream afterwards is not.
  stream->Dispose();
  EXPECT_THAT([&] { stream->Read(two); }, testing::ThrowsMessage<std::logic_error>("Already disposed!"));
}

TEST_F(FileInterfaceTest, TellsWhenTheCurrentInterfaceChanges) {
  struct Listener {
    void OnChanged(IFileInterface* now) { heard.push_back(now); }
    std::vector<IFileInterface*> heard;
  } listener;
  const Heard log;
  *AppFileInterface::FileInterfaceChanged += {&listener, &Listener::OnChanged};
  const auto own = std::make_shared<SimpleFileInterface>("/own");
  AppFileInterface::SetFileInterface(own);
  // The same interface again is no change: neither the listener nor the log hears of it.
  AppFileInterface::SetFileInterface(own);
  EXPECT_EQ(AppFileInterface::FileInterface(), own);
  AppFileInterface::SetFileInterface(nullptr);
  EXPECT_THAT(listener.heard, ElementsAre(own.get(), nullptr));
  EXPECT_THAT(log.Lines(), ElementsAre("Someone set the interface to: /own SimpleFileInterface",
                                       "Someone set the interface to: null"));
  GameState::End();
}

TEST_F(FileInterfaceTest, FullDiskIsAFailure) {
  // Every write to this device fails for lack of space, while reads give zero bytes. Write has to
  // throw itself and not leave the failure to a later flush.
  Stream full("/dev/full", "r+");
  EXPECT_THROW(full.Write(Bytes{1}), IOException);
  Bytes read(1);
  EXPECT_EQ(full.Read(read), 1u) << "what is there can be read all the same";
}

TEST_F(FileInterfaceTest, OneOpenLockFileHoldsTheLock) {
  const std::string path = folder / "DiskAssets.lock";
  const auto refused = testing::ThrowsMessage<IOException>("Cannot lock file");
  const auto first = files.CreateLockFile(path);
  // A second object on the same path, in the same process. Classic fcntl locks belong to the
  // process and would let both of them in.
  const auto second = files.CreateLockFile(path);
  first->Lock();
  EXPECT_THAT([&] { second->Lock(); }, refused);
  first->Unlock();
  second->Lock();
  EXPECT_THAT([&] { first->Lock(); }, refused);
  // Disposing the holder frees the lock just as Unlock does.
  second->Dispose();
  second->Dispose();
  first->Lock();
  EXPECT_THAT([&] { second->Lock(); }, testing::ThrowsMessage<std::logic_error>("Already disposed!"));
  EXPECT_THAT([&] { files.CreateLockFile(folder / "none/a"); },
              testing::ThrowsMessage<std::runtime_error>("Failed to open file! " + folder / "none/a"));
}

// Both take the lock whenever they can, and look whether the other one has it too.
TEST_F(FileInterfaceTest, TwoProcessesNeverHoldTheLockTogether) {
  constexpr auto kFight = std::chrono::seconds(10);
  struct Shared {
    std::atomic<int> holders, overlaps, turns[2];
  };
  // Shared memory survives the fork as one piece, and an anonymous mapping starts as zeros, so the
  // counters need no further setting up.
  auto* shared = static_cast<Shared*>(
      mmap(nullptr, sizeof(Shared), PROT_READ | PROT_WRITE, MAP_SHARED | MAP_ANONYMOUS, -1, 0));
  const auto end = std::chrono::steady_clock::now() + kFight;
  for (auto& turns : shared->turns) {
    // The parent goes on to fork the next child. Each child stays in the loop below and leaves by
    // _exit, so it does not run the rest of the test.
    if (fork() != 0) continue;
    while (std::chrono::steady_clock::now() < end) {
      const auto lock = files.CreateLockFile(folder / "lock");
      try {
        lock->Lock();
        // The count is 2 if the other process is inside as well.
        if (++shared->holders > 1) ++shared->overlaps;
        ++turns;
        usleep(50);
        // Has to come before lock is destroyed, or the other process could enter and count an
        // overlap that was none.
        --shared->holders;
      } catch (const IOException&) {
        usleep(20);
      }
    }
    _exit(0);
  }
  while (wait(nullptr) > 0) {
  }
  EXPECT_EQ(shared->overlaps, 0);
  // Without enough turns for both, no overlap would prove little.
  EXPECT_GT(shared->turns[0], 100);
  EXPECT_GT(shared->turns[1], 100);
  munmap(shared, sizeof(Shared));
}

TEST_F(FileInterfaceTest, LockOfAKilledProcessIsFree) {
  int ready[2];
  ASSERT_EQ(pipe(ready), 0);
  const pid_t child = fork();
  if (child == 0) {
    const auto lock = files.CreateLockFile(folder / "lock");
    lock->Lock();
    // Sent once the lock is held; the parent waits for this byte, so it cannot try too early.
    std::ignore = write(ready[1], "", 1);
    pause();
  }
  char signal;
  ASSERT_EQ(read(ready[0], &signal, 1), 1);
  const auto lock = files.CreateLockFile(folder / "lock");
  EXPECT_THROW(lock->Lock(), IOException);
  kill(child, SIGKILL);
  // kill returns before the child is gone; only after this wait has the system surely let go of
  // its lock.
  waitpid(child, nullptr, 0);
  lock->Lock();
  close(ready[0]);
  close(ready[1]);
}

}  // namespace
