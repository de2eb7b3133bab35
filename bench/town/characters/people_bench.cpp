// A frame with 30 people in view and one thing that is carried past them. It should take at most three times
// as long as with 30 teddies, and no memory. Drawn without a graphics chip, nearly all of it goes into
// pixels.

#include <benchmark/benchmark.h>

#include <cmath>

#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/drawing/RenderTexture.h"
#include "engine/drawing/Screen.h"
#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "framework/interaction/Draggable.h"
#include "tests/TestGame.h"
#include "tests/support/Allocations.h"

namespace {

constexpr int kMany = 30;
constexpr float kWidth = 13;  // of the view
constexpr int kWarmUp = 300;  // frames: all that is kept for its memory has grown by then

Draggable* Add(const char* name, SceneObject* room, float x) {
  SceneObject* added = Copy(Resources::Load<SceneObject>(name), room->transform);
  added->transform->SetLocalPosition({x, 0});
  return added->Get<Draggable>();
}

void Carry(benchmark::State& state, const char* others, bool isDrawn) {
  TestGame game({.content = "content", .scene = "Bedroom"});
  SceneObject* room = SceneObject::Create("room");  // in which they stand, or they would fall
  for (int i = 0; i < kMany; ++i) Add(others, room, kWidth * (float(i) / kMany - 0.5f));
  Draggable* carried = Add("templates/apple", room, 0);
  game.Step(3);
  carried->PointerDown({}, 0, 0);
  RenderTexture* screen = RenderTexture::Create(Screen::Width(), Screen::Height());
  Camera* camera = Camera::Main();
  if (isDrawn) camera->target = screen;
  float way = 0;
  const auto frame = [&] {
    way += 0.02f;
    carried->PointerHold({kWidth / 2 * std::sin(way), 1 + std::cos(way * 3)}, 0, 0);
    game.Step();
    if (isDrawn) Drawing::Draw(*camera);
  };
  for (int i = 0; i < kWarmUp; ++i) frame();
  const Allocations allocations;
  for (auto _ : state) frame();
  state.counters["allocations"] =
      benchmark::Counter(double(allocations.Count()), benchmark::Counter::kAvgIterations);
}

BENCHMARK_CAPTURE(Carry, teddies, "templates/teddy", false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Carry, people, "templates/people/anna", false)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Carry, teddies and drawn, "templates/teddy", true)->Unit(benchmark::kMillisecond);
BENCHMARK_CAPTURE(Carry, people and drawn, "templates/people/anna", true)->Unit(benchmark::kMillisecond);

}  // namespace
