#pragma once

#include <cstdint>
#include <memory>
#include <optional>
#include <span>
#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/reflection/Markers.h"
#include "engine/time/Ahead.h"

class SoundBuffer;

// A sound: from content, or made while playing. Whoever makes one destroys it.
class AudioClip : public Asset {
 public:
  // Set when it is made.
  RUNTIME std::string file;  // in content; empty when made while playing
  RUNTIME int samples = 0;   // per channel
  RUNTIME int channels = 1;
  RUNTIME int frequency = 44100;   // samples per second
  RUNTIME bool isReadable = true;  // unless its file is broken

  // From content: OGG, FLAC or WAV. One that is missing or broken is logged and stays silent. Further
  // recordings of pop.ogg lie beside it as pop_2.ogg, pop_3.ogg and so on.
  static AudioClip* Load(const std::string& file);
  // The values of such a file, for threads that touch no clip.
  static std::vector<std::int16_t> ReadFile(const std::string& file);
  // Silent at first.
  static AudioClip* Create(int samples, int channels, int frequency);

  float Length() const { return float(samples) / float(frequency); }  // seconds

  // From -1 to 1, the channels in turn, from a sample on. What lies beyond the end is silence.
  void Read(std::span<float> values, int fromSample = 0);
  void Write(std::span<const float> values, int fromSample = 0);  // left out beyond the end

  // For the speakers, each time it begins: its recordings take turns, or what is heard all the time sounds
  // like a machine.
  const std::shared_ptr<SoundBuffer>& NextBuffer();

 private:
  std::size_t CountValues() const { return std::size_t(samples) * std::size_t(channels); }
  std::vector<std::int16_t>& Values();
  void ReadSoon();
  const std::shared_ptr<SoundBuffer>& Buffer();

  std::vector<std::int16_t> _values;  // empty while only the speakers need them
  std::shared_ptr<SoundBuffer> _buffer;
  std::optional<Ahead<std::shared_ptr<SoundBuffer>>> _reading;
  std::vector<Ahead<std::shared_ptr<SoundBuffer>>> _others;  // recordings
  std::size_t _turn = 0;
};
