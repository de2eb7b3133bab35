#pragma once

#include <cstddef>
#include <cstdint>
#include <vector>

// What a curve does before its first and after its last key.
// All but Loop and PingPong hold the value of the last key.
enum class WrapMode { Default = 0, Once = 1, Loop = 2, PingPong = 4, Clamp = 8 };

// Which tangents of a key pull with a weight of their own instead of a third of the way.
enum class WeightedMode : std::uint8_t { None = 0, In = 1, Out = 2, Both = 3 };

struct Keyframe {
  float time = 0;
  float value = 0;
  float inTangent = 0;  // slope in value per time; infinite holds the value until the next key
  float outTangent = 0;
  float inWeight = 0;  // 0..1 of the way to the neighbour
  float outWeight = 0;
  WeightedMode weightedMode = WeightedMode::None;
};

// A value that changes over time, through keyframes that designers set. Without keyframes there is no curve.
struct AnimationCurve {
  std::vector<Keyframe> keyframes;  // by time
  WrapMode preWrapMode = WrapMode::Default;
  WrapMode postWrapMode = WrapMode::Default;

  // The value at a time, which may lie beyond those of the keyframes. 0 without keyframes.
  float Evaluate(float time) const;

  // Puts the key where its time belongs. A second one at the same time is refused.
  bool AddKey(const Keyframe& key);

  // From the lower left to the upper right unless told otherwise.
  static AnimationCurve Linear(float startTime = 0, float startValue = 0, float endTime = 1,
                               float endValue = 1);
  static AnimationCurve EaseInOut(float startTime = 0, float startValue = 0, float endTime = 1,
                                  float endValue = 1);
  static AnimationCurve Constant(float value);
};
