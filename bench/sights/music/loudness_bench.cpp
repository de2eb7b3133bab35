// How long a player takes to measure a tune of three minutes. To be read as a ratio within one run.

#include <benchmark/benchmark.h>

#include "engine/audio/AudioClip.h"
#include "sights/music/LoudnessAudioControlBase.h"
#include "tests/TestGame.h"

namespace {

constexpr int kFrequency = 44100;
constexpr int kSamples = 180 * kFrequency;

struct Tune {
  Tune() {
    clip = AudioClip::Create(kSamples, 1, kFrequency);
    for (std::size_t i = 0; i < values.size(); ++i) values[i] = float(i % 200) / 200;
    clip->Write(values);
  }
  ~Tune() { Destroy(clip); }

  TestGame game;
  std::vector<float> values = std::vector<float>(kSamples);
  AudioClip* clip;
};

void Read(benchmark::State& state) {
  Tune tune;
  for (auto _ : state) {
    tune.clip->Read(tune.values);
    benchmark::ClobberMemory();
  }
}

void Set(benchmark::State& state) {
  Tune tune;
  auto* player = SceneObject::Create("player")->Add<LoudnessAudioControlBase>();
  player->loudnessIntervals.resize(5);
  for (auto _ : state) player->SetAudioClip(tune.clip);
}

BENCHMARK(Read)->Name("a tune of three minutes is read")->Unit(benchmark::kMillisecond);
BENCHMARK(Set)->Name("a player gets it, and measures it")->Unit(benchmark::kMillisecond);

}  // namespace
