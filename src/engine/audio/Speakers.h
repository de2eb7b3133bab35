#pragma once

#include <chrono>
#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <vector>

#include "engine/time/Ahead.h"

class AudioClip;

// The samples of a clip where the speakers can play them.
class SoundBuffer {
 public:
  SoundBuffer(std::span<const std::int16_t> values, int channels, int frequency);
  SoundBuffer(const SoundBuffer&) = delete;
  ~SoundBuffer();

 private:
  friend class Speakers;
  unsigned _id = 0;
};

struct SoundSettings {
  float volume = 1;
  float pitch = 1;
  float pan = 0;  // -1 is left, 1 is right
  bool loop = false;
};

// The loudspeakers of the machine. A game without them is silent and otherwise the same: where a sound is,
// its source counts on the game clock.
class Speakers {
 public:
  static constexpr int kVoices = 32;  // sounds at a time
  static constexpr int kNoVoice = -1;

  static Speakers& Get();
  ~Speakers();

  // Takes its time, so a worker does it. Whoever asks for them earlier waits.
  void Open();
  static constexpr int kRecordFrequency = 44100;  // samples per second
  // For tests: nothing is heard, but Record answers what would be, left and right in turn.
  void OpenInMemory();
  std::vector<float> Record(float seconds);
  bool AreOpen();  // logs when there is no sound device

  // Answers the voice that plays it, or kNoVoice when all are busy.
  int Begin(AudioClip& clip, float atSecond, const SoundSettings& settings);
  void Change(int voice, const SoundSettings& settings);
  // Whoever has ended a sound has no voice any more.
  void End(int voice);          // fades away within a moment
  void EndByItself(int voice);  // with the last sample

 private:
  struct Voice {
    unsigned id;
    std::shared_ptr<SoundBuffer> buffer;  // of the last sound that it began
  };

  void MakeVoices();
  void ReplaceLostDevice();

  std::optional<Ahead<bool>> _opening;  // answers whether there is a sound device
  bool _areOpen = false;
  std::chrono::steady_clock::time_point _nextLook;  // whether the device is still there
  std::vector<Voice> _voices;
  std::vector<int> _free;  // those that were ended first come first; the last ones may still be heard
};
