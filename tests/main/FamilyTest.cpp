#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>

#include "engine/device/Device.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileService.h"
#include "framework/rooms/RoomManager.h"
#include "main/Rooms.h"
#include "tests/TestGame.h"
#include "tests/engine/device/TestFolder.h"

using namespace Framework::Core::Managers;
using FileInterface::AppFileInterface;
using testing::IsEmpty;

namespace {

// The hub app, in a process of its own.
class Hub {
 public:
  explicit Hub(const TestFolder& folder) {
    int ready[2];
    if (pipe(ready) != 0) throw std::runtime_error("no pipe");
    _process = fork();
    if (_process == 0) {
      auto device = std::make_unique<Device>("town");
      device->KeepFoldersIn(folder.path);
      device->files = folder / "hub";
      Device::Use(std::move(device));
      const FileInterface::FileService service(Device::Get().files);
      std::ignore = write(ready[1], "", 1);
      pause();
    }
    char signal;
    std::ignore = read(ready[0], &signal, 1);
    close(ready[0]);
    close(ready[1]);
  }
  ~Hub() { End(); }
  void End() {
    if (!_process) return;
    kill(_process, SIGKILL);
    waitpid(std::exchange(_process, 0), nullptr, 0);
  }

 private:
  pid_t _process = 0;
};

const void* OpenKitchen() {
  const auto* runner = ManagerRunner::FindManagerRunner();
  const auto* rooms = runner ? runner->GetManager<RoomManager>() : nullptr;
  return rooms && rooms->CurrentRoom() && !rooms->IsLoadingRoom() ? runner : nullptr;
}

TEST(Family, SavesAreWithTheHubWhileItRuns) {
  TestFolder folder;
  Hub hub(folder);
  TestGame game({.content = "content", .data = folder.path, .app = "harbour"});
  OpenRoom("Kitchen");
  ASSERT_TRUE(game.WaitUntil(OpenKitchen));
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), "Root");
  game.Pause();
  game.Resume();
  const auto isEmpty = [&](const char* files) { return std::filesystem::is_empty(folder / files); };
  EXPECT_FALSE(isEmpty("hub"));
  EXPECT_TRUE(isEmpty("files"));
  EXPECT_THAT(game.Errors(), IsEmpty());

  const void* before = OpenKitchen();
  hub.End();
  game.Wait(1);
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), folder / "files");
  ASSERT_TRUE(game.WaitUntil([&] { return OpenKitchen() && OpenKitchen() != before; }));
  game.Pause();
  EXPECT_FALSE(isEmpty("files"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
