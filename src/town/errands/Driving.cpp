/*
 * Runs endless tweens for the body and wheels and a looped engine sound, and holds their handles
 * until End stops them. Call End before starting again: Shake overwrites its handle, and the old
 * loop could then no longer be stopped from here.
 */
#include "town/errands/Driving.h"

#include "engine/tween/Tweens.h"

namespace {

constexpr float kShakeDuration = 0.5f;     // seconds
constexpr float kRotationDuration = 0.5f;  // seconds, of a whole turn
constexpr float kFadeOut = 1;              // seconds

}  // namespace

void Driving::Shake(Transform* body, float strength) {
  if (!body) return;
  _shaking = Tweens::ShakePosition(body, {0, strength, 0}, kShakeDuration)
                 ->SetEase(Ease::Linear)
                 ->SetLoops(kEndless);
}

void Driving::Turn(Transform* wheel, bool isGoingLeft) {
  if (!wheel) return;
  const float angle = isGoingLeft ? 360.0f : -360.0f;
  _turning.push_back(Tweens::RotateLocal(wheel, {0, 0, angle}, kRotationDuration, RotateMode::Full)
                         ->SetEase(Ease::Linear)
                         ->SetLoops(kEndless));
}

void Driving::Hum(AudioClip* engine, Transform* vehicle) {
  _engine.Play(engine, {.is3D = false, .target = vehicle});
}

void Driving::End() {
  _shaking->Kill();
  // Empties the list as it goes, so a later End does not kill the same tweens again.
  for (TweenHandle& wheel : std::exchange(_turning, {})) wheel->Kill();
  _engine.FadeOut(kFadeOut);
}
