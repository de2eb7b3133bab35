#include "game/progress/widgets/RunningNumber.h"

namespace {

constexpr float kHop = 0.15f;  // seconds, as the next one
constexpr float kLanding = 0.2f;
constexpr float kHopSize = 1.2f;

}  // namespace

void RunCounter(Text* number, Transform* icon, int to, float seconds, const AnimationCurve& hop) {
  if (number) RunNumber(number, to, seconds);
  if (!icon) return;
  Tweens::Kill(icon);
  icon->SetLocalScale({1, 1, 1});
  Tweens::Scale(icon, kHopSize, kHop)->SetEase(hop)->SetLoops(RoundToInt(seconds / kHop))->onComplete +=
      {icon, [icon] { Tweens::Scale(icon, 1, kLanding); }};
}
