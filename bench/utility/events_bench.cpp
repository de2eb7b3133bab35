// A designer event with three listeners and two constants against the same three calls in code.

#include <benchmark/benchmark.h>

#include <array>

#include "bench/utility/actors/Tally.h"
#include "engine/objects/World.h"

namespace {

void DirectCalls(benchmark::State& state) {
  std::array<Tally*, 3> tallies;
  for (Tally*& tally : tallies) tally = SceneObject::Create("tally")->Add<Tally>();
  for (auto _ : state) {
    tallies[0]->Count();
    tallies[1]->Add(3, true);
    tallies[2]->Count();
    benchmark::ClobberMemory();
  }
  EndGame();
}

void DesignerEvent(benchmark::State& state) {
  std::array<Tally*, 3> tallies;
  for (Tally*& tally : tallies) tally = SceneObject::Create("tally")->Add<Tally>();
  Framework::Utility::FrameworkEvent event;
  event.listeners = {
      {tallies[0], "Count"}, {tallies[1], "Add", std::array<Value, 2>{3, true}}, {tallies[2], "Count"}};
  for (auto _ : state) event.Invoke();
  EndGame();
}

BENCHMARK(DirectCalls)->Name("three direct calls");
BENCHMARK(DesignerEvent)->Name("a designer event with three listeners");

}  // namespace
