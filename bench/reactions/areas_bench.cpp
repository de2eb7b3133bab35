// A frame of 100 areas that look for 300 things. On average it should
// take no more than a twentieth of the 33 ms that it has, and no memory while nothing comes or goes.

#include <benchmark/benchmark.h>

#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/reactions/TriggerEvents.h"
#include "tests/support/Allocations.h"

namespace {

constexpr int kAreas = 100;
constexpr int kThings = 300;
constexpr int kWarmUp = 300;  // frames: all that is kept for its memory has grown by then

void Look(benchmark::State& state) {
  const float width = float(state.range(0));
  for (int i = 0; i < kThings; ++i) {
    SceneObject* thing = SceneObject::CreateTemplate("thing");
    thing->transform->SetPosition({width * float(i) / kThings, 0});
    thing->Add<Rigidbody2D>()->bodyType = BodyType::Kinematic;
    thing->Add<BoxCollider2D>()->isTrigger = true;
    thing->Add<BoxCollider2D>();
    BringToLife(thing);
  }
  for (int i = 0; i < kAreas; ++i) {
    SceneObject* object = SceneObject::CreateTemplate("area");
    object->transform->SetPosition({width * float(i) / kAreas, 0});
    auto* area = object->Add<TriggerEvents>();
    area->raycastMask = LayerMask{-1};
    area->modules.resize(2);
    area->modules[1].conditions.Parse("target name is thing");
    BringToLife(object);
  }
  for (int frame = 0; frame < kWarmUp; ++frame) FrameLoop::Step();
  const Allocations allocations;
  for (auto _ : state) FrameLoop::Step();
  state.counters["allocations"] =
      benchmark::Counter(double(allocations.Count()), benchmark::Counter::kAvgIterations);
  EndGame();
}

BENCHMARK(Look)->Name("100 areas among 300 things in a room")->Arg(80)->Unit(benchmark::kMillisecond);
BENCHMARK(Look)->Name("... and all on one heap")->Arg(0)->Unit(benchmark::kMillisecond);

}  // namespace
