#include "town/movement/MovementWithSpeed.h"

#include "engine/tween/Tweens.h"

void MovementWithSpeed::OnStart() {
  if (playOnStart || isOn) PlayTween();
}

void MovementWithSpeed::PlayTween() {
  _slide->Kill();
  isOn = true;
  OnAnimationStarted.Invoke();
  if (speed <= 0) return;
  _slide = Tweens::MoveLocal(transform, Vector3(endValue), 0)->SetSpeed(speed)->SetEase(animationCurve);
  _slide->onComplete += {this, &MovementWithSpeed::EndOrRepeat};
}

void MovementWithSpeed::StopTween() {
  _slide->Kill();
  isOn = false;
  OnAnimationStopped.Invoke();
}

void MovementWithSpeed::EndOrRepeat() {
  OnAnimationEnded.Invoke();
  if (!restartOnComplete || startValue == endValue) {  // without a way it would never end
    isOn = false;
  } else if (isOn) {  // nobody has stopped it meanwhile
    transform->SetLocalPosition(Vector3(startValue));
    PlayTween();
  }
}
