/*
 * Steers the player's car by two buttons and reports its crashes to the game. Each tap or held
 * frame starts a new glide aside and a lean that rights itself when it is complete. A collision
 * counts as a crash and makes the picture blink through a call that books itself again.
 */
#include "sights/arcade/CarController.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/tween/Tweens.h"
#include "sights/arcade/ArcadeCarGame.h"

namespace {

constexpr int kFadings = 4;
constexpr float kFadingTime = 0.1f;  // seconds

}  // namespace

void CarController::OnStart() {
  // It may have been saved while it blinked.
  if (auto* picture = Get<SpriteRenderer>()) picture->SetEnabled(true);
  ListenTo(turnLeftClickable, &CarController::TurnLeft);
  ListenTo(turnRightClickable, &CarController::TurnRight);
}

void CarController::ListenTo(Clickable* button, void (CarController::*turn)()) {
  button->onPointerTap += {this, turn};
  button->onPointerHold += {this, turn};
}

// A held button calls in every frame: each call takes the place of the one before.
void CarController::Turn(float side) {
  // Reckoned from where the car is now, not from where it was heading, so holding the button keeps
  // the goal one step ahead.
  const float x = transform->LocalPosition().x + side * valueCarToMoveOnX;
  // A step that would reach or pass a limit is dropped, and a glide under way runs on. With a
  // limit of 0.5, a car at 0.35 gets no new goal of 0.55, yet it still leans.
  if (carLimits.x < x && x < carLimits.y) {
    _move->Kill();
    _move = Tweens::MoveLocalX(transform, x, durationToMoveOnX);
  }
  _lean->Kill();
  _lean = Tweens::RotateLocal(transform, {0, 0, -side * valueToRotateCarOnTurn}, durationToRotateOnTurn);
  _lean->onComplete += {this, &CarController::CalibrateCar};
}

// Kept in _lean as well, so that a new turn can break off the way back.
void CarController::CalibrateCar() { _lean = Tweens::RotateLocal(transform, {}, durationToRotateOnTurn); }

void CarController::OnTriggerEnter(const ContactReport&) {
  controllerOwner->Crash();
  _numberOfFadings = kFadings;
  // A crash while it still blinks starts the four steps over instead of running two series at
  // once.
  CancelInvoke(&CarController::CreateFadingAnimation);
  CreateFadingAnimation();
}

void CarController::CreateFadingAnimation() {
  auto* picture = Get<SpriteRenderer>();
  if (!picture) return;
  if (_numberOfFadings == 0) return picture->SetEnabled(true);
  // From 4 the steps leave 3, 2, 1 and 0: shown, hidden, shown, hidden. The call after that finds
  // 0 and leaves the picture on.
  picture->SetEnabled(--_numberOfFadings % 2 == 1);
  Invoke(&CarController::CreateFadingAnimation, kFadingTime);
}
