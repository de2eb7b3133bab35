#include <gmock/gmock.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <fstream>
#include <thread>

#include "engine/device/Cloud.h"
#include "engine/device/Device.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/FileService.h"
#include "framework/files/NativeLockFile.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/ScreenManagerBase.h"
#include "tests/Visits.h"
#include "tests/engine/device/TestFolder.h"

using testing::IsEmpty;

namespace {

// Another game of the family, in a process of its own. It is made while this one has no other threads, or it
// might inherit a lock that nobody opens.
class OtherGame {
 public:
  enum class Begins { Now, Later };

  OtherGame(const TestFolder& folder, const char* app, Begins begins = Begins::Now) {
    if (socketpair(AF_UNIX, SOCK_STREAM, 0, _wire) != 0) throw std::runtime_error("no wire");
    _process = fork();
    if (_process == 0) {
      Talk<&read>(_wire[1]);
      auto device = std::make_unique<Device>(app);
      device->KeepFoldersIn(folder.path);
      Device::Use(std::move(device));
      const FileService service(Device::Get().files);
      Talk<&write>(_wire[1]);
      pause();
    }
    if (begins == Begins::Now) Begin();
  }
  ~OtherGame() {
    End();
    for (const int end : _wire) close(end);
  }
  void Begin() const {
    Talk<&write>(_wire[0]);
    Talk<&read>(_wire[0]);
  }
  void End() {
    if (!_process) return;
    kill(_process, SIGKILL);
    waitpid(std::exchange(_process, 0), nullptr, 0);
  }

 private:
  template <auto act>
  static void Talk(int end) {
    char signal = 0;
    std::ignore = act(end, &signal, 1);
  }

  int _wire[2];
  pid_t _process = 0;
};

const void* PresentRunner() {
  const auto* runner = ManagerRunner::FindManagerRunner();
  const auto* rooms = runner ? runner->GetManager<RoomManager>() : nullptr;
  return rooms && rooms->CurrentRoom() && !rooms->IsLoadingRoom() ? runner : nullptr;
}

// The hub is a process of its own, which takes its real time to answer.
bool IsPlayed(TestGame& game, const void* before = nullptr) {
  const auto isThere = [before] { return PresentRunner() && PresentRunner() != before; };
  for (int i = 0; i < 500; ++i, usleep(20'000)) {
    if (game.WaitUntil(isThere, 0.1f)) return true;
  }
  return false;
}

constexpr char kRoom[] = "Nimbra-0.0.1/Rooms/1.room";

std::filesystem::path FilesOf(const TestFolder& folder, const char* app) {
  return folder.path / app / "files";
}

// A save that was last played on that day, with the name of its game in a room.
void MakeSave(const TestFolder& folder, const char* app, int day) {
  const std::filesystem::path files = FilesOf(folder, app);
  std::filesystem::create_directories((files / kRoom).parent_path());
  std::ofstream(files / kRoom) << app;
  std::ofstream(files / "Nimbra-0.0.1/DiskAssets.asset") << std::string("\1\0\0\0\0\0\0\0", 8);  // one thing
  const auto common = files / "Nimbra-0.0.1/CommonSave.json";
  std::ofstream(common) << "{}";
  std::filesystem::last_write_time(common, std::filesystem::file_time_type(std::chrono::days(day)));
}
std::string SavedIn(const TestFolder& folder, const char* app) {
  std::string name;
  std::ifstream(FilesOf(folder, app) / kRoom) >> name;
  return name;
}

void Play(const TestFolder& folder, const char* app) {
  TestGame game({.content = "content", .data = folder.path, .app = app});
  OpenRoom("Kitchen");
  EXPECT_TRUE(IsPlayed(game));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST(Family, ANewHubGoesOnWhereTheFamilyPlayedLast) {
  const TestFolder folder;
  MakeSave(folder, "harbour", 1);
  MakeSave(folder, "farm", 3);
  MakeSave(folder, "airport", 2);
  const OtherGame harbour(folder, "harbour"), farm(folder, "farm"), airport(folder, "airport");
  Play(folder, "town");
  EXPECT_EQ(SavedIn(folder, "town"), "farm");
  MakeSave(folder, "harbour", 4);
  Play(folder, "town");
  EXPECT_EQ(SavedIn(folder, "town"), "farm") << "by now it has a save of its own";
  std::filesystem::remove(FilesOf(folder, "town") / "Nimbra-0.0.1/CommonSave.json");
  TestGame game({.content = "content", .data = folder.path, .app = "town"});
  EXPECT_EQ(SavedIn(folder, "town"), "farm") << "also when its record is lost";
}

TEST(Family, ANewHubWaitsForWhoeverStillSaves) {
  const TestFolder folder;
  MakeSave(folder, "farm", 1);
  const OtherGame farm(folder, "farm");
  auto lock =
      std::make_unique<NativeLockFile>(FilesOf(folder, "farm") / "Nimbra-0.0.1/DiskAssets.lock", "w+");
  lock->Lock();
  const std::jthread player([&] {
    usleep(700'000);
    std::ofstream(FilesOf(folder, "farm") / kRoom) << "latest";
    lock->Dispose();
  });
  Play(folder, "town");
  EXPECT_EQ(SavedIn(folder, "town"), "latest");
}

TEST(Family, AGameTakesItsSaveToANewHub) {
  const TestFolder folder;
  MakeSave(folder, "harbour", 1);
  const OtherGame hub(folder, "town");
  Play(folder, "harbour");
  EXPECT_EQ(SavedIn(folder, "town"), "harbour");
}

TEST(Family, SavesAreWithTheHubWhileItRuns) {
  TestFolder folder;
  OtherGame hub(folder, "town");
  TestGame game({.content = "content", .data = folder.path, .app = "harbour"});
  OpenRoom("Kitchen");
  ASSERT_TRUE(IsPlayed(game));
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), "Root");
  game.Pause();
  game.Resume();
  const auto isEmpty = [&](const char* app) { return std::filesystem::is_empty(FilesOf(folder, app)); };
  EXPECT_FALSE(isEmpty("town"));
  EXPECT_TRUE(isEmpty("harbour"));
  EXPECT_THAT(game.Errors(), IsEmpty());

  const void* before = PresentRunner();
  hub.End();
  ASSERT_TRUE(IsPlayed(game, before));
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), FilesOf(folder, "harbour"));
  game.Pause();
  EXPECT_FALSE(isEmpty("harbour"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST(Family, AHubThatComesWhileThePlayerIsAwayIsNoticed) {
  TestFolder folder;
  const OtherGame hub(folder, "town", OtherGame::Begins::Later);
  TestGame game({.content = "content", .data = folder.path, .app = "harbour"});
  OpenRoom("Kitchen");
  ASSERT_TRUE(IsPlayed(game));
  const void* before = PresentRunner();
  EXPECT_EQ(CoreAppConnectionHandler::State(), CoreAppConnectionHandler::ConnectionState::FailedToConnect);
  EXPECT_TRUE(CoreAppConnectionHandler::TryToShowPopup(false));
  EXPECT_FALSE(CoreAppConnectionHandler::TryToShowPopup(false)) << "it was told once";
  game.Wait(2.2f);
  game.Tap("hubMissing/exit");
  EXPECT_FALSE((*ScreenManagerBase::Instance)->IsBigCoreAppPopupShown());

  game.Pause();
  std::filesystem::create_directories(Device::Get().installedApps);
  std::ofstream(Device::Get().installedApps / "town.json") << R"({"command": ["/usr/bin/true"]})";
  hub.Begin();
  game.Resume();
  ASSERT_TRUE(IsPlayed(game, before));
  EXPECT_EQ(AppFileInterface::FileInterface()->RootPath(), "Root");
  EXPECT_EQ(std::filesystem::file_size(Device::Get().persistentData / "CoreAppInformation"), 62U);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST(Family, ASignInTheStreetOpensAnotherGame) {
  TestGame game({.content = "content"});
  OpenRoom("Town");
  ASSERT_TRUE(game.WaitUntil(PresentRunner));
  const std::filesystem::path isOpened = game.data / "harbour is open";
  EXPECT_TRUE(game.Find("harbourSign/toStore"));
  EXPECT_TRUE(game.Find("lighthouseSign/soon"));
  game.Look("harbourSign");
  game.Tap("harbourSign/toStore");
  game.Wait(1);
  game.Tap("board/close");  // no grown-up is there to answer
  game.Wait(1);

  const std::filesystem::path installed = Device::Get().installedApps;
  std::filesystem::create_directories(installed);
  std::ofstream(installed / "harbour.json") << R"({"command": ["/usr/bin/touch", )" << isOpened << "]}";
  GoTo(game, "Kitchen");
  GoTo(game, "Town");
  EXPECT_FALSE(std::filesystem::exists(isOpened));

  // What the child holds is there already.
  game.Look("harbourSign");
  game.Press("crate/apple");
  game.Move({20, 5}, 0.2f);
  game.Tap("harbourSign/toGame", 1);
  for (int i = 0; i < 500 && !std::filesystem::exists(isOpened); ++i) usleep(10'000);
  EXPECT_TRUE(std::filesystem::exists(isOpened));
  game.Release();
  GoTo(game, "Playroom");
  EXPECT_TRUE(game.Find("apple"));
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
