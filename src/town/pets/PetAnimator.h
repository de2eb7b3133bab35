#pragma once

#include "engine/animation/Animator.h"

// Shows what a pet does. The animator beside it has a state and a trigger for each: "Idle", "Sit", "Sleep",
// "Walk", "Run", "Jump" and "Drag".
class PetAnimator : public Component {
 public:
  void SetToIdle() { Play("Idle"); }
  void StartSitAnimation() { Play("Sit"); }
  void StartSleepAnimation() { Play("Sleep"); }
  void StartWalkAnimation() { Play("Walk"); }
  void StartRunAnimation() { Play("Run"); }
  void StartJumpAnimation() { Play("Jump"); }
  void StartDragAnimation() { Play("Drag"); }
  bool IsJumpAnimationPlaying() const { return _animator && _animator->StateName() == "Jump"; }

 private:
  void OnCreate() override;
  void Play(const char* state);

  Ref<Animator> _animator;
  const char* _last = "";
};
