#pragma once

#include "engine/maths/Color.h"

// Rounded to so many decimals. Halves go to the even neighbour.
inline float Simplify(float f, int decimals) {
  const float power = std::pow(10.0f, float(decimals));
  return Round(f * power) / power;
}
inline Vector2 Simplify(Vector2 v, int decimals) {
  return {Simplify(v.x, decimals), Simplify(v.y, decimals)};
}
inline Vector3 Simplify(const Vector3& v, int decimals) {
  return {Simplify(v.x, decimals), Simplify(v.y, decimals), Simplify(v.z, decimals)};
}

// Every channel from 0 to 1.
inline Color ClampColor(const Color& c) { return {Clamp01(c.r), Clamp01(c.g), Clamp01(c.b), Clamp01(c.a)}; }

// Whether two colours look the same: equal to two decimals.
inline bool Compare(const Color& a, const Color& b) {
  const auto isEqual = [](float x, float y) { return Simplify(x, 2) == Simplify(y, 2); };
  return isEqual(a.r, b.r) && isEqual(a.g, b.g) && isEqual(a.b, b.b) && isEqual(a.a, b.a);
}
