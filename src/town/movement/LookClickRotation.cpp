#include "town/movement/LookClickRotation.h"

#include "engine/tween/Tweens.h"

void LookClickRotation::OnStart() {
  if (!target) target = transform;
  _initialAngle = constantStartAngle ? startAngle : target->Angle();
  ResetRotation();
  EnableClicks();
  for (Clickable* clickable : Existing(clickables))
    clickable->onPointerTap += {this, &LookClickRotation::TurnTowards};
}

void LookClickRotation::SwitchClicks(bool on) {
  for (Clickable* clickable : Existing(clickables)) clickable->SetEnabled(on);
}

void LookClickRotation::TurnTowards(UpInputData tap) {
  const auto* button = dynamic_cast<const Clickable*>(tap.target.Get());
  if (!button) return;
  if (deactivateClickables) DisableClicks();
  onRotationStart.Invoke();
  const Vector2 way = (button->transform->Position() - target->Position()).XY();
  TurnTo(SignedAngle(Vector2::kUp, way));
  CancelInvoke(&LookClickRotation::CallStopRotationEvent);
  Invoke(&LookClickRotation::CallStopRotationEvent, rotationTime);
}

void LookClickRotation::TurnTo(float angle) {
  _turn->Kill();
  _turn = Tweens::Rotate(target, {0, 0, angle}, rotationTime);
}

void LookClickRotation::CallStopRotationEvent() {
  EnableClicks();
  onRotationStop.Invoke();
}
