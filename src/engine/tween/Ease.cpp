#include "engine/tween/Ease.h"

#include <algorithm>
#include <cmath>

#include "engine/maths/Maths.h"

namespace {

constexpr int kFamilySize = 3;  // in, out, in-out

// Four hops, each four times as high as the one before; the top of the last is the end.
float Bounce(float t) {
  constexpr float kLast = 1 / 2.75f;  // half the length of the last hop
  float start = 0, half = kLast / 8;
  while (t > start + half * 2) {
    start += half * 2;
    half *= 2;
  }
  const float fromTop = t - start - half;
  return (half * half - fromTop * fromTop) / (kLast * kLast);
}

// Swings around the start ever wider. An overshoot beyond the usual makes the swings wider still.
float Elastic(float t, float overshoot) {
  constexpr float kPeriod = 0.3f;
  const float width = std::max(1.0f, overshoot / kOvershoot);
  const float shift = kPeriod / (2 * kPi) * std::asin(1 / width);
  return -width * std::exp2(10 * (t - 1)) * std::sin((t - 1 - shift) * 2 * kPi / kPeriod);
}

// The "in" form of a family; the other two are made of it.
float In(Ease family, float t, float overshoot) {
  switch (family) {
    case Ease::InSine:
      return 1 - std::cos(t * kPi / 2);
    case Ease::InCubic:
      return t * t * t;
    case Ease::InQuart:
      return t * t * t * t;
    case Ease::InQuint:
      return t * t * t * t * t;
    case Ease::InExpo:
      return std::exp2(10 * (t - 1));
    case Ease::InCirc:
      return 1 - std::sqrt(1 - t * t);
    case Ease::InElastic:
      return Elastic(t, overshoot);
    case Ease::InBack:
      return t * t * ((overshoot + 1) * t - overshoot);
    case Ease::InBounce:
      return Bounce(t);
    default:
      return t * t;
  }
}

}  // namespace

float Evaluate(Ease ease, float t, float overshoot) {
  if (t <= 0) return 0;
  if (t >= 1) return 1;
  if (ease == Ease::Linear) return t;
  if (ease == Ease::Flash) ease = Ease::InOutQuad;
  if (ease < Ease::Linear || ease > Ease::InOutFlash) ease = Ease::OutQuad;

  const int number = int(ease) - int(ease >= Ease::InFlash ? Ease::InFlash : Ease::InSine);
  const Ease family =
      ease >= Ease::InFlash ? Ease::InQuad : static_cast<Ease>(int(ease) - number % kFamilySize);
  switch (number % kFamilySize) {
    case 0:
      return In(family, t, overshoot);
    case 1:
      return 1 - In(family, 1 - t, overshoot);
    default:
      return t < 0.5f ? In(family, t * 2, overshoot) / 2 : 1 - In(family, 2 - t * 2, overshoot) / 2;
  }
}
