/*
 * Checks that changes made in a sandbox reach the original files all together at Finish, or not at
 * all. The sandbox shows its own view while the tests look at the original beside it. Later tests
 * disturb Finish with a full disk, a folder in the way and a kill at a random moment, and then ask
 * whether the save is entirely old or entirely new.
 */
#include <gmock/gmock.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <random>

#include "engine/device/Device.h"
#include "engine/time/PerGame.h"
#include "framework/files/Commit.h"
#include "framework/files/FileInterfaceExtensions.h"
#include "framework/files/FileInterfaceSandbox.h"
#include "framework/files/Stream.h"
#include "tests/engine/device/TestFolder.h"

namespace {

using namespace FileInterfaceExtensions;
using testing::ElementsAre;
using testing::IsEmpty;
using testing::ThrowsMessage;

struct SandboxTest : testing::Test {
  SandboxTest() {
    auto device = std::make_unique<Device>();
    device->KeepFoldersIn(folders.path);
    Device::Use(std::move(device));
    original->CreateDirectory(root / "Rooms");
  }
  ~SandboxTest() override { GameState::End(); }

  std::unique_ptr<FileInterfaceSandbox> Sandbox() {
    auto sandbox = std::make_unique<FileInterfaceSandbox>(original);
    sandbox->CreateDirectories();
    return sandbox;
  }
  // Reads past any sandbox, so it shows what has really been saved.
  std::string Text(const std::string& name) { return ReadAllText(*original, root / name); }

  TestFolder root, folders;
  // Shared with the sandboxes, and made anew where a test plays a restart.
  std::shared_ptr<SimpleFileInterface> original = std::make_shared<SimpleFileInterface>(root.path);
};

TEST_F(SandboxTest, NothingChangesBeforeFinish) {
  for (const char* name : {"kept", "changed", "deleted", "again", "moved"})
    WriteAllText(*original, root / name, "old");

  auto sandbox = Sandbox();
  EXPECT_EQ(ReadAllText(*sandbox, root / "kept"), "old");
  WriteAllText(*sandbox, root / "changed", "new");
  WriteAllText(*sandbox, root / "Rooms/1.room", "new");
  sandbox->DeleteFile(root / "deleted");
  sandbox->DeleteFile(root / "again");
  EXPECT_FALSE(sandbox->FileExists(root / "again"));
  EXPECT_THAT([&] { sandbox->OpenFile(root / "again"); },
              ThrowsMessage<std::runtime_error>(root / "again does not exist"));
  // Writing to a deleted file brings it back with new content only.
  WriteAllText(*sandbox, root / "again", "new");
  sandbox->CreateDirectory(root / "Sharables");
  WriteAllText(*sandbox, root / "Sharables/1.share", "new");
  // The target comes first: "moved" becomes "Rooms/here".
  sandbox->ReplaceFile(root / "Rooms/here", root / "moved");
  EXPECT_FALSE(sandbox->FileExists(root / "moved"));

  // The listing shows what is only in the sandbox so far; the original knows nothing of it yet.
  EXPECT_THAT(sandbox->GetFiles(root / "Rooms"), ElementsAre(root / "Rooms/1.room", root / "Rooms/here"));
  EXPECT_FALSE(original->FileExists(root / "Rooms/1.room"));
  EXPECT_FALSE(original->DirectoryExists(root / "Sharables"));
  EXPECT_EQ(Text("changed") + Text("deleted") + Text("again"), "oldoldold");

  sandbox->Finish();
  EXPECT_THAT(original->GetFiles(root.path, {}, SearchOption::AllDirectories),
              ElementsAre(root / "Rooms/1.room", root / "Rooms/here", root / "Sharables/1.share",
                          root / "again", root / "changed", root / "kept"));
  EXPECT_EQ(Text("changed") + Text("again") + Text("kept") + Text("Rooms/1.room"), "newnewoldnew");
  // Nothing is left to do after the first Finish, and doing it again changes nothing.
  sandbox->Finish();
  EXPECT_EQ(Text("changed"), "new");
}

TEST_F(SandboxTest, DeletesOnlyFoldersThatItMade) {
  WriteAllText(*original, root / "Rooms/1.room", "");
  auto sandbox = Sandbox();
  // This folder was there before the sandbox, so the call is passed over without an error.
  sandbox->DeleteDirectory(root / "Rooms");
  EXPECT_TRUE(sandbox->DirectoryExists(root / "Rooms"));

  sandbox->CreateDirectory(root / "passing");
  WriteAllText(*sandbox, root / "passing/file", "");
  // A folder of its own has to be empty before it can go.
  EXPECT_ANY_THROW(sandbox->DeleteDirectory(root / "passing"));
  sandbox->DeleteFile(root / "passing/file");
  sandbox->DeleteDirectory(root / "passing");
  EXPECT_THAT(sandbox->GetDirectories(root / "Rooms"), IsEmpty());
  sandbox->Finish();
  EXPECT_THAT(original->GetDirectories(root.path), ElementsAre(root / "Rooms"));

  // Creating a folder that exists makes it count as the sandbox's own, so this time the deletion
  // reaches the original.
  sandbox->CreateDirectory(root / "Rooms");
  sandbox->DeleteDirectory(root / "Rooms");
  sandbox->Finish();
  EXPECT_THAT(original->GetDirectories(root.path), IsEmpty());
}

TEST_F(SandboxTest, RefusesWhatItCannotDo) {
  auto sandbox = Sandbox();
  EXPECT_THAT([&] { sandbox->CreateLockFile(root / "a"); },
              ThrowsMessage<std::runtime_error>("Sandbox does not support locks"));
  EXPECT_THAT([&] { sandbox->FileExists(""); }, ThrowsMessage<std::runtime_error>("path is empty"));
  // The root itself is as much out of range as a path that leaves it.
  EXPECT_THROW(sandbox->CreateFile(root.path), std::out_of_range);
  EXPECT_THROW(sandbox->CreateFile(root / "../a"), std::out_of_range);
  EXPECT_THROW(sandbox->OpenFile(root / "none"), FileNotFoundException);
  EXPECT_FALSE(sandbox->FileExists(root / "none"));
}

// The list of changes has a line for each.
TEST_F(SandboxTest, NoNameHidesAnotherChange) {
  WriteAllText(*original, root / "Rooms/a", "old");
  auto sandbox = Sandbox();
  // Written as it is, this name would break into two lines, and the second, "rRooms", would look
  // like a change of its own. Finish therefore refuses before it touches anything.
  WriteAllText(*sandbox, root / "car\nrRooms", "");
  EXPECT_THROW(sandbox->Finish(), IOException);
  EXPECT_EQ(Text("Rooms/a"), "old");
  for (const char* name : {"car\nrRooms", "car\t", "../car", ".car", ""}) EXPECT_FALSE(IsPlainName(name));
  EXPECT_TRUE(IsPlainName("Étoile 5"));
}

TEST_F(SandboxTest, FullDiskLeavesTheOldSave) {
  constexpr std::size_t kSize = 1 << 16;
  WriteAllText(*original, root / "a", "old");
  auto sandbox = Sandbox();
  WriteAllText(*sandbox, root / "a", "new");
  WriteAllText(*sandbox, root / "b", std::string(kSize, 'b'));

  rlimit before;
  getrlimit(RLIMIT_FSIZE, &before);
  // By default this signal would end the process; ignored, it lets the write fail with an error
  // that Finish can report.
  const auto handler = std::signal(SIGXFSZ, SIG_IGN);
  // Half of what "b" needs: "a" would fit and "b" does not, so the failure comes in the middle of
  // a save. The hard limit stays, or the old limit could not be set again afterwards.
  const rlimit small{kSize / 2, before.rlim_max};
  setrlimit(RLIMIT_FSIZE, &small);
  EXPECT_THROW(sandbox->Finish(), IOException);
  setrlimit(RLIMIT_FSIZE, &before);
  std::signal(SIGXFSZ, handler);

  EXPECT_EQ(Text("a"), "old");
  EXPECT_FALSE(original->FileExists(root / "b"));
  // The sandbox keeps its changes after a failure, so the same Finish works once there is room.
  sandbox->Finish();
  EXPECT_EQ(Text("a"), "new");
}

TEST_F(SandboxTest, WhatCannotBeFinishedNowIsFinishedLater) {
  auto sandbox = Sandbox();
  WriteAllText(*sandbox, root / "Rooms/a", "new");
  WriteAllText(*sandbox, root / "Rooms/b", "new");
  original->CreateDirectory(root / "Rooms/a");  // stands in the way
  EXPECT_ANY_THROW(sandbox->Finish());
  // The failed save was called off entirely, so there is nothing pending that could still bring
  // "b" in.
  Commit::FinishPending(*original);
  EXPECT_FALSE(original->FileExists(root / "Rooms/b")) << "taken back";

  original->DeleteDirectory(root / "Rooms/a");
  original->CreateDirectory(root / "Rooms/b");
  // Does not throw although a folder now blocks "b"; what remains is left to FinishPending.
  sandbox->Finish();  // has taken place as far as anybody can tell
  // Fails as long as the folder is in the way, but the pending save is not lost, as the last lines
  // show.
  EXPECT_ANY_THROW(Commit::FinishPending(*original)) << "neither old nor new";
  SimpleFileInterface atTheNextStart(root.path);
  original->DeleteDirectory(root / "Rooms/b");
  Commit::FinishPending(*original);
  EXPECT_EQ(Text("Rooms/a") + Text("Rooms/b"), "newnew");
}

// A child saves again and again until it is killed. Every save changes files, makes one and deletes another.
TEST_F(SandboxTest, KilledAtAnyMomentTheSaveIsOldOrNew) {
  constexpr int kRuns = 200;
  constexpr int kFiles = 8;
  // A fixed seed gives the same delays each time the test runs.
  std::mt19937 random(1);
  int version = 0;
  for (int run = 0; run < kRuns; ++run) {
    int finished[2];
    ASSERT_EQ(pipe(finished), 0);
    const pid_t child = fork();
    if (child == 0) {
      for (int next = version + 1;; ++next) {
        auto sandbox = Sandbox();
        for (int i = 0; i < kFiles; ++i) {
          WriteAllText(*sandbox, root / "Rooms/" + std::to_string(i), std::string(20'000, char(next)));
        }
        // Version 8 makes "made8" and deletes "made7", so in a whole save exactly one such file
        // exists, and its name tells the version.
        WriteAllText(*sandbox, root / "made" + std::to_string(next), "");
        sandbox->DeleteFile(root / "made" + std::to_string(next - 1));
        sandbox->Finish();
        // Sent after Finish, so a number in the pipe stands for a save that must not be lost.
        std::ignore = write(finished[1], &next, sizeof next);
      }
    }
    // With this end open in the parent too, the reading loop after the kill would wait forever
    // instead of meeting the end of the pipe.
    close(finished[1]);
    int last = version;
    // Waits for the first finished save, so the kill falls somewhere in the ones that follow.
    std::ignore = read(finished[0], &last, sizeof last);
    usleep(std::uniform_int_distribution(0, 20'000)(random));
    kill(child, SIGKILL);
    waitpid(child, nullptr, 0);
    // Reads the remaining reports, so that last is the newest save known to be finished.
    while (read(finished[0], &last, sizeof last) == sizeof last) {
    }
    close(finished[0]);

    original = std::make_shared<SimpleFileInterface>(root.path);
    // If 7 was the last report, the kill may have come before save 8 took effect or just before it
    // was reported. Both are fine, but if "made7" is gone, everything has to be version 8.
    version = original->FileExists(root / "made" + std::to_string(last)) ? last : last + 1;
    EXPECT_THAT(original->GetFiles(root.path), ElementsAre(root / "made" + std::to_string(version)));
    for (int i = 0; i < kFiles; ++i) {
      EXPECT_EQ(Text("Rooms/" + std::to_string(i)), std::string(20'000, char(version))) << "run " << run;
    }
    // The next run builds on this save, so one failure would only bring more.
    if (HasFailure()) break;
  }
}

}  // namespace
