#pragma once

#include "town/phonegames/PhoneMiniGameBase.h"

class PhoneSlicoraItem;

// Things fly up, and the child slices them. One that is worth nothing ends the run.
class PhoneSlicora : public PhoneMiniGameBase {
 public:
  Ref<AudioClip> timeRunningOutSound, lastSecondsSound;  // over and over, the second one instead of the first
  int timeRunningOutTriggerTime = 0, lastSecondsTriggerTime = 0;  // seconds that are left then
  std::vector<Ref<SceneObject>> itemsToInstantiate;               // with a PhoneSlicoraItem, inactive
  Vector2 itemssXOffsetLimits{-6, 6};  // where they come from, as seen from gameTransform
  float itemsYLocalPosition = 0;
  Vector2 randomInstantiateFrequency{0.2f, 0.3f};  // seconds; one value between the two for each run
  MAYBE std::vector<Ref<SceneObject>> instantiatedItems;

  void CalculateItemScore(const PhoneSlicoraItem* item);
  // Of those that were sliced in one stroke, by their values.
  void CalculateComboBonusScore(const std::vector<int>& values);

 private:
  void OnStart() override;
  void BeginRun() override;
  void EndRun() override { GameLost(); }
  void GameLost();
  void Spawn();
  void PlayingGame();
  void Warn();

  LoopedSound _warning;
};
