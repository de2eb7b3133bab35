#pragma once

#include "engine/tween/Ease.h"

// How long an effect takes, there and back.
struct ActionBasicProperty {
  // Files store the numbers.
  enum class EaseType {
    EaseInOut = 0,
    EaseIn = 10,
    EaseOut = 20,
    BackInOut = 30,
    BackIn = 31,
    BackOut = 32,
    ElasticInOut = 40,
    ElasticIn = 41,
    ElasticOut = 42,
    BounceInOut = 50,
    BounceIn = 51,
    BounceOut = 52,
    Linear = 100,
  };

  float duration = 0;  // seconds
  float inDelay = 0;
  EaseType inEase = EaseType::EaseInOut;
  float outDelay = 0;
  EaseType outEase = EaseType::EaseInOut;

  ActionBasicProperty() = default;
  // Below 0, the way back waits as long as the way there.
  ActionBasicProperty(float seconds, float delay, float delayBack = -1)
      : duration(seconds), inDelay(delay), outDelay(delayBack < 0 ? delay : delayBack) {}

  float TotalDuration() const { return duration + inDelay + outDelay; }
  static Ease GetEase(EaseType type);

  // Leave out what has passed already.
  void CutExecuteDuration(float seconds);
  void CutRevertDuration(float seconds);
};
