// Each pair is to be read as a ratio within one run.

#include <benchmark/benchmark.h>

#include "tests/town/weather/House.h"
#include "town/light/FlatLightEngine.h"

namespace {

constexpr int kSprites = 1'000;
constexpr int kLamps = 20;

// Rows of 50, with 0.4 between neighbours both ways. The row is a whole division: 73 is column 23
// of row 1, at (9.2, 0.4).
Vector2 NthPlace(int i) { return {float(i % 50) * 0.4f, float(i / 50) * 0.4f}; }

struct Sprite {
  Vector2 place;
  Color original, shown;
};

void PlainLoop(benchmark::State& state) {
  std::vector<Sprite> sprites;
  for (int i = 0; i < kSprites; ++i) sprites.push_back({NthPlace(i), Color::kWhite, {}});
  const AnimationCurve falloff = AnimationCurve::Linear(0, 1, 1, 0);
  float time = 0;
  for (auto _ : state) {
    time += 0.03f;
    for (Sprite& sprite : sprites) {
      Color light{0.5f, 0.5f, 0.5f};
      for (int lamp = 0; lamp < kLamps; ++lamp) {
        // Steps of 50 put each lamp at the start of its own row, so 20 lamps serve the 20 rows of
        // 1,000 sprites.
        const float distance = Distance(sprite.place, NthPlace(lamp * 50) + Vector2{time, 0});
        // The limit keeps the curve's argument within 0 to 1. At a distance of 1.5 it is 0.5,
        // which adds half the red.
        if (distance <= 3) light = light + Color::kRed * falloff.Evaluate(distance / 3);
      }
      const Color lit = light * sprite.original;
      // A tenth of the way back to the original: 0.5 lit and 1 original give 0.55.
      sprite.shown = lit + (sprite.original - lit) * 0.1f;
    }
    benchmark::ClobberMemory();
    if (time > 10) time = 0;
  }
}

struct Street : House {
  Street() {
    BecomeNight();
    for (int i = 0; i < kSprites; ++i) AddSprite(NthPlace(i))->Get<FlatLightReceiver>()->selfLight = 0.1f;
    for (int i = 0; i < kLamps; ++i) {
      SceneObject* lamp = SceneObject::Create("lamp");
      lamp->Add<FlatLightSource>()->color = Color::kRed;
      lamps.push_back(lamp->transform);
    }
    Step(2);
  }
  std::vector<Transform*> lamps;
  // Initialised before the constructor's body runs, so the engine must come from House.
  FlatLightEngine* engine = Scenes::Get<FlatLightEngine>();
};

void MovingLamps(benchmark::State& state) {
  Street street;
  float time = 0;
  for (auto _ : state) {
    time += 0.03f;
    for (int i = 0; i < kLamps; ++i) street.lamps[i]->SetPosition(NthPlace(i * 50) + Vector2{time, 0});
    // Called directly, which leaves the rest of a frame out of the time.
    street.engine->AfterUpdate();
    if (time > 10) time = 0;
  }
}

void NothingMoves(benchmark::State& state) {
  Street street;
  for (auto _ : state) street.engine->AfterUpdate();
}

BENCHMARK(PlainLoop)->Name("1,000 sprites and 20 lamps in a plain loop")->Unit(benchmark::kMicrosecond);
BENCHMARK(MovingLamps)->Name("1,000 lit sprites and 20 lamps that move")->Unit(benchmark::kMicrosecond);
BENCHMARK(NothingMoves)->Name("the same while nothing moves")->Unit(benchmark::kMicrosecond);

}  // namespace
