/*
 * Fires random animator triggers at a fixed period, and switches listed objects on one by one,
 * beginning anew at each enabling.
 */
#include "framework/screens/IdleAnimations.h"

#include "engine/time/Random.h"
#include "framework/utility/Debug.h"

void AnimationController::OnStart() {
  if (!Get<Animator>()) return Debug::LogError("No Animator Found!");
  float interval = animationInterval;
  // Drawn once, so the rhythm stays even afterwards: 2 with a value of 0.5 gives one period
  // between 1.5 and 2.5 seconds. A result of 0 or less means no idle animations at all.
  if (useSoftIntervalRandomiser) interval += Random::Range(-randomIntervalValue, randomIntervalValue);
  if (interval > 0) Invoke(&AnimationController::ChooseRandomAnimation, interval, interval);
}

// What nobody sees draws no random numbers: rooms would go another way after a longer look at the title
// screen.
void AnimationController::ChooseRandomAnimation() {
  if (!IsActiveAndEnabled()) return;
  if (const std::string* trigger = Random::Pick(idleAnimations)) ChooseSpecificAnimation(*trigger);
}

void AnimationChainEnableElements::OnEnable() {
  for (SceneObject* one : Existing(sceneObjectsToEnable)) one->SetActive(false);
  Start(Reveal());
}

Routine AnimationChainEnableElements::Reveal() {
  for (SceneObject* one : Existing(sceneObjectsToEnable)) {
    one->SetActive(true);
    if (elementsPerSecond <= 0) co_return;
    co_await Seconds{1 / elementsPerSecond};
  }
}
