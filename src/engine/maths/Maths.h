#pragma once

#include <algorithm>
#include <cmath>
#include <limits>
#include <type_traits>

// Numbers. Angles are in degrees, counter-clockwise.

inline constexpr float kPi = 3.14159265358979f;
inline constexpr float kDegreesPerRadian = 180 / kPi;
inline constexpr float kRadiansPerDegree = kPi / 180;
inline constexpr float kInfinity = std::numeric_limits<float>::infinity();

template <class T>
constexpr T Clamp(T value, std::type_identity_t<T> low, std::type_identity_t<T> high) {
  return value < low ? low : value > high ? high : value;
}
constexpr float Clamp01(float value) { return Clamp(value, 0, 1); }

// Blends of all kinds limit t to 0..1. Where overshooting is wanted: from + (to - from) * t.
constexpr float Lerp(float from, float to, float t) { return from + (to - from) * Clamp01(t); }
// How far `value` is on the way, 0..1. 0 when both ends are equal.
constexpr float InverseLerp(float from, float to, float value) {
  return from == to ? 0 : Clamp01((value - from) / (to - from));
}
// Starts and ends slowly.
constexpr float SmoothStep(float from, float to, float t) {
  t = Clamp01(t);
  return Lerp(from, to, t * t * (3 - 2 * t));
}
// Lands on the target exactly. A negative step moves away from it.
inline float MoveTowards(float from, float target, float step) {
  return std::abs(target - from) <= step ? target : from + (target > from ? step : -step);
}

// Equal but for the noise of calculating with floats.
inline bool Approximately(float a, float b) {
  constexpr float kSmallest = 8 * std::numeric_limits<float>::denorm_min();
  return std::abs(a - b) < std::max(1e-6f * std::max(std::abs(a), std::abs(b)), kSmallest);
}

// Halves go to the even neighbour: 0.5 is 0, 1.5 is 2.
inline float Round(float value) { return std::nearbyint(value); }
inline int RoundToInt(float value) { return int(std::lrint(value)); }
inline int FloorToInt(float value) { return int(std::floor(value)); }
inline int CeilToInt(float value) { return int(std::ceil(value)); }

// Runs from 0 up to `length` and starts again, also below 0.
inline float Repeat(float value, float length) {
  return length > 0 ? Clamp(value - std::floor(value / length) * length, 0, length) : 0;
}
// Runs from 0 up to `length` and back again.
inline float BackAndForth(float value, float length) {
  return length - std::abs(Repeat(value, length * 2) - length);
}

// The shorter way round, -180 to 180.
inline float DeltaAngle(float from, float to) {
  const float delta = Repeat(to - from, 360);
  return delta > 180 ? delta - 360 : delta;
}
inline float LerpAngle(float from, float to, float t) { return from + DeltaAngle(from, to) * Clamp01(t); }
