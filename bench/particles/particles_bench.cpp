/*
 * Times particle systems in two halves: moving them on and turning them into triangles. Both
 * benches start from Fill, which plays 100 frames before the timing starts. Move then plays whole
 * frames, while Draw plays none and fills one list again and again from systems that stand still.
 */
#include <benchmark/benchmark.h>

#include "engine/drawing/DrawList.h"
#include "engine/objects/World.h"
#include "engine/particles/ParticleSystem.h"
#include "engine/time/FrameLoop.h"

namespace {

constexpr int kSystems = 50;
constexpr float kParticles = 2'000;  // in each

std::vector<ParticleSystem*> Fill() {
  Texture2D* dot = Texture2D::Create(8, 8);
  std::vector<ParticleSystem*> systems;
  for (int i = 0; i < kSystems; ++i) {
    auto* system = SceneObject::Create("steam")->Add<ParticleSystem>();
    system->sprite = Sprite::Create(dot);
    system->shape.type = ParticleShape::Type::Circle;
    system->lifetime = 2;
    // 1,000 a second that live for 2 seconds make about 2,000 at once.
    system->rate = kParticles / 2;
    systems.push_back(system);
  }
  for (int i = 0; i < 100; ++i) FrameLoop::Step();
  return systems;
}

void Move(benchmark::State& state) {
  const auto systems = Fill();
  for (auto _ : state) FrameLoop::Step();
  // Counts one system and multiplies, as all are set up alike.
  state.counters["particles"] = systems.front()->ParticleCount() * kSystems;
  EndGame();
}

void Draw(benchmark::State& state) {
  const auto systems = Fill();
  DrawList list;
  list.visible = {-1000, -1000, 2000, 2000};
  for (auto _ : state) {
    list.Clear();
    for (const ParticleSystem* system : systems) system->Draw(list);
  }
  state.counters["corners"] = double(list.Corners().size());
  EndGame();
}

BENCHMARK(Move)->Name("a frame of 50 systems with 2,000 particles each")->Unit(benchmark::kMillisecond);
BENCHMARK(Draw)->Name("their triangles")->Unit(benchmark::kMillisecond);

}  // namespace
