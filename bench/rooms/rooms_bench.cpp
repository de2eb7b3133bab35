/*
 * Times a save and a load of a room full of apples. Attic starts the engine in a folder of its
 * own, steps frames until the first room is up and then fills it, so all of that is over before
 * the timed loops begin. Leave saves the same room again and again, while Enter loads it from the
 * file that one save has left. Each also measures a part of the work by itself while the
 * benchmark's clock stands, and reports it as a share of the whole.
 */
#include <benchmark/benchmark.h>

#include <chrono>
#include <filesystem>
#include <fstream>

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/scenes/Resources.h"
#include "engine/time/FrameLoop.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/files/Stream.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/rooms/SaveManager.h"
#include "framework/rooms/Shareable.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/engine/device/TestFolder.h"

// Leaving and entering a room full of apples. A frame has 33 ms: a save may take two, a load ten.
namespace {

// The benchmark gives one time for a whole iteration, so the parts are measured here. The clock is
// a steady one: a change of the system's time can't bend a result.
double Milliseconds(auto&& work) {
  const auto start = std::chrono::steady_clock::now();
  work();
  return std::chrono::duration<double, std::milli>(std::chrono::steady_clock::now() - start).count();
}

struct Attic {
  explicit Attic(std::int64_t things) {
    Log::SetListener([](const Log::Entry&) {});
    Device::Get().KeepFoldersIn(folder.path);
    AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
    Resources::Open(CONTENT_FOLDER);
    Scenes::SetReader([](std::string_view name, Scene& scene) {
      scene.path = name;
      return std::vector<SceneObject*>();
    });
    room = MakeAsset<Room>("Attic");
    room->RightLimit = 20;
    room->SaveHierarchy.Parse("scenes/Attic");
    auto* saves = MakeAsset<SaveManager>();
    saves->saveEnabled = true;
    rooms = MakeAsset<RoomManager>();
    // The assignment inside the braces yields the room, which makes it both the start and the sole
    // entry of the list.
    rooms->Rooms = {rooms->StartRoom = room};
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    managers->Add<ManagerRunner>()->uniqueManagers = {saves, rooms};
    Copy(managers);
    while (!room->SaveScene() || rooms->IsLoadingRoom()) FrameLoop::Step();  // workers save it first

    // Fill names no scene for its copies, so the room's scene has to be the active one before it
    // runs.
    Scenes::SetActive(room->SaveScene());
    Fill(things);
  }
  // The folder is a member and outlives this body, so the game ends while its files still exist.
  ~Attic() { EndGame(); }

  static void Fill(std::int64_t things) {
    const auto* apple = Resources::Load<SceneObject>("apple");
    while (things-- > 0) Copy(apple);
  }

  // Wagons that stand in another room.
  void ShareElsewhere(std::int64_t things) const {
    while (things-- > 0) {
      SceneObject* wagon = SceneObject::Create("wagon");
      wagon->Add<Shareable>();
      room->RoomSaver().SaveShareableToDisk(wagon);
      // Gone before the next one is made, or the wagons would pile up in the room whose save is
      // timed.
      DestroyNow(wagon);
    }
    const auto* saves = ManagerRunner::FindManagerRunner()->GetManager<SaveManager>();
    const std::int32_t otherRoom = 7;
    for (const auto& file : std::filesystem::directory_iterator(saves->GetSharablesPath())) {
      // Overwrites the first four bytes of each file with 7 and leaves the rest. Opening it for
      // reading as well matters: for writing alone, the file would be emptied first.
      std::fstream(file.path(), std::ios::in | std::ios::out | std::ios::binary)
          .write(reinterpret_cast<const char*>(&otherRoom), sizeof otherRoom);
    }
  }

  TestFolder folder;
  Room* room;
  RoomManager* rooms;
};

void Leave(benchmark::State& state) {
  Attic attic(state.range(0));
  attic.ShareElsewhere(state.range(1));
  double writing = 0;
  double all = 0;
  for (auto _ : state) {
    all += Milliseconds([&] { attic.room->SaveChanges(); });
    state.PauseTiming();
    // The same roots are written to a plain file, without the other steps of a save. If all saves
    // took 40 ms and these writes 10 ms, the counter shows 0.25.
    writing += Milliseconds([&] {
      Stream file(attic.folder / "records", "w+b");
      SerializationWriter writer;
      HierarchySerializer::SerializeSceneObjects(file, writer, attic.rooms->AssetDatabase(),
                                                 attic.room->SaveScene()->Roots());
    });
    state.ResumeTiming();
  }
  state.counters["records"] = writing / all;  // the rest makes it safe on the disk
}
// With 200 shared files beside it, it takes at most 1.5 times as long.
BENCHMARK(Leave)
    ->ArgNames({"things", "shared"})
    ->Args({250, 0})
    ->Args({1000, 0})
    ->Args({1000, 200})
    ->Args({4000, 0})
    ->Unit(benchmark::kMillisecond)
    ->UseRealTime();

void Enter(benchmark::State& state) {
  Attic attic(state.range(0));
  attic.room->SaveChanges();
  // The loads need the file, so the save comes first; then the room goes, so that its objects
  // don't stand beside the loaded ones.
  World::Get().UnloadScene(attic.room->SaveScene());
  double building = 0;
  double all = 0;
  for (auto _ : state) {
    Scene* loaded = nullptr;
    all += Milliseconds([&] { loaded = attic.room->RoomSaver().LoadFromDisk("Attic"); });
    state.PauseTiming();
    Scene* built = Scenes::Create("built");
    Scenes::SetActive(built);
    building += Milliseconds([&] { Attic::Fill(state.range(0)); });
    // Both scenes and the cached instances go before the clock runs again, so that each load
    // starts from the same state.
    World::Get().UnloadScene(built);
    World::Get().UnloadScene(loaded);
    FrameLoop::Step();
    attic.rooms->AssetDatabase().CleanInstancesCache();
    state.ResumeTiming();
  }
  state.counters["objects"] = building / all;  // the same things without a file
}
BENCHMARK(Enter)->Arg(250)->Arg(1000)->Arg(4000)->Unit(benchmark::kMillisecond)->UseRealTime();

}  // namespace
