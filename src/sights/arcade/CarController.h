#pragma once

#include "engine/tween/Tween.h"
#include "framework/interaction/Clickable.h"

class ArcadeCarGame;

// The player's car. It glides aside as long as a button is held, and blinks after each crash.
class CarController : public Component {
 public:
  Ref<ArcadeCarGame> controllerOwner;
  Ref<Clickable> turnLeftClickable, turnRightClickable;
  float valueCarToMoveOnX = 0.2f;       // one step aside
  float valueToRotateCarOnTurn = 5;     // degrees
  float durationToMoveOnX = 1.5f;       // seconds
  float durationToRotateOnTurn = 0.5f;  // seconds, there and back
  Vector2 carLimits;                    // leftmost and rightmost

  void TurnLeft() { Turn(-1); }
  void TurnRight() { Turn(1); }
  void CalibrateCar();  // it stands upright again

 private:
  void OnStart() override;
  void OnTriggerEnter(const ContactReport& contact) override;
  void ListenTo(Clickable* button, void (CarController::*turn)());
  void Turn(float side);
  void CreateFadingAnimation();

  TweenHandle _move, _lean;
  int _numberOfFadings = 0;  // that are left
};
