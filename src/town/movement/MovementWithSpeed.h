#pragma once

#include "engine/tween/Tween.h"
#include "framework/events/FrameworkEvent.h"

// Slides at an even speed to an end point, and begins again: a raft, a cloud, a conveyor belt.
class MovementWithSpeed : public Component {
 public:
  Vector2 startValue;  // local, as the next one. Where it begins again
  Vector2 endValue;
  float speed = 1;  // local units per second
  AnimationCurve animationCurve;
  bool playOnStart = true;
  bool restartOnComplete = true;
  FrameworkEvent OnAnimationStarted, OnAnimationEnded, OnAnimationStopped;
  bool isOn = false;

  void PlayTween();
  void StopTween();

 private:
  void OnStart() override;
  void EndOrRepeat();

  TweenHandle _slide;
};
