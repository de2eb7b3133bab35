// Each pair is to be read as a ratio within one run.

#include <benchmark/benchmark.h>

#include "bench/objects/movers/Movers.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"

namespace {

constexpr int kMany = 10'000;

template <class T>
void Frame(benchmark::State& state) {
  SceneObject* object = SceneObject::Create("all");
  for (int i = 0; i < kMany; ++i) object->Add<T>();
  FrameLoop::Step();
  for (auto _ : state) FrameLoop::Step();
  EndGame();
}

void PlainCalls(benchmark::State& state) {
  // The movers sit on a template and no frame is played here: OnUpdate is called only by the loop
  // below.
  SceneObject* object = SceneObject::CreateTemplate("all");
  std::vector<Mover*> movers;
  for (int i = 0; i < kMany; ++i) movers.push_back(object->Add<Mover>());
  for (auto _ : state) {
    for (Mover* mover : movers) mover->OnUpdate();
    // Makes the compiler write the results to memory in each round, so that it cannot merge rounds
    // or drop them.
    benchmark::ClobberMemory();
  }
  EndGame();
}

// What a frame costs anyway. Taken from the other frames, it leaves the share of their 10,000
// components.
void EmptyFrame(benchmark::State& state) {
  SceneObject::Create("one");
  for (auto _ : state) FrameLoop::Step();
  EndGame();
}

BENCHMARK(PlainCalls)->Name("10,000 virtual calls");
BENCHMARK(Frame<Mover>)->Name("a frame with 10,000 that override OnUpdate");
BENCHMARK(EmptyFrame)->Name("a frame with nothing");
BENCHMARK(Frame<Rester>)->Name("a frame with 10,000 that override nothing");

void CopyTemplate(benchmark::State& state) {
  SceneObject* top = SceneObject::CreateTemplate("top");
  Listener* last = top->Add<Listener>();
  for (int i = 1; i < 20; ++i) {
    auto* next = SceneObject::CreateTemplate("part", last->transform)->Add<Listener>();
    next->neighbour = last;
    // Every fourth part becomes the parent of the next ones: 1 to 4 hang below the top, 5 to 8
    // below 4, and so on to 17 to 19 below 16. Each neighbour is the parent, so the references
    // stay within the template.
    if (i % 4 == 0) last = next;
  }
  for (auto _ : state) {
    DestroyNow(Copy(top));
    // The frame after each copy is part of the time.
    FrameLoop::Step();
  }
  EndGame();
}
BENCHMARK(CopyTemplate)->Name("a template of 20 objects copied and destroyed");

void DirectCalls(benchmark::State& state) {
  SceneObject* object = SceneObject::Create("all");
  std::vector<Listener*> listeners;
  for (int i = 0; i < 10; ++i) listeners.push_back(object->Add<Listener>());
  for (auto _ : state) {
    for (Listener* listener : listeners) listener->Hear(1);
    benchmark::ClobberMemory();
  }
  EndGame();
}

void RaisedEvent(benchmark::State& state) {
  SceneObject* object = SceneObject::Create("all");
  Event<int> event;
  // The same ten receivers and the same method as in DirectCalls, so the difference is the event's
  // own cost.
  for (int i = 0; i < 10; ++i) event += {object->Add<Listener>(), &Listener::Hear};
  for (auto _ : state) {
    event(1);
    benchmark::ClobberMemory();
  }
  EndGame();
}
BENCHMARK(DirectCalls)->Name("10 direct calls");
BENCHMARK(RaisedEvent)->Name("an event with 10 receivers");

}  // namespace
