#pragma once

#include "engine/maths/Vector.h"

// Numbers that content or code got wrong never reach the physics library: it ends the process over some, and
// comes to no end with others.

inline constexpr float kFarthestSolved = 1e4f;  // beyond, floats are too coarse for it

inline float Sane(float value, float most = kFarthestSolved) {
  return value > -most && value < most ? value : 0;  // also for what is no number
}
inline Vector2 Sane(Vector2 value) { return {Sane(value.x), Sane(value.y)}; }
inline bool IsSane(Vector2 value) {
  return std::abs(value.x) < kFarthestSolved && std::abs(value.y) < kFarthestSolved;
}
