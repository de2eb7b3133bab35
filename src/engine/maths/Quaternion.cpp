/*
 * Builds rotations from an axis or from angles, reads the angles back and blends two rotations.
 * Euler composes three AngleAxis turns, and EulerAngles undoes that order. Results of blending are
 * brought back to length 1, which the rotation formula in the header relies on.
 */
#include "engine/maths/Quaternion.h"

namespace {

// Angles are worked out in double, so that 90 degrees read back as 90.
constexpr double kDegrees = 180 / 3.14159265358979323846;

float To360(double radians) {
  const double degrees = radians * kDegrees;
  const float angle = float(degrees < 0 ? degrees + 360 : degrees);
  // A tiny negative angle plus 360 can round to exactly 360 as a float; that becomes 0, to stay
  // below 360.
  return angle < 360 ? angle : 0;
}

Quaternion Scaled(Quaternion q, float factor) {
  return {q.x * factor, q.y * factor, q.z * factor, q.w * factor};
}

Quaternion Blend(Quaternion from, float fromPart, Quaternion to, float toPart) {
  const Quaternion a = Scaled(from, fromPart);
  const Quaternion b = Scaled(to, toPart);
  return Quaternion{a.x + b.x, a.y + b.y, a.z + b.z, a.w + b.w}.Normalized();
}

// q and -q are the same rotation; the one nearer to `from` is the shorter way.
Quaternion Nearer(Quaternion from, Quaternion to) { return Dot(from, to) < 0 ? Scaled(to, -1) : to; }

}  // namespace

Quaternion Quaternion::AngleAxis(float degrees, Vector3 axis) {
  const Vector3 direction = axis.Normalized();
  if (direction == Vector3::kZero) return kIdentity;
  // Half the angle, because a rotation is applied from both sides of the vector: 90 degrees about
  // z is (0, 0, 0.707, 0.707).
  const double half = degrees / kDegrees / 2;
  const Vector3 v = direction * float(std::sin(half));
  return {v.x, v.y, v.z, float(std::cos(half))};
}

Quaternion Quaternion::Euler(Vector3 degrees) {
  const Quaternion aboutZ = AngleAxis(degrees.z, Vector3::kForward);
  // The other two turns would be the identity, so the product is the same without them.
  if (degrees.x == 0 && degrees.y == 0) return aboutZ;  // nearly always
  return AngleAxis(degrees.y, Vector3::kUp) * AngleAxis(degrees.x, Vector3::kRight) * aboutZ;
}

Vector3 Quaternion::EulerAngles() const {
  const double i = x, j = y, k = z, r = w;
  // Dividing by this makes the sine right for quaternions that are not exactly of length 1, too.
  const double squaredLength = i * i + j * j + k * k + r * r;
  if (squaredLength == 0) return {};

  constexpr double kUpright = 0.9999999;  // about x by 90 degrees, y and z turn about the same axis
  const double sinX = 2 * (r * i - j * k) / squaredLength;
  // Here both arguments of the usual atan2 calls come close to 0 and the angles would be noise.
  // Only y and z together matter, so y takes the whole turn and z is 0.
  if (std::abs(sinX) > kUpright) {
    const double turn = std::atan2(2 * (r * j - i * k), r * r + i * i - j * j - k * k);
    return {To360(std::copysign(90 / kDegrees, sinX)), To360(turn), 0};
  }
  return {To360(std::asin(sinX)), To360(std::atan2(2 * (i * k + r * j), r * r - i * i - j * j + k * k)),
          To360(std::atan2(2 * (i * j + r * k), r * r - i * i + j * j - k * k))};
}

Quaternion Quaternion::Normalized() const {
  const float length = std::sqrt(Dot(*this, *this));
  return length > 0 ? Scaled(*this, 1 / length) : kIdentity;
}

Quaternion Lerp(Quaternion from, Quaternion to, float t) {
  t = Clamp01(t);
  // Mixes the components in a straight line, which is shorter than 1 in between; Blend normalizes
  // it.
  return Blend(from, 1 - t, Nearer(from, to), t);
}
