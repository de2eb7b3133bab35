#include <gmock/gmock.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>

#include "engine/device/Cloud.h"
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

// Another game of the family, in a process of its own.
class OtherGame {
 public:
  OtherGame(const TestFolder& folder, const char* app) {
    int ready[2];
    if (pipe(ready) != 0) throw std::runtime_error("no pipe");
    _process = fork();
    if (_process == 0) {
      auto device = std::make_unique<Device>(app);
      device->KeepFoldersIn(folder.path);
      device->files = folder / app;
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
  ~OtherGame() { End(); }
  void End() {
    if (!_process) return;
    kill(_process, SIGKILL);
    waitpid(std::exchange(_process, 0), nullptr, 0);
  }

 private:
  pid_t _process = 0;
};

const void* PresentRunner() {
  const auto* runner = ManagerRunner::FindManagerRunner();
  const auto* rooms = runner ? runner->GetManager<RoomManager>() : nullptr;
  return rooms && rooms->CurrentRoom() && !rooms->IsLoadingRoom() ? runner : nullptr;
}

constexpr char kRoom[] = "Nimbra-0.0.1/Rooms/1.room";

// A save that was last played on that day, with the name of its folder in a room.
void MakeSave(const std::filesystem::path& files, int day) {
  std::filesystem::create_directories((files / kRoom).parent_path());
  std::ofstream(files / kRoom) << files.filename().string();
  const auto common = files / "Nimbra-0.0.1/CommonSave.json";
  std::ofstream(common) << "{}";
  std::filesystem::last_write_time(common, std::filesystem::file_time_type(std::chrono::days(day)));
}
std::string SavedIn(const std::filesystem::path& files) {
  std::string name;
  std::ifstream(files / kRoom) >> name;
  return name;
}

void Play(const TestFolder& folder, const char* app) {
  TestGame game({.content = "content", .data = folder.path, .app = app});
  OpenRoom("Kitchen");
  EXPECT_TRUE(game.WaitUntil(PresentRunner));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST(Family, ANewHubGoesOnWhereTheFamilyPlayedLast) {
  const TestFolder folder;
  MakeSave(folder / "harbour", 1);
  MakeSave(folder / "farm", 3);
  MakeSave(folder / "airport", 2);
  const OtherGame harbour(folder, "harbour"), farm(folder, "farm"), airport(folder, "airport");
  Play(folder, "town");
  EXPECT_EQ(SavedIn(folder / "files"), "farm");
  MakeSave(folder / "harbour", 4);
  Play(folder, "town");
  EXPECT_EQ(SavedIn(folder / "files"), "farm") << "by now it has a save of its own";
}

TEST(Family, AGameTakesItsSaveToANewHub) {
  const TestFolder folder;
  MakeSave(folder / "files", 1);
  const OtherGame hub(folder, "town");
  Play(folder, "harbour");
  EXPECT_EQ(SavedIn(folder / "town"), "files");
}

TEST(Family, SavesAreWithTheHubWhileItRuns) {
  TestFolder folder;
  OtherGame hub(folder, "town");
  TestGame game({.content = "content", .data = folder.path, .app = "harbour"});
  OpenRoom("Kitchen");
  ASSERT_TRUE(game.WaitUntil(PresentRunner));
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), "Root");
  game.Pause();
  game.Resume();
  const auto isEmpty = [&](const char* files) { return std::filesystem::is_empty(folder / files); };
  EXPECT_FALSE(isEmpty("town"));
  EXPECT_TRUE(isEmpty("files"));
  EXPECT_THAT(game.Errors(), IsEmpty());

  const void* before = PresentRunner();
  hub.End();
  game.Wait(1);
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), folder / "files");
  ASSERT_TRUE(game.WaitUntil([&] { return PresentRunner() && PresentRunner() != before; }));
  game.Pause();
  EXPECT_FALSE(isEmpty("files"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST(Family, ASignInTheStreetOpensAnotherGame) {
  TestGame game({.content = "content"});
  OpenRoom("Town");
  ASSERT_TRUE(game.WaitUntil(PresentRunner));
  const std::filesystem::path isOpened = game.data / "harbour is open";
  game.Tap("harbourSign");
  game.Tap("lighthouseSign");
  game.Wait(1);

  const std::filesystem::path installed = Device::Get().installedApps;
  std::filesystem::create_directories(installed);
  std::ofstream(installed / "harbour.json") << R"({"command": ["/usr/bin/touch", )" << isOpened << "]}";
  EXPECT_FALSE(std::filesystem::exists(isOpened));
  game.Tap("harbourSign");
  for (int i = 0; i < 500 && !std::filesystem::exists(isOpened); ++i) usleep(10'000);
  EXPECT_TRUE(std::filesystem::exists(isOpened));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST(Family, ASilentServiceHoldsNoChildForLong) {
  struct SilentCloud : Cloud {
    Task<std::string> CheckDependencies() override { return TaskSource<std::string>().GetTask(); }
  };
  TestGame game({.content = "content"});
  Cloud::Use(std::make_unique<SilentCloud>());
  OpenRoom("Town");
  EXPECT_FALSE(game.WaitUntil(PresentRunner, 4.5f));
  EXPECT_TRUE(game.WaitUntil(PresentRunner, 1));
}

}  // namespace
