#include <benchmark/benchmark.h>

#include <malloc.h>
#include <sys/resource.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <cstdlib>
#include <fstream>
#include <optional>
#include <thread>

#include "backstage/Rooms.h"
#include "engine/app/App.h"
#include "engine/device/Device.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/GraphicsDevice.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/log/ShowFrom.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/Rest.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "sights/shops/Photograph.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/support/HiddenWindows.h"

// What a child notices of a change of rooms: its longest frame, as a multiple of an average one in the room.
// None is above 10. Where the system hands out new memory slowly, such memory makes frames long, so that is
// measured, too: unlike times it does not depend on who else uses the machine.
//
// All is drawn in memory, where others disturb it least, and returns with a graphics device as well.
// SDL_VIDEODRIVER=offscreen takes that for all.
namespace {

const char* const kDriver = std::getenv("SDL_VIDEODRIVER") ? std::getenv("SDL_VIDEODRIVER") : "dummy";

constexpr int kArrival = 60;  // frames that still belong to the change
constexpr int kUsual = 30;    // frames whose average counts
// The game plays on so often for two seconds or more: long enough for the pictures of other rooms to be given
// up, and for a place to have shown its name.
constexpr int kStay = 4;

// In milliseconds. While others have the processor no time passes.
double Now() {
  double ran = 0, waited = 0;
  std::ifstream("/proc/thread-self/schedstat") >> ran >> waited;
  const std::chrono::duration<double, std::milli> now = std::chrono::steady_clock::now().time_since_epoch();
  return now.count() - waited * 1e-6;
}

double InMB(long pages) { return double(pages) * double(sysconf(_SC_PAGESIZE)) / 1e6; }

double MemoryHeld() {  // MB
  long all = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> all >> resident;
  return InMB(resident);
}

// What this thread was the first to use so far, in MB.
double NewMemory() {
  rusage usage{};
  getrusage(RUSAGE_THREAD, &usage);
  return InMB(usage.ru_minflt);
}

double Median(std::vector<double> values) {
  const auto middle = values.begin() + std::ptrdiff_t(values.size() / 2);
  std::ranges::nth_element(values, middle);
  return *middle;
}

class Game {
 public:
  explicit Game(const char* driver = kDriver) {
    HideWindows(driver);
    setenv("SDL_RENDER_DRIVER", "opengl", false);  // also where there is only the processor to run it
    setenv("ALSOFT_DRIVERS", "null", false);
    Log::ShowFrom(Log::Kind::Exception);
    auto device = std::make_unique<Device>();
    device->KeepFoldersIn(folder.path);
    Device::Use(std::move(device));
    _app.emplace(CONTENT_FOLDER);
    _app->OpenWindow("The little town");
  }

  // Stays for a while. Some children look round as soon as they can.
  void GoTo(const std::string& name, bool isCurious = false) {
    auto* room = Resources::Load<Room>(name);
    if (!PlayedRoom()) {
      OpenRoom(name);
      Frame();  // before it there is nothing that could stand still
    } else if (name == "Puzzles") {
      Find<MiniGameManager>()->OpenMiniGame(0);  // without a game it leads back
    } else {
      Find<RoomManager>()->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart);
    }
    double longest = 0;
    newMemory = timeToOpen = 0;
    for (int there = 0; there < kArrival; there += PlayedRoom() == room) {
      const auto due =
          std::chrono::steady_clock::now() + std::chrono::microseconds(1'000'000 / FrameLoop::FrameRate());
      const double memory = NewMemory();
      const double time = Frame();
      longest = std::max(longest, time);
      if (!Drawing::IsWorldShown()) timeToOpen += time;
      newMemory = std::max(newMemory, NewMemory() - memory);
      if (isCurious && there > 0 && Drawing::IsWorldShown()) LookFurther();
      if (!Scenes::AreLoading()) std::this_thread::sleep_until(due);  // as the game does
    }
    for (int i = 0; i < kStay; ++i) {
      Rest::Begin();
      Frame();
    }
    double all = 0;
    for (int i = 0; i < kUsual; ++i) all += Frame();
    average = all / kUsual;
    longestInAverages = longest / average;
  }

  double SaveSize() const {  // MB
    std::uintmax_t bytes = 0;
    for (const auto& file : std::filesystem::recursive_directory_iterator(Device::Get().files)) {
      if (file.is_regular_file()) bytes += file.file_size();
    }
    return double(bytes) / 1e6;
  }

  // In milliseconds, the middle one of some times.
  double TimeToSave() {
    std::vector<double> times;
    for (int i = 0; i < 15; ++i) {
      const double start = Now();
      PlayedRoom()->SaveChanges();
      times.push_back(Now() - start);
      Frame();
    }
    return Median(times);
  }

  TestFolder folder;
  // Of the last change of room: how long a frame took after it, and the longest one on the way.
  double average = 0;            // milliseconds
  double longestInAverages = 0;  // as a multiple of it
  double newMemory = 0;          // MB that one frame used, at the most
  double timeToOpen = 0;         // milliseconds of work until it was seen

 private:
  double Frame() {
    const double start = Now();
    _app->Step();
    GraphicsDevice::Get().Read({0, 0, 1, 1});  // when all is drawn
    return Now() - start;
  }

  static void LookFurther() {
    constexpr float kStep = 1 / 30.0f;  // of the view
    MainCameraController& camera = Find<RoomManager>()->GameCameraController();
    camera.MoveCamera(camera.WorldPosition() + Vector2{camera.CameraSize() * kStep, 0}, false, false);
  }

  std::optional<App> _app;
};

void FirstTitle(benchmark::State& state) {
  for (auto _ : state) {
    Game game;
    game.GoTo("MainMenu");
    state.counters["longest"] = game.longestInAverages;
  }
}
BENCHMARK(FirstTitle)->Iterations(1)->Unit(benchmark::kSecond);

// All but the title and the kitchen.
std::vector<std::string> Rooms() {
  std::vector<std::string> rooms;
  for (const auto& file : std::filesystem::directory_iterator(CONTENT_FOLDER "/assets/rooms")) {
    const std::string room = file.path().stem();
    if (room != "MainMenu" && room != "Kitchen") rooms.push_back(room);
  }
  return rooms;
}

double MemoryInUse() {  // MB
  const struct mallinfo2 info = mallinfo2();
  return double(info.uordblks + info.hblkhd) / 1e6;
}

// One room beside the kitchen, where a child comes from and waits until the pictures are given up.
void Visit(benchmark::State& state, const std::string& room) {
  for (auto _ : state) {
    Game game;
    game.GoTo("Kitchen");
    const double memory = MemoryInUse(), save = game.SaveSize();
    game.GoTo(room);
    state.counters["first"] = game.longestInAverages;
    state.counters["first new MB"] = game.newMemory;
    state.counters["memory MB"] = MemoryInUse() - memory;
    game.GoTo("Kitchen");
    const double kitchen = game.average;
    state.counters["save MB"] = game.SaveSize() - save;
    game.GoTo(room);
    state.counters["again"] = game.longestInAverages;
    state.counters["again new MB"] = game.newMemory;
    state.counters["frame / kitchen's"] = game.average / kitchen;
  }
}
const bool hasVisits = [] {
  for (const std::string& room : Rooms()) {
    benchmark::RegisterBenchmark(("Visit/" + room).c_str(), &Visit, room)
        ->Iterations(1)
        ->Unit(benchmark::kSecond);
  }
  return true;
}();

// To and fro between these: what a door needs is there from the last ones.
void Returns(benchmark::State& state, const char* driver) {
  constexpr int kRounds = 2;
  for (auto _ : state) {
    Game game(driver);
    std::vector<double> longest, newMemory, timeToOpen;
    for (int round = 0; round < kRounds; ++round) {
      for (const char* room : {"Kitchen", "Town", "Playroom", "Station", "Club", "Playground"}) {
        game.GoTo(room, true);
        if (round == 0) continue;
        longest.push_back(game.longestInAverages);
        newMemory.push_back(game.newMemory);
        timeToOpen.push_back(game.timeToOpen);
      }
    }
    state.counters["longest"] = std::ranges::max(longest);
    state.counters["median"] = Median(longest);
    state.counters["new MB"] = std::ranges::max(newMemory);
    state.counters["median new MB"] = Median(newMemory);
    state.counters["median ms to open"] = Median(timeToOpen);
    state.counters["held MB"] = MemoryHeld();
  }
}
BENCHMARK_CAPTURE(Returns, InMemory, "dummy")->Iterations(1)->Unit(benchmark::kSecond);
BENCHMARK_CAPTURE(Returns, WithDevice, "offscreen")->Iterations(1)->Unit(benchmark::kSecond);

// Who walks on and on, on a large screen, never makes the game hold more than 440 MB.
void Walk(benchmark::State& state) {
  constexpr int kRounds = 2;
  for (auto _ : state) {
    Game game;
    Screen::SetSize(1920, 1080);
    Window::Get().onExpose();
    game.GoTo("MainMenu");
    state.counters["title MB"] = MemoryHeld();
    double most = 0;
    for (int round = 0; round < kRounds; ++round) {
      for (const std::string& room : Rooms()) {
        game.GoTo(room);
        most = std::max(most, MemoryHeld());
      }
    }
    state.counters["most MB"] = most;
    state.counters["held MB"] = MemoryHeld();
    state.counters["in use MB"] = MemoryInUse();
  }
}
BENCHMARK(Walk)->Iterations(1)->Unit(benchmark::kSecond);

// A room with 20 photographs is saved again in at most twice the time that it takes without them.
void Photographs(benchmark::State& state) {
  for (auto _ : state) {
    Game game;
    game.GoTo("Store");
    const double without = game.TimeToSave();
    const SceneObject* paper = Resources::Load<SceneObject>("photo");
    for (int i = 0; i < 20; ++i) {
      SceneObject* photo =
          Copy(paper, {float(4 * i), 2, 0}, {}, PlayedRoom()->SaveScene()->Roots().front()->transform);
      Photograph::Show(photo->GetBelow<SpriteRenderer>(),
                       Photograph::Take({{float(4 * i), 5}, 2.5f, 180, 130}, {}), 1);
    }
    const double first = game.TimeToSave();
    state.counters["with / without"] = game.TimeToSave() / without;
    state.counters["first"] = first / without;
    state.counters["without ms"] = without;
  }
}
BENCHMARK(Photographs)->Iterations(1)->Unit(benchmark::kSecond);

}  // namespace
