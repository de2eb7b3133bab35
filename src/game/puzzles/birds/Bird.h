#pragma once

#include "engine/tween/Tweens.h"
#include "framework/actions/ActionAudioControl.h"
#include "framework/interaction/Clickable.h"
#include "framework/reactions/ActionConditions.h"

// Sits in the place that it is a child of. From the moment that it flies off, this is the place where it will
// land.
class Bird : public Component {
 public:
  enum class BirdColor {
    DEFAULT = 0,  // of a branch where nobody is at home
    Blue = 1,
    Green = 2,
    Brown = 3,
    DarkBlue = 4,
    Pink = 5,
    Red = 6,
    Grey = 7,
    Yellow = 8,
  };

  BirdColor color = BirdColor::DEFAULT;
  Ref<Clickable> birdClickable;
  Ref<ActionAudioControl> birdTap, birdFlying;  // a chirp, and its wings
  Ref<ActionConditions> startStopFly;           // how it looks while it flies
  bool canBeMoved = true;                       // kept for files

  Event<Bird*> OnTapped, OnBirdArived;

  void FlyTo(Transform* place);  // may be called while it flies to another one
  bool IsFlying() const { return bool(_flight); }
  void IncreaseSize() { SetSize(1.2f); }
  void ResetSize() { SetSize(1); }

 private:
  void OnCreate() override;
  void OnPointerDown();
  void Land();
  void SetSize(float size);

  TweenHandle _flight;
};
