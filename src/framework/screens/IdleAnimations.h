#pragma once

#include "engine/animation/Animator.h"

// Makes its animator hop now and then, for whoever looks away.
class AnimationController : public Component {
 public:
  NOT_STORED std::vector<std::string> idleAnimations;  // triggers
  NOT_STORED float animationInterval = 2;              // seconds; 0 for never
  NOT_STORED bool useSoftIntervalRandomiser = false;
  NOT_STORED float randomIntervalValue = 0;  // by which the interval is longer or shorter, then

  void ChooseRandomAnimation();
  void ChooseSpecificAnimation(const std::string& trigger) { Get<Animator>()->SetTrigger(trigger); }

 private:
  void OnStart() override;
};

// Shows its things one after the other, each time that it is enabled.
class AnimationChainEnableElements : public Component {
 public:
  NOT_STORED std::vector<Ref<SceneObject>> sceneObjectsToEnable;
  NOT_STORED float elementsPerSecond = 0;  // 0: the first one only

 private:
  void OnEnable() override;
  void OnDisable() override { StopRoutines(); }
  Routine Reveal();
};
