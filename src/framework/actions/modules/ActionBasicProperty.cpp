/*
 * Turns the ease that content names into a curve, and shortens a timing by seconds that have
 * passed already. Each cut hands what it could not take to the next part, in the order in which
 * the run goes through them.
 */
#include "framework/actions/modules/ActionBasicProperty.h"

#include <algorithm>

namespace {

// Takes seconds off a length of time, and answers how many it did not have.
float Cut(float& value, float seconds) {
  // A part below 0 counts as empty, which also keeps the upper bound of the clamp from falling
  // below the lower one.
  const float taken = std::clamp(seconds, 0.0f, std::max(value, 0.0f));
  value -= taken;
  return seconds - taken;
}

}  // namespace

Ease ActionBasicProperty::GetEase(EaseType type) {
  switch (type) {
    case EaseType::EaseInOut:
      return Ease::InOutCirc;
    case EaseType::EaseIn:
      return Ease::InCirc;
    case EaseType::EaseOut:
      return Ease::OutCirc;
    case EaseType::BackInOut:
      return Ease::InOutBack;
    case EaseType::BackIn:
      return Ease::InBack;
    case EaseType::BackOut:
      return Ease::OutBack;
    case EaseType::ElasticInOut:
      return Ease::InOutElastic;
    case EaseType::ElasticIn:
      return Ease::InElastic;
    case EaseType::ElasticOut:
      return Ease::OutElastic;
    case EaseType::BounceInOut:
      return Ease::InOutBounce;
    case EaseType::BounceIn:
      return Ease::InBounce;
    case EaseType::BounceOut:
      return Ease::OutBounce;
    // Linear ends here, and so does a stored number that has no case.
    default:
      return Ease::Linear;
  }
}

void ActionBasicProperty::CutExecuteDuration(float seconds) {
  // With inDelay 1, duration 2, outDelay 1 and 2.5 seconds passed: inDelay becomes 0, duration
  // 0.5, outDelay stays 1.
  Cut(outDelay, Cut(duration, Cut(inDelay, seconds)));
}

void ActionBasicProperty::CutRevertDuration(float seconds) {
  Cut(inDelay, Cut(duration, Cut(outDelay, seconds)));
}
