// Each pair is to be read as a ratio within one run.

#include <benchmark/benchmark.h>

#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "engine/tween/Tweens.h"

namespace {

constexpr int kMany = 1'000;
// So long that no tween ends while the benchmark runs, and each frame has all of them to move.
constexpr float kForever = 1e9f;  // seconds

std::vector<Transform*> MakeThings() {
  std::vector<Transform*> things;
  for (int i = 0; i < kMany; ++i) things.push_back(SceneObject::Create("thing")->transform);
  return things;
}

void PlainLoop(benchmark::State& state) {
  const std::vector<Transform*> things = MakeThings();
  float time = 0;
  for (auto _ : state) {
    time += 1;
    for (Transform* thing : things) {
      thing->SetLocalPosition(Vector3{1, 2, 3} * (Evaluate(Ease::OutQuad, time / kForever)));
    }
    // Makes the compiler treat the positions as read, so that it can't drop the writes.
    benchmark::ClobberMemory();
  }
  EndGame();
}

void TweensOfAFrame(benchmark::State& state) {
  // Started before the loop, so the time is that of stepping alone.
  for (Transform* thing : MakeThings()) Tweens::MoveLocal(thing, {1, 2, 3}, kForever);
  for (auto _ : state) FrameLoop::Step();
  EndGame();
}

void StartAndEnd(benchmark::State& state) {
  Transform* thing = SceneObject::Create("thing")->transform;
  for (auto _ : state) {
    // With a duration of 0 they are due at the very next step, so one frame per round keeps them
    // from piling up. All of them move the same thing.
    for (int i = 0; i < kMany; ++i) Tweens::MoveLocal(thing, {1, 2, 3}, 0);
    FrameLoop::Step();
  }
  EndGame();
}

BENCHMARK(PlainLoop)->Name("1,000 things moved by a plain loop");
BENCHMARK(TweensOfAFrame)->Name("a frame with 1,000 tweens that move things");
BENCHMARK(StartAndEnd)->Name("1,000 tweens started, stepped once and ended");

}  // namespace
