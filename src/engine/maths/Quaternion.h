#pragma once

#include "engine/maths/Vector.h"

// A rotation in space, of length 1. `a * b` turns by b first, then by a.
struct Quaternion {
  float x = 0;
  float y = 0;
  float z = 0;
  float w = 1;

  static const Quaternion kIdentity;

  // Degrees about z, then x, then y.
  static Quaternion Euler(Vector3 degrees);
  static Quaternion Euler(float x, float y, float z) { return Euler(Vector3{x, y, z}); }
  // Each in [0, 360).
  Vector3 EulerAngles() const;

  static Quaternion AngleAxis(float degrees, Vector3 axis);

  constexpr Quaternion Inverse() const { return {-x, -y, -z, w}; }
  Quaternion Normalized() const;  // no rotation when zero

  friend constexpr Quaternion operator*(Quaternion a, Quaternion b) {
    return {a.w * b.x + a.x * b.w + a.y * b.z - a.z * b.y, a.w * b.y + a.y * b.w + a.z * b.x - a.x * b.z,
            a.w * b.z + a.z * b.w + a.x * b.y - a.y * b.x, a.w * b.w - a.x * b.x - a.y * b.y - a.z * b.z};
  }
  friend constexpr Vector3 operator*(Quaternion rotation, Vector3 v) {
    const Vector3 axis{rotation.x, rotation.y, rotation.z};
    const Vector3 turned = 2 * Cross(axis, v);
    return v + rotation.w * turned + Cross(axis, turned);
  }
  friend constexpr bool operator==(Quaternion a, Quaternion b) {
    return Vector4{a.x, a.y, a.z, a.w} == Vector4{b.x, b.y, b.z, b.w};
  }
};

inline constexpr Quaternion Quaternion::kIdentity{0, 0, 0, 1};

constexpr float Dot(Quaternion a, Quaternion b) { return a.x * b.x + a.y * b.y + a.z * b.z + a.w * b.w; }

// The shorter way round, a little faster in the middle.
Quaternion Lerp(Quaternion from, Quaternion to, float t);
