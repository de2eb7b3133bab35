#pragma once

#include "town/pets/Pet.h"

// A pet that does as it likes: each tap brings the next thing it can do, and left alone it finds something by
// itself.
class DefaultPet : public Pet {
 public:
  float walkingSpeed = 0.02f;  // world units in a thirtieth of a second
  float runningSpeed = 0.04f;

  void StartMovement() override;  // or it runs
  void PlayNextTapSequence();     // while it stands
  void PlayJumpTrick();           // then too
  void PlayRandomAnimation();

 protected:
  void OnCreate() override;
  void OnStart() override;
  virtual bool CallsByItself() const { return true; }

 private:
  void ShowTrick();
  void DecideIfShouldPlayRandomAnimation();

  int _nextStep = 0;  // of what taps bring
};
