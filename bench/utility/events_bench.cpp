// A designer event with three listeners and two constants against the same three calls in code, and what it
// takes to ask five others first.

#include <benchmark/benchmark.h>

#include <array>

#include "bench/utility/actors/Tally.h"
#include "engine/objects/World.h"
#include "framework/events/Interogation.h"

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
  FrameworkEvent event;
  event.listeners = {
      {tallies[0], "Count"}, {tallies[1], "Add", std::array<Value, 2>{3, true}}, {tallies[2], "Count"}};
  for (auto _ : state) event.Invoke();
  EndGame();
}

void VetoHook(benchmark::State& state) {
  Interogation<int> hook;
  for (int i = 0; i < 5; ++i) hook += {SceneObject::Create("tally")->Add<Tally>(), &Tally::IsBelow};
  for (auto _ : state) benchmark::DoNotOptimize(hook.AllTrue(1));
  EndGame();
}

BENCHMARK(DirectCalls)->Name("three direct calls");
BENCHMARK(DesignerEvent)->Name("a designer event with three listeners");
BENCHMARK(VetoHook)->Name("a veto hook with five predicates");

}  // namespace
