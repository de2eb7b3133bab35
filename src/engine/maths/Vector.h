/*
 * Small float vectors passed by value, and the arithmetic on them. The binary operators make new
 * values, and the compound ones assign what these return. A Vector2 turns into a Vector3 unasked,
 * while the way back has to be asked for with XY(). The free functions at the end build on the
 * operators and on Length().
 */
#pragma once

#include "engine/maths/Maths.h"

// Points, directions and sizes. Two of them are equal when less than 1e-5 lies between them.

struct Vector3;

// The square of 1e-5, so that comparing needs no root. It does not grow with the values: near 1000
// neighbouring floats lie about 6e-5 apart, so there only identical vectors are equal.
inline constexpr float kEqualSquaredDistance = 1e-10f;
inline constexpr float kShortestDirection = 1e-5f;  // anything shorter points nowhere

struct Vector2 {
  float x = 0;
  float y = 0;

  static const Vector2 kZero, kOne, kUp, kDown, kLeft, kRight;

  constexpr float SquaredLength() const { return x * x + y * y; }
  float Length() const { return std::sqrt(SquaredLength()); }
  Vector2 Normalized() const;  // zero when too short

  // Lets a Vector2 stand where a Vector3 is wanted: Vector2 + Vector3 gives a Vector3. The body
  // has to wait until Vector3 is complete.
  constexpr operator Vector3() const;  // z = 0

  constexpr Vector2 operator-() const { return {-x, -y}; }
  constexpr Vector2& operator+=(Vector2 b) { return *this = *this + b; }
  constexpr Vector2& operator-=(Vector2 b) { return *this = *this - b; }
  constexpr Vector2& operator*=(float factor) { return *this = *this * factor; }
  constexpr Vector2& operator/=(float divisor) { return *this = *this / divisor; }

  friend constexpr Vector2 operator+(Vector2 a, Vector2 b) { return {a.x + b.x, a.y + b.y}; }
  friend constexpr Vector2 operator-(Vector2 a, Vector2 b) { return {a.x - b.x, a.y - b.y}; }
  friend constexpr Vector2 operator*(Vector2 a, Vector2 b) { return {a.x * b.x, a.y * b.y}; }  // each axis
  friend constexpr Vector2 operator*(Vector2 a, float factor) { return {a.x * factor, a.y * factor}; }
  friend constexpr Vector2 operator*(float factor, Vector2 a) { return a * factor; }
  // The divisor is not checked: 0 gives infinities or NaN.
  friend constexpr Vector2 operator/(Vector2 a, float divisor) { return {a.x / divisor, a.y / divisor}; }
  // Equality does not carry over: with x at 0, 0.8e-5 and 1.6e-5, neighbours are equal but the
  // first and the last are not. So it cannot serve for hashing or for finding groups.
  friend constexpr bool operator==(Vector2 a, Vector2 b) {
    return (a - b).SquaredLength() < kEqualSquaredDistance;
  }
};

struct Vector3 {
  float x = 0;
  float y = 0;
  float z = 0;

  static const Vector3 kZero, kOne, kUp, kDown, kLeft, kRight, kForward, kBack;

  constexpr float SquaredLength() const { return x * x + y * y + z * z; }
  float Length() const { return std::sqrt(SquaredLength()); }
  Vector3 Normalized() const;  // zero when too short

  constexpr Vector2 XY() const { return {x, y}; }

  constexpr Vector3 operator-() const { return {-x, -y, -z}; }
  constexpr Vector3& operator+=(Vector3 b) { return *this = *this + b; }
  constexpr Vector3& operator-=(Vector3 b) { return *this = *this - b; }
  constexpr Vector3& operator*=(float factor) { return *this = *this * factor; }
  constexpr Vector3& operator/=(float divisor) { return *this = *this / divisor; }

  friend constexpr Vector3 operator+(Vector3 a, Vector3 b) { return {a.x + b.x, a.y + b.y, a.z + b.z}; }
  friend constexpr Vector3 operator-(Vector3 a, Vector3 b) { return {a.x - b.x, a.y - b.y, a.z - b.z}; }
  // Axis by axis, as for a scale: {1, 2, 3} * {4, 5, 6} is {4, 10, 18}, where Dot gives 32.
  friend constexpr Vector3 operator*(Vector3 a, Vector3 b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }
  friend constexpr Vector3 operator*(Vector3 a, float factor) {
    return {a.x * factor, a.y * factor, a.z * factor};
  }
  friend constexpr Vector3 operator*(float factor, Vector3 a) { return a * factor; }
  friend constexpr Vector3 operator/(Vector3 a, float divisor) {
    return {a.x / divisor, a.y / divisor, a.z / divisor};
  }
  friend constexpr bool operator==(Vector3 a, Vector3 b) {
    return (a - b).SquaredLength() < kEqualSquaredDistance;
  }
};

// Has just the operators that Lerp needs, and equality; a factor can stand only on the right.
struct Vector4 {
  float x = 0;
  float y = 0;
  float z = 0;
  float w = 0;

  constexpr float SquaredLength() const { return x * x + y * y + z * z + w * w; }

  friend constexpr Vector4 operator+(Vector4 a, Vector4 b) {
    return {a.x + b.x, a.y + b.y, a.z + b.z, a.w + b.w};
  }
  friend constexpr Vector4 operator-(Vector4 a, Vector4 b) {
    return {a.x - b.x, a.y - b.y, a.z - b.z, a.w - b.w};
  }
  friend constexpr Vector4 operator*(Vector4 a, float factor) {
    return {a.x * factor, a.y * factor, a.z * factor, a.w * factor};
  }
  friend constexpr bool operator==(Vector4 a, Vector4 b) {
    return (a - b).SquaredLength() < kEqualSquaredDistance;
  }
};

inline constexpr Vector2 Vector2::kZero{0, 0};
inline constexpr Vector2 Vector2::kOne{1, 1};
inline constexpr Vector2 Vector2::kUp{0, 1};
inline constexpr Vector2 Vector2::kDown{0, -1};
inline constexpr Vector2 Vector2::kLeft{-1, 0};
inline constexpr Vector2 Vector2::kRight{1, 0};

inline constexpr Vector3 Vector3::kZero{0, 0, 0};
inline constexpr Vector3 Vector3::kOne{1, 1, 1};
inline constexpr Vector3 Vector3::kUp{0, 1, 0};
inline constexpr Vector3 Vector3::kDown{0, -1, 0};
inline constexpr Vector3 Vector3::kLeft{-1, 0, 0};
inline constexpr Vector3 Vector3::kRight{1, 0, 0};
inline constexpr Vector3 Vector3::kForward{0, 0, 1};  // away from the viewer
inline constexpr Vector3 Vector3::kBack{0, 0, -1};

constexpr Vector2::operator Vector3() const { return {x, y, 0}; }

inline Vector2 Vector2::Normalized() const {
  const float length = Length();
  // {3, 4} has length 5 and becomes {0.6, 0.8}. A NaN length fails the comparison too and gives
  // zero.
  return length > kShortestDirection ? *this / length : Vector2{};
}
inline Vector3 Vector3::Normalized() const {
  const float length = Length();
  return length > kShortestDirection ? *this / length : Vector3{};
}

constexpr float Dot(Vector2 a, Vector2 b) { return a.x * b.x + a.y * b.y; }
constexpr float Dot(Vector3 a, Vector3 b) { return a.x * b.x + a.y * b.y + a.z * b.z; }

// Positive when b lies counter-clockwise of a.
constexpr float Cross(Vector2 a, Vector2 b) { return a.x * b.y - a.y * b.x; }
// At right angles to both, and zero when they are parallel. The order decides the side: kRight
// with kUp gives kForward, kUp with kRight gives kBack.
constexpr Vector3 Cross(Vector3 a, Vector3 b) {
  return {a.y * b.z - a.z * b.y, a.z * b.x - a.x * b.z, a.x * b.y - a.y * b.x};
}

inline float Distance(Vector2 a, Vector2 b) { return (a - b).Length(); }
inline float Distance(Vector3 a, Vector3 b) { return (a - b).Length(); }

// Counter-clockwise from a to b, -180 to 180. 0 when one of them is zero.
inline float SignedAngle(Vector2 a, Vector2 b) {
  // Both values carry the same factor, the product of the two lengths, so the vectors need not be
  // normalized. From {1, 0} to {0, 1} the cross is 1 and the dot 0, which makes 90; the other way
  // round it is -90.
  return std::atan2(Cross(a, b), Dot(a, b)) * kDegreesPerRadian;
}

// From {0, 0} to {10, 20} with t = 0.25 this gives {2.5, 5}.
constexpr Vector2 Lerp(Vector2 from, Vector2 to, float t) { return from + (to - from) * Clamp01(t); }
constexpr Vector3 Lerp(Vector3 from, Vector3 to, float t) { return from + (to - from) * Clamp01(t); }
constexpr Vector4 Lerp(Vector4 from, Vector4 to, float t) { return from + (to - from) * Clamp01(t); }

// Lands on the target exactly. A negative step moves away from it.
inline Vector3 MoveTowards(Vector3 from, Vector3 target, float step) {
  const float distance = Distance(from, target);
  // With 10 to go, a step of 3 covers 0.3 of the way, and a step of 12 gives the target itself
  // instead of overshooting. The test for 0 matters for negative steps, which would otherwise
  // divide by it.
  return distance == 0 || distance <= step ? target : from + (target - from) * (step / distance);
}
inline Vector2 MoveTowards(Vector2 from, Vector2 target, float step) {
  return MoveTowards(Vector3(from), Vector3(target), step).XY();
}
