#include <benchmark/benchmark.h>

#include <malloc.h>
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
#include "engine/drawing/GraphicsDevice.h"
#include "engine/log/Log.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "engine/time/FrameLoop.h"
#include "framework/rooms/RoomManager.h"
#include "game/puzzles/frame/MiniGameManager.h"
#include "sights/shops/Photograph.h"
#include "tests/engine/device/TestFolder.h"

// What a child notices of a change of rooms: its longest frame, as a multiple of an average one in the room.
// None is above 10.
//
// All is drawn in memory, where others on the machine disturb it least. SDL_VIDEODRIVER=offscreen takes the
// chip, if there is one.
namespace {

constexpr int kStay = 400;    // frames: long enough for pictures to be given up
constexpr int kArrival = 60;  // frames that still belong to the change

// In milliseconds. While others have the processor no time passes.
double Now() {
  double ran = 0, waited = 0;
  std::ifstream("/proc/thread-self/schedstat") >> ran >> waited;
  const std::chrono::duration<double, std::milli> now = std::chrono::steady_clock::now().time_since_epoch();
  return now.count() - waited * 1e-6;
}

class Game {
 public:
  Game() {
    setenv("SDL_VIDEODRIVER", "dummy", false);
    setenv("ALSOFT_DRIVERS", "null", false);
    Log::SetListener([](const Log::Entry&) {});
    auto device = std::make_unique<Device>();
    device->KeepFoldersIn(folder.path);
    Device::Use(std::move(device));
    _app.emplace(CONTENT_FOLDER);
    _app->OpenWindow("The little town");
  }

  // Stays for a while.
  void GoTo(const std::string& name) {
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
    for (int there = 0; there < kArrival; there += PlayedRoom() == room) {
      const auto due =
          std::chrono::steady_clock::now() + std::chrono::microseconds(1'000'000 / FrameLoop::FrameRate());
      longest = std::max(longest, Frame());
      std::this_thread::sleep_until(due);  // as much time as workers have in the game
    }
    double all = 0;
    for (int i = 0; i < kStay; ++i) all += Frame();
    average = all / kStay;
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
    std::ranges::nth_element(times, times.begin() + 7);
    return times[7];
  }

  TestFolder folder;
  // Of the last change of room: how long a frame took after it, and the longest one on the way.
  double average = 0;            // milliseconds
  double longestInAverages = 0;  // as a multiple of it

 private:
  double Frame() {
    const double start = Now();
    _app->Step();
    GraphicsDevice::Get().Read({0, 0, 1, 1});  // when all is drawn
    return Now() - start;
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
    game.GoTo("MainMenu");
    game.GoTo("Kitchen");
    const double memory = MemoryInUse(), save = game.SaveSize();
    game.GoTo(room);
    state.counters["first"] = game.longestInAverages;
    state.counters["memory MB"] = MemoryInUse() - memory;
    game.GoTo("Kitchen");
    const double kitchen = game.average;
    state.counters["save MB"] = game.SaveSize() - save;
    game.GoTo(room);
    state.counters["again"] = game.longestInAverages;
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

double MemoryHeld() {  // MB
  long all = 0, resident = 0;
  std::ifstream("/proc/self/statm") >> all >> resident;
  return double(resident) * double(sysconf(_SC_PAGESIZE)) / 1e6;
}

// After a walk through all rooms the system has back what they needed.
void Walk(benchmark::State& state) {
  for (auto _ : state) {
    Game game;
    game.GoTo("MainMenu");
    state.counters["title MB"] = MemoryHeld();
    for (const std::string& room : Rooms()) game.GoTo(room);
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
