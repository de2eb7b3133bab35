// What a finger costs that lies on 200 things, in groups within groups.

#include <benchmark/benchmark.h>

#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/SortingGroup.h"
#include "engine/input/Touch.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/Clickable.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"

namespace {

constexpr int kThings = 200;
constexpr int kNested = 4;  // groups, each in the one before
constexpr LayerMask kAll{-1};

// Without a parent the group stands at the top, with one it is sorted within that parent's group.
SceneObject* AddGroup(Transform* parent, int order) {
  SceneObject* object = SceneObject::Create("thing", parent);
  object->Add<SortingGroup>()->sortingOrder = order;
  return object;
}

void FillRoom() {
  SceneObject* camera = SceneObject::Create("camera");
  camera->tag = "MainCamera";
  camera->Add<Camera>();
  Transform* group = nullptr;
  for (int i = 0; i < kThings; ++i) {
    // Begins a new chain after every fourth thing: 4 has no parent, 5 lies in 4, 6 in 5 and 7 in
    // 6. That makes 50 chains.
    if (i % kNested == 0) group = nullptr;
    // 7 and 200 share no factor, so no order comes twice, and it differs from the order of
    // creation: thing 30 gets 10.
    SceneObject* object = AddGroup(group, i * 7 % kThings);
    auto* box = object->Add<BoxCollider2D>();
    box->isTrigger = true;
    // From first to last the boxes grow wider, from 1 to nearly 2, and lower, from 2 to just over
    // 1, so none covers another whole.
    box->SetSize({1 + float(i) / kThings, 2 - float(i) / kThings});  // none hides another
    object->Add<Clickable>()->FillReferences();
    group = object->transform;
  }
  auto* input = MakeAsset<InputManager>();
  input->raycastLayerMask = kAll;
  SceneObject* managers = SceneObject::CreateTemplate("managers");
  managers->Add<ManagerRunner>()->uniqueManagers = {input};
  BringToLife(managers);
  FrameLoop::Step();
}

void Frame(benchmark::State& state) {
  FillRoom();
  // Only the run with argument 1 has a finger down; the run with 0 shows what the frame costs
  // without it.
  if (state.range(0)) Touches::Press(0, {Screen::Width() / 2.0f, Screen::Height() / 2.0f});
  // The frame in which the finger comes down is played before the timing, which then sees only a
  // held finger.
  FrameLoop::Step();
  for (auto _ : state) FrameLoop::Step();
  EndGame();
}

void Cast(benchmark::State& state) {
  FillRoom();
  for (auto _ : state) {
    auto found = PointCastForBlockers({}, kAll);
    benchmark::DoNotOptimize(found);
  }
  EndGame();
}

void FindFront(benchmark::State& state) {
  FillRoom();
  for (auto _ : state) {
    // Casts anew each time, so the sorting alone is the difference from Cast.
    auto sorted = GetSortedBlockers<IInput>(PointCastForBlockers({}, kAll).blockers);
    benchmark::DoNotOptimize(sorted);
  }
  EndGame();
}

BENCHMARK(Frame)->Name("a frame with 200 things, finger held on them")->Arg(0)->Arg(1);
BENCHMARK(Cast)->Name("what lies under the finger");
BENCHMARK(FindFront)->Name("the same, from front to back");

}  // namespace
