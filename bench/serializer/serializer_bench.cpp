// A room of 5,000 objects with 10,000 components besides their transforms, against the same values in
// cereal's binary archive: each pair is to be read as a ratio within one run. cereal fills plain records, so
// what it takes to make live objects is timed apart.

#include <benchmark/benchmark.h>
#include <malloc.h>

#include <cereal/archives/binary.hpp>
#include <cereal/types/string.hpp>
#include <cereal/types/vector.hpp>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <new>

#include "bench/serializer/toys/Toys.h"
#include "engine/objects/World.h"
#include "framework/files/Stream.h"
#include "framework/serializer/HierarchySerializer.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "tests/engine/device/TestFolder.h"

namespace {

// --- memory ---

std::size_t used = 0;  // bytes
// The highest value of used since a benchmark last set it back to the current one.
std::size_t peak = 0;

// Counts the usable size of a block, which may exceed what was asked for, because Free can find
// that same number from the pointer alone. So the two always balance.
void* Allocate(std::size_t size) {
  void* memory = std::malloc(size);
  if (!memory) throw std::bad_alloc();
  used += malloc_usable_size(memory);
  peak = std::max(peak, used);
  return memory;
}

void Free(void* memory) {
  // The size must be asked for while the block is still allocated.
  used -= malloc_usable_size(memory);
  std::free(memory);
}

}  // namespace

// These replace the global operators for the whole program, the engine and cereal included. The
// array forms end up here by default; memory taken straight from malloc is not counted.
void* operator new(std::size_t size) { return Allocate(size); }
void operator delete(void* memory) noexcept { Free(memory); }
void operator delete(void* memory, std::size_t) noexcept { Free(memory); }

namespace {

// --- the room ---

constexpr int kRoots = 500;
// 500 roots with 9 children each make 500 * (1 + 9) = 5,000 objects, and two added components on
// each make 10,000.
constexpr int kChildren = 9;  // of each root

SceneObject* MakeObject(int number, Transform* parent) {
  SceneObject* object = SceneObject::Create("object " + std::to_string(number), parent);
  object->Add<Toy>();
  object->Add<Lamp>();
  return object;
}

// Only the roots are returned, as the children can be reached through their transforms. Child
// names start again at 0 under each root, so names are not unique.
std::vector<SceneObject*> MakeRoom() {
  std::vector<SceneObject*> roots;
  for (int root = 0; root < kRoots; ++root) {
    roots.push_back(MakeObject(root, nullptr));
    for (int child = 0; child < kChildren; ++child) MakeObject(child, roots.back()->transform);
  }
  return roots;
}

std::vector<SceneObject*> MakeFilledRoom() {
  const auto roots = MakeRoom();
  Toy* last = nullptr;
  float number = 0;
  for (SceneObject* root : roots) {
    root->VisitBelow<Toy>([&](Toy* toy) {
      // Braces are evaluated from left to right: the first toy gets the position (0, 1, 0), and
      // number is 1 from then on, which gives it the notes 1, 2, 3 and a blue of 1/5,000.
      toy->transform->SetLocalPosition({number, ++number, 0});
      toy->label = "a toy that somebody has named";
      toy->notes = {number, number * 2, number * 3};
      // Each toy refers to the one visited before it, and the first to none. As last lives outside
      // the loop, the chain also crosses from one root to the next.
      toy->neighbour = last;
      last = toy;
      toy->Get<Lamp>()->color = {1, 0.5f, number / 5'000};
      return false;
    });
  }
  return roots;
}

// Its callers stop the clock first, so clearing a room stays out of their times.
void DestroyRoom(const std::vector<SceneObject*>& roots) {
  for (SceneObject* root : roots) DestroyNow(root);
  FrameLoop::Step();
}

// Shared by the benchmarks of this program, so that a file written by one is still there for
// another to read.
const TestFolder folder;

const std::string& RoomFile() {
  static const std::string path = folder / "room";
  return path;
}

void WriteRoom(SerializationWriter& writer, RuntimeAssetDatabase& database,
               const std::vector<SceneObject*>& roots) {
  // The mode empties the file, so after many iterations it still holds one room.
  Stream stream(RoomFile(), "w+b");
  HierarchySerializer::SerializeSceneObjects(stream, writer, database, roots);
}

std::vector<std::uint8_t> RoomBytes() {
  Stream stream(RoomFile(), "rb");
  return StreamInterfaceExtensions::ReadAllBytes(stream);
}

void Write(benchmark::State& state) {
  SerializationMappings::WaitUntilInitialized();
  const auto roots = MakeFilledRoom();
  RuntimeAssetDatabase database("", "");
  // Taken when the room and the database exist but the writer doesn't, so the difference to the
  // peak is what writing adds. With 50 MB before, a peak of 53 MB and a file of 2 MB, the counter
  // shows 1.5.
  const std::size_t before = used;
  peak = used;
  SerializationWriter writer;
  for (auto _ : state) WriteRoom(writer, database, roots);
  const auto size = double(std::filesystem::file_size(RoomFile()));
  state.counters["file bytes"] = size;
  state.counters["peak memory / file"] = double(peak - before) / size;
  EndGame();
}

void Read(benchmark::State& state) {
  double beyond = 0;
  for (auto _ : state) {
    RuntimeAssetDatabase database("", "");
    const std::size_t before = used;
    peak = used;
    std::vector<SceneObject*> roots;
    {
      // The inner block frees the bytes and the reader before used is looked at again, so they
      // count as passing memory and not as part of the room.
      auto bytes = RoomBytes();
      SerializationReader reader(bytes);
      roots = HierarchySerializer::DeserializeSceneObjects(reader, database, nullptr).roots;
    }
    state.PauseTiming();
    // What was needed for a while beyond what stays. With 10 MB before, a peak of 50 and 40 left
    // with the room, it is 10. Neither baseline can exceed the peak, so the unsigned difference
    // doesn't wrap. The last iteration's value is the one reported.
    beyond = double(peak - std::max(used, before));
    DestroyRoom(roots);
    state.ResumeTiming();
  }
  state.counters["peak memory / file"] = beyond / double(std::filesystem::file_size(RoomFile()));
  EndGame();
}

void Make(benchmark::State& state) {
  for (auto _ : state) {
    const auto roots = MakeRoom();
    state.PauseTiming();
    DestroyRoom(roots);
    state.ResumeTiming();
  }
  EndGame();
}

// --- the same values for cereal ---

struct ToyValues {
  bool isNew = true, isEnabled = true;
  float weight = 1;
  float grip[2] = {};
  std::string label;
  std::vector<float> notes;
  int neighbour = 0;
  template <class Archive>
  void serialize(Archive& archive) {
    // One function serves both writing and reading, so the order of the arguments is the layout of
    // the file.
    archive(isNew, isEnabled, weight, grip[0], grip[1], label, notes, neighbour);
  }
};

struct LampValues {
  float color[4] = {};
  int level = 0;
  float rest = 0.5f;
  bool isOn = false, isEnabled = true;
  float aim[3] = {};
  template <class Archive>
  void serialize(Archive& archive) {
    archive(color[0], color[1], color[2], color[3], level, rest, isOn, isEnabled, aim[0], aim[1], aim[2]);
  }
};

struct ObjectValues {
  int identifier = 0;
  std::string name;
  std::string tag = "Untagged";
  int layer = 0;
  bool isActive = true;
  float placement[10] = {};
  ToyValues toy;
  LampValues lamp;
  // Records hold records of their own type, so archiving the roots brings in the whole tree.
  std::vector<ObjectValues> children;
  template <class Archive>
  void serialize(Archive& archive) {
    archive(identifier, name, tag, layer, isActive);
    for (float& number : placement) archive(number);
    archive(toy, lamp, children);
  }
};

// Placement and lamp keep their defaults: the binary archive writes numbers at full width, so
// their values don't change the file's size. A neighbour becomes its number, since a record can't
// hold a live reference.
ObjectValues ValuesOf(const SceneObject* object) {
  ObjectValues values;
  values.identifier = object->InstanceId();
  values.name = object->name;
  const Toy* toy = object->Get<Toy>();
  values.toy.label = toy->label;
  values.toy.notes = toy->notes;
  values.toy.neighbour = toy->neighbour.InstanceId();
  for (const Transform* child : object->transform->Children())
    values.children.push_back(ValuesOf(child->object));
  return values;
}

const std::string& CerealFile() {
  static const std::string path = folder / "cereal";
  return path;
}

void CerealWrite(benchmark::State& state) {
  std::vector<ObjectValues> values;
  for (const SceneObject* root : MakeFilledRoom()) values.push_back(ValuesOf(root));
  for (auto _ : state) {
    // Opened and closed within the iteration, so emptying the old file and flushing the new one
    // are part of the time.
    std::ofstream stream(CerealFile(), std::ios::binary);
    cereal::BinaryOutputArchive archive(stream);
    archive(values);
  }
  state.counters["file bytes"] = double(std::filesystem::file_size(CerealFile()));
  EndGame();
}

void CerealRead(benchmark::State& state) {
  for (auto _ : state) {
    std::vector<ObjectValues> values;
    std::ifstream stream(CerealFile(), std::ios::binary);
    cereal::BinaryInputArchive archive(stream);
    archive(values);
    benchmark::DoNotOptimize(values.data());
    state.PauseTiming();
    // The records are dropped while the clock stands, as the objects are in Read.
    values = {};
    state.ResumeTiming();
  }
}

// In this order: who reads takes what was written before.
BENCHMARK(Write)->Name("a room written")->Unit(benchmark::kMillisecond);
BENCHMARK(CerealWrite)->Name("its values written by cereal")->Unit(benchmark::kMillisecond);
BENCHMARK(Read)->Name("a room read")->Unit(benchmark::kMillisecond);
BENCHMARK(Make)->Name("its objects made alone")->Unit(benchmark::kMillisecond);
BENCHMARK(CerealRead)->Name("its values read by cereal")->Unit(benchmark::kMillisecond);

}  // namespace
