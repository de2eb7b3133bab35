#pragma once

#include <cmath>
#include <span>

#include "engine/audio/AudioClip.h"

// How loud a clip is from a sample on: the mean of as many absolute values as the buffer holds. Whoever
// measures again and again keeps the buffer.
inline float LoudnessOf(AudioClip* clip, int fromSample, std::span<float> buffer) {
  if (!clip || buffer.empty()) return 0;
  clip->Read(buffer, fromSample);
  float sum = 0;
  for (const float value : buffer) sum += std::abs(value);
  return sum / float(buffer.size());
}
