#pragma once

#include "engine/animation/Animator.h"
#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"

// Lets something come and go, and play one of its animations now and then while it is there.
class AnimationDelyTrigger : public Component {
 public:
  Ref<Animator> animator;
  std::vector<std::string> triggerNames;
  Vector2 timeIntervals;  // shortest and longest wait in seconds

  Event<> onShow;

  void PlayShowAnimation();
  void PlayHideAnimation();
  void StartAnimationLoop();
  void StopAnimationLoop() { _loop.Stop(); }
  void TriggerAnimation(const std::string& triggerName);

 private:
  Routine Loop();

  RoutineHandle _loop;
};

// Passes on what an animation calls.
class AnimationTrigger : public Component {
 public:
  FrameworkEvent onTrigger;

  void TriggerEvent() { onTrigger.Invoke(); }
};
