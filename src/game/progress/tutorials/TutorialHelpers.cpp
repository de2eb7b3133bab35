/*
 * TutorialFinisher looks up the loaded steps of its type with the given number and hands them to
 * the manager. TutorialDelayer sets and clears the two flags that make the manager busy, so that
 * Tutorial::Play tries again later.
 */
#include "game/progress/tutorials/TutorialHelpers.h"

#include "game/progress/tutorials/Tutorial.h"
#include "town/gifts/DailyGiftManager.h"

void TutorialFinisher::TutorialStepFinished(int step) const {
  auto* tutorials = Find<TutorialsManager>();
  for (Tutorial* one : Scenes::All<Tutorial>()) {
    if (tutorials && one->tutorialType == _generation && one->currentStep == step) {
      tutorials->TutorialStepFinished(one);
    }
  }
}

void TutorialDelayer::OnStart() {
  auto* gifts = Find<DailyGiftManager>();
  if (!gifts) return;
  gifts->OnWindowShow += {this, &TutorialDelayer::SetDGDelayOnTutorial};
  // Each of these three events can end the wait; without them the flag would stay set and hold
  // back tutorials.
  for (auto* end : {&gifts->OnCollected, &gifts->OnCollectTry, &gifts->OnCollectLater}) {
    *end += {this, &TutorialDelayer::DeactivateDGDelayOnTutorial};
  }
}

void TutorialDelayer::SetSKinTruckAnimation() {
  Find<TutorialsManager>()->isAnimatingTruck = true;
  // The flag clears by time alone, truckAnimationTime seconds from now.
  Invoke(&TutorialDelayer::DeactivateSkinDelayOnTutorial, truckAnimationTime);
}
void TutorialDelayer::DeactivateSkinDelayOnTutorial() { Find<TutorialsManager>()->isAnimatingTruck = false; }

void TutorialDelayer::SetDGDelayOnTutorial() { Find<TutorialsManager>()->isAnimatingDailyGift = true; }
void TutorialDelayer::DeactivateDGDelayOnTutorial() {
  Find<TutorialsManager>()->isAnimatingDailyGift = false;
}
