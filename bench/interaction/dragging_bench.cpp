// Two fingers drag things over 100 zones with 300 sockets that would take them: a frame of that, for
// zones side by side and for all on one spot. It should take no more than a tenth of the 33 ms that it has,
// and no memory.

#include <benchmark/benchmark.h>

#include <cmath>

#include "engine/device/Device.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Copy.h"
#include "engine/objects/Layers.h"
#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/Zone.h"
#include "tests/support/Allocations.h"

namespace {

constexpr int kZonesPerSide = 10;
constexpr int kSocketsPerZone = 3;
constexpr int kZoneLayer = 12;
constexpr int kWarmUp = 300;  // frames: all that is kept for its memory has grown by then

BoxCollider2D* AddBox(SceneObject* object, Vector2 size, bool isTrigger) {
  auto* box = object->Add<BoxCollider2D>();
  box->SetSize(size);
  box->isTrigger = isTrigger;
  return box;
}

// The zone is put together as a template and brought to life last, when its layer, box, references
// and sockets are all set.
void AddZone(Vector2 center, SocketTag* kind) {
  SceneObject* object = SceneObject::CreateTemplate("zone");
  object->layer = kZoneLayer;
  object->transform->SetPosition(center);
  AddBox(object, {2, 2}, true);
  object->Add<Zone>();
  object->Add<SortingGroup>();
  object->Get<Zone>()->FillReferences();
  for (int i = 0; i < kSocketsPerZone; ++i) {
    auto* socket = object->Add<Socket>();
    socket->FillReferences();
    // The same tag goes to the things in AddThing, so a socket and a thing agree in kind.
    socket->tags = {kind};
    socket->receivingRestrictions = Socket::FitsInside;
  }
  BringToLife(object);
}

// A thing has two boxes: a trigger of its full size by which it is dragged, and a small solid one
// as its support.
Draggable* AddThing(SocketTag* kind) {
  SceneObject* object = SceneObject::CreateTemplate("thing");
  SceneObject::CreateTemplate("picture", object->transform);
  auto* thing = object->Add<Draggable>();
  thing->draggableCollider = AddBox(object, {1, 1}, true);
  thing->supportCollider = AddBox(object, {0.1f, 0.2f}, false);
  thing->draggableRigidbody2D = object->Add<Rigidbody2D>();
  thing->sortingGroup = object->Add<SortingGroup>();
  object->Add<DraggableSocketHandler>()->tagData = {kind};
  BringToLife(object);
  return thing;
}

void Drag(benchmark::State& state) {
  // Gives the layer its name before a zone is made, with the number that AddZone puts on its
  // objects.
  Layers::Set({{{"L_ZONE", kZoneLayer, {}}}});
  Device::Get().screenHeight = 1080;
  Device::Get().dotsPerInch = 160;
  auto* kind = MakeAsset<SocketTag>("kind");
  // At 1 the zones, each 2 wide, overlap their neighbours, so a spot amid them can lie in four at
  // once. At 0 all hundred share the origin.
  const float distance = float(state.range(0));
  for (int i = 0; i < kZonesPerSide * kZonesPerSide; ++i) {
    // Ten to a row: zone 37 stands at (7, 3) times the distance.
    AddZone(Vector2{float(i % kZonesPerSide), float(i / kZonesPerSide)} * distance, kind);
  }
  Draggable* things[] = {AddThing(kind), AddThing(kind)};
  FrameLoop::Step();
  for (int finger = 0; finger < 2; ++finger) things[finger]->PointerDown({}, finger, finger);

  float way = 0;
  // Moves both fingers on along a circle, the second one radian ahead, and then plays a frame. A
  // round takes about 126 frames, so the warm-up goes round more than twice and the paths met
  // later are known by then.
  const auto drag = [&] {
    way += 0.05f;
    for (int finger = 0; finger < 2; ++finger) {
      const float middle = distance * (kZonesPerSide - 1) / 2;
      // With zones side by side the middle is 4.5 and so is the radius, which leads the fingers
      // through the outer rows. On one spot the middle is 0, and the least radius of 0.5 keeps
      // them moving.
      const float radius = std::max(middle, 0.5f);
      const Vector2 place{middle + radius * std::cos(way + finger), middle + radius * std::sin(way + finger)};
      things[finger]->PointerHold(place, finger, finger);
    }
    FrameLoop::Step();
  };
  for (int frame = 0; frame < kWarmUp; ++frame) drag();
  // Made only after the warm-up, so that the growth of kept memory is not counted.
  const Allocations allocations;
  for (auto _ : state) drag();
  // The count is divided by the number of iterations, so it reads as allocations in a frame.
  state.counters["allocations"] =
      benchmark::Counter(double(allocations.Count()), benchmark::Counter::kAvgIterations);
  // The library may call this function several times to find how many iterations it needs. Zones
  // left over from one call would burden the next.
  EndGame();
}

BENCHMARK(Drag)
    ->Name("two things over 100 zones with 300 sockets, side by side")
    ->Arg(1)
    ->Unit(benchmark::kMillisecond);
BENCHMARK(Drag)->Name("... and all on one spot")->Arg(0)->Unit(benchmark::kMillisecond);

}  // namespace
