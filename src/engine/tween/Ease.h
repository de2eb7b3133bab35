#pragma once

// How a change runs between its start and its end. Files store the numbers.
enum class Ease {
  Default = 0,  // OutQuad
  Linear = 1,
  InSine = 2,
  OutSine = 3,
  InOutSine = 4,
  InQuad = 5,
  OutQuad = 6,
  InOutQuad = 7,
  InCubic = 8,
  OutCubic = 9,
  InOutCubic = 10,
  InQuart = 11,
  OutQuart = 12,
  InOutQuart = 13,
  InQuint = 14,
  OutQuint = 15,
  InOutQuint = 16,
  InExpo = 17,
  OutExpo = 18,
  InOutExpo = 19,
  InCirc = 20,
  OutCirc = 21,
  InOutCirc = 22,
  InElastic = 23,
  OutElastic = 24,
  InOutElastic = 25,
  InBack = 26,
  OutBack = 27,
  InOutBack = 28,
  InBounce = 29,
  OutBounce = 30,
  InOutBounce = 31,
  Flash = 32,  // the flashes run like quad
  InFlash = 33,
  OutFlash = 34,
  InOutFlash = 35,
};

// Back eases go a tenth too far with it.
inline constexpr float kOvershoot = 1.70158f;

// How far the change has come at t, both from 0 to 1. Elastic and back eases leave that range, the further
// the greater the overshoot.
float Evaluate(Ease ease, float t, float overshoot = kOvershoot);
