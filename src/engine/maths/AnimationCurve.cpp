/*
 * Finds the value of a curve at a time. Evaluate first brings the time into the range of the
 * keyframes, then looks up the two keyframes around it and blends between them with a cubic curve
 * shaped by their tangents and weights. The lookup is a binary search, so the keyframes must stay
 * sorted by time; AddKey keeps them so.
 */
#include "engine/maths/AnimationCurve.h"

#include <algorithm>

#include "engine/maths/Maths.h"

namespace {

// Modes are bits: Both is 3 and so answers for In (1) as well as Out (2).
bool Pulls(const Keyframe& key, WeightedMode side) { return int(key.weightedMode) & int(side); }

// A cubic curve through a and d, drawn towards b and c.
float Bezier(float a, float b, float c, float d, float t) {
  const float ab = Lerp(a, b, t), bc = Lerp(b, c, t), cd = Lerp(c, d, t);
  return Lerp(Lerp(ab, bc, t), Lerp(bc, cd, t), t);
}

// Where on the curve between two keyframes the time has come to `progress`: weights make it run unevenly.
float FindOnCurve(float progress, float outWeight, float inWeight) {
  constexpr int kSteps = 24;  // as fine as a float
  float low = 0, high = 1;
  // Halving works because time never runs backwards along the curve, which holds as long as both
  // weights lie in 0..1.
  for (int i = 0; i < kSteps; i++) {
    const float middle = (low + high) / 2;
    (Bezier(0, outWeight, 1 - inWeight, 1, middle) < progress ? low : high) = middle;
  }
  return high;
}

float Between(const Keyframe& from, const Keyframe& to, float time) {
  // Must come first: an infinite slope would make the control points below infinite or NaN.
  if (std::isinf(from.outTangent) || std::isinf(to.inTangent)) return from.value;
  constexpr float kPlainWeight = 1 / 3.0f;  // with it the time runs evenly
  const bool outPulls = Pulls(from, WeightedMode::Out), inPulls = Pulls(to, WeightedMode::In);
  const float outWeight = outPulls ? Clamp01(from.outWeight) : kPlainWeight;
  const float inWeight = inPulls ? Clamp01(to.inWeight) : kPlainWeight;

  float t = InverseLerp(from.time, to.time, time);
  // With a third on both sides the time's control points are 0, 1/3, 2/3 and 1, a straight line,
  // so the search can be left out.
  if (outPulls || inPulls) t = FindOnCurve(t, outWeight, inWeight);
  const float duration = to.time - from.time;
  // Slope times duration times weight is how far the value moves up to the control point. From 0
  // to 1 with flat tangents the points are 0, 0, 1, 1, and t = 0.25 gives about 0.156.
  return Bezier(from.value, from.value + from.outTangent * duration * outWeight,
                to.value - to.inTangent * duration * inWeight, to.value, t);
}

// Needs at least one keyframe. With keys from 1 to 3, time 3.5 becomes 1.5 with Loop and 2.5 with
// PingPong; the end itself is not wrapped.
float Wrapped(const AnimationCurve& curve, float time) {
  const float start = curve.keyframes.front().time, end = curve.keyframes.back().time;
  if (time >= start && time <= end) return time;
  switch (time < start ? curve.preWrapMode : curve.postWrapMode) {
    case WrapMode::Loop:
      return start + Repeat(time - start, end - start);
    case WrapMode::PingPong:
      return start + BackAndForth(time - start, end - start);
    default:
      return Clamp(time, start, end);
  }
}

// The index of the first key strictly later than the time, or the number of keys when there is
// none.
std::size_t FirstAfter(const std::vector<Keyframe>& keyframes, float time) {
  const auto isBefore = [](float t, const Keyframe& key) { return t < key.time; };
  return std::upper_bound(keyframes.begin(), keyframes.end(), time, isBefore) - keyframes.begin();
}

}  // namespace

float AnimationCurve::Evaluate(float time) const {
  if (keyframes.empty()) return 0;
  time = Wrapped(*this, time);
  const std::size_t next = FirstAfter(keyframes, time);
  if (next == 0) return keyframes.front().value;
  if (next == keyframes.size()) return keyframes.back().value;
  return Between(keyframes[next - 1], keyframes[next], time);
}

bool AnimationCurve::AddKey(const Keyframe& key) {
  const std::size_t next = FirstAfter(keyframes, key.time);
  // FirstAfter passes over equal times, so a key at the same time can only be the one directly
  // before.
  if (next > 0 && keyframes[next - 1].time == key.time) return false;
  keyframes.insert(keyframes.begin() + next, key);
  return true;
}

AnimationCurve AnimationCurve::Linear(float startTime, float startValue, float endTime, float endValue) {
  // The two times must differ, as the slope divides by their distance.
  const float slope = (endValue - startValue) / (endTime - startTime);
  return {{{startTime, startValue, slope, slope}, {endTime, endValue, slope, slope}}};
}

AnimationCurve AnimationCurve::Constant(float value) { return {{{0, value}, {1, value}}}; }

AnimationCurve AnimationCurve::EaseInOut(float startTime, float startValue, float endTime, float endValue) {
  // The tangents stay 0, which makes the curve flat at both ends.
  return {{{startTime, startValue}, {endTime, endValue}}};
}
