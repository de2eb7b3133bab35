/*
 * Showing starts a loop that fires a randomly picked trigger at once and again after random waits,
 * until hiding stops it.
 */
#include "game/progress/widgets/AnimationDelyTrigger.h"

#include "engine/time/Random.h"

void AnimationDelyTrigger::PlayShowAnimation() {
  onShow();
  TriggerAnimation("show");
  StartAnimationLoop();
}

void AnimationDelyTrigger::PlayHideAnimation() {
  TriggerAnimation("hide");
  StopAnimationLoop();
}

void AnimationDelyTrigger::StartAnimationLoop() {
  // Otherwise a second start would leave two loops running.
  StopAnimationLoop();
  _loop = Start(Loop());
}

void AnimationDelyTrigger::TriggerAnimation(const std::string& triggerName) {
  animator->SetTrigger(triggerName);
}

Routine AnimationDelyTrigger::Loop() {
  while (true) {
    const std::string* name = Random::Pick(triggerNames);
    // While another animation plays, this turn is skipped.
    if (name && animator->IsAtStart()) TriggerAnimation(*name);
    co_await Seconds(Random::Range(timeIntervals));
  }
}
