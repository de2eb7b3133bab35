#pragma once

#include "engine/objects/Component.h"

// Reports steps that the child has done elsewhere.
class TutorialFinisher : public Component {
 public:
  void SetGeneration(int gen) { _generation = gen; }  // the type of tutorial
  void TutorialStepFinished(int step) const;

 private:
  int _generation = 0;
};

// Lets tutorials wait for trucks and presents.
class TutorialDelayer : public Component {
 public:
  float truckAnimationTime = 0;  // seconds

  void SetSKinTruckAnimation();
  void DeactivateSkinDelayOnTutorial();
  void SetDGDelayOnTutorial();
  void DeactivateDGDelayOnTutorial();

 private:
  void OnStart() override;
};
