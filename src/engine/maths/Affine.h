#pragma once

#include "engine/maths/Quaternion.h"

// Places things in the picture plane: moves, turns, scales and mirrors points.
// `a * b` applies b first, then a, so parent * child leads from the child into the space of the parent.
struct Affine2 {
  Vector2 x{1, 0};  // where the own x axis points, and its scale
  Vector2 y{0, 1};
  Vector2 origin;

  static constexpr Affine2 From(Vector2 position, Quaternion rotation, Vector2 scale) {
    return {(rotation * Vector3{scale.x, 0, 0}).XY(), (rotation * Vector3{0, scale.y, 0}).XY(), position};
  }

  constexpr Vector2 Direction(Vector2 v) const { return x * v.x + y * v.y; }
  constexpr Vector2 Point(Vector2 p) const { return Direction(p) + origin; }

  // Leads back. What is squeezed flat stays harmless: an axis of scale 0 converts to 0.
  constexpr Affine2 Inverse() const;

  friend constexpr Affine2 operator*(const Affine2& a, const Affine2& b) {
    return {a.Direction(b.x), a.Direction(b.y), a.Point(b.origin)};
  }
};

constexpr Affine2 Affine2::Inverse() const {
  constexpr float kSmallest = 1e-20f;  // squared scale that counts as 0
  constexpr float kFlat = 1e-6f;       // one axis a million times shorter than the other counts as 0, too
  const float size = x.SquaredLength() + y.SquaredLength();
  const float area = Cross(x, y);
  Affine2 back{{0, 0}, {0, 0}, {0, 0}};
  if (size < kSmallest) return back;
  if (area > size * kFlat || area < -size * kFlat) {
    back.x = Vector2{y.y, -x.y} / area;
    back.y = Vector2{-y.x, x.x} / area;
  } else {  // only one direction is left: the nearest point along it
    back.x = Vector2{x.x, y.x} / size;
    back.y = Vector2{x.y, y.y} / size;
  }
  back.origin = -back.Direction(origin);
  return back;
}
