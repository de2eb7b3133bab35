// A frame of a room with many glasses, beside one without. All of a frame may take 33 ms, and the glasses a
// tenth of it.

#include <benchmark/benchmark.h>

#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "tests/TestGame.h"

namespace {

void Frame(benchmark::State& state) {
  TestGame game({.content = "content"});
  const auto* glass = Resources::Load<SceneObject>("glass");
  for (int i = 0; i < state.range(0); ++i) {
    Copy(glass, Vector3{float(i % 20), float(i / 20), 0}, Quaternion::kIdentity);
  }
  game.Wait(3);  // until they have fallen
  for (auto _ : state) game.Step();
}

BENCHMARK(Frame)->ArgName("glasses")->Arg(0)->Arg(200)->Unit(benchmark::kMillisecond);

}  // namespace
