#include <fmt/format.h>
#include <gmock/gmock.h>

#include <algorithm>
#include <cmath>
#include <numbers>

#include "engine/audio/AudioSource.h"
#include "engine/audio/HeardSounds.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/games/RandomGame.h"

namespace {

constexpr double kMinute = 60;
constexpr std::size_t kSecond = Speakers::kRecordFrequency;
constexpr std::size_t kFrame = kSecond / 30;  // what is cut off ends where a frame begins

constexpr float kLoudest = 0.89f;  // a decibel below the most that speakers can play
constexpr float kMostAbove = 15;   // decibels above what is usual
constexpr float kUnheard = -60;    // decibels
constexpr float kSmallestStep = 0.01f;
constexpr float kSmooth = 9;  // times the bends around it

// A child that stays in the town.
class Fidgeting : public Ideas {
 public:
  using Ideas::Ideas;
  Gesture Next(const std::vector<int>& fingersDown) override {
    for (;;) {
      const Gesture next = Ideas::Next(fingersDown);
      if (next.kind != Gesture::Kind::Quit && next.kind != Gesture::Kind::Kill) return next;
    }
  }
};

// What the speakers play in a busy minute.
class Minute {
 public:
  explicit Minute(const std::string& room) {
    const TestFolder folder;
    RandomGame child(folder / "data", room);
    Fidgeting ideas(1);
    child.game.Record();
    onSoundBegins = [this](const AudioSource& source) {
      const float seconds = source.loop ? float(kMinute) : source.clip->Length() + 1;  // a fade, an echo
      _begun.push_back({Samples(), std::size_t(seconds * kSecond), source.clip->name});
    };
    const double end = child.game.clock.Seconds() + kMinute;
    while (child.game.clock.Seconds() < end) {
      child.Play(ideas, 1);
      const std::vector<float> heard = child.game.TakeSound();
      _sound.insert(_sound.end(), heard.begin(), heard.end());
    }
    onSoundBegins = nullptr;
  }

  std::vector<std::string> WhatClips() const {
    std::vector<std::string> found;
    for (std::size_t i = 0; i < _sound.size(); ++i) {
      if (std::abs(_sound[i]) > kLoudest) found.push_back(At(i / 2));
    }
    return found;
  }

  // As a tablet plays it, whose speaker has nothing below 300 Hz.
  std::vector<std::string> WhatJumpsOut() const {
    constexpr std::size_t kMoment = kSecond * 2 / 5;  // as long as ears take to tell how loud it is
    constexpr float kBass = 2 * std::numbers::pi_v<float> * 300 / float(kSecond);
    std::vector<float> levels;
    float low = 0, lower = 0, power = 0;
    for (std::size_t i = 0; i < Samples(); ++i) {
      low += (Value(i) - low) * kBass;
      lower += (Value(i) - low - lower) * kBass;
      const float high = Value(i) - low - lower;
      power += high * high;
      if ((i + 1) % kMoment > 0) continue;
      levels.push_back(10 * std::log10(std::exchange(power, 0.0f) / kMoment + 1e-9f));
    }
    std::vector<float> heard;
    std::ranges::copy_if(levels, std::back_inserter(heard), [](float level) { return level > kUnheard; });
    std::ranges::sort(heard);
    const float usual = heard.at(heard.size() * 3 / 4);  // while somebody plays
    std::vector<std::string> found;
    for (std::size_t i = 0; i < levels.size(); ++i) {
      const float above = levels[i] - usual;
      if (above > kMostAbove) found.push_back(At(i * kMoment) + fmt::format(" {:.0f} dB", above));
    }
    return found;
  }

  // A wave that is cut off leaves a step in a smooth line.
  std::vector<std::string> Steps() const {
    constexpr std::size_t kAround = 40;
    std::vector<std::string> found;
    for (std::size_t at = kFrame; at + kAround < Samples(); at += kFrame) {
      const auto bend = [&](std::size_t i) { return std::abs(Value(i + 1) + Value(i - 1) - 2 * Value(i)); };
      float around = 0;
      for (std::size_t i = 4; i < kAround; ++i) around += (bend(at - i) + bend(at + i)) / (2 * kAround);
      const float step = std::max(bend(at - 1), bend(at));
      if (step > kSmallestStep && step > around * kSmooth)
        found.push_back(At(at) + fmt::format(" {:.0f} dB", 20 * std::log10(step)));
    }
    return found;
  }

 private:
  struct Begun {
    std::size_t at, length;
    std::string name;
  };

  std::size_t Samples() const { return _sound.size() / 2; }
  float Value(std::size_t sample) const { return (_sound[2 * sample] + _sound[2 * sample + 1]) / 2; }

  // With what is heard there.
  std::string At(std::size_t sample) const {
    std::string text = fmt::format("{:.2f} s:", double(sample) / kSecond);
    for (const auto& [at, length, name] : _begun) {
      if (at <= sample + kSecond && sample < at + length) text += " " + name;
    }
    return text;
  }

  std::vector<float> _sound;  // left and right in turn
  std::vector<Begun> _begun;
};

class Sounds : public testing::TestWithParam<const char*> {};

TEST_P(Sounds, NeitherClipNorJumpOutNorCrack) {
  const Minute minute(GetParam());
  EXPECT_THAT(minute.WhatClips(), testing::IsEmpty());
  EXPECT_THAT(minute.WhatJumpsOut(), testing::IsEmpty());
  EXPECT_THAT(minute.Steps(), testing::IsEmpty());
}

INSTANTIATE_TEST_SUITE_P(Rooms, Sounds, testing::Values("Kitchen", "Lake", "Garage", "Playground"),
                         [](const auto& room) { return room.param; });

}  // namespace
