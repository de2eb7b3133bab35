#include "sights/streets/HelipadPanel.h"

#include "engine/time/Random.h"
#include "framework/interaction/Clickable.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr Vector2 kPlaceOnPad{2.23f, 3.52f};
constexpr float kBeforeLanding = 0.1f;  // seconds
constexpr float kLandingDuration = 2;   // seconds, in which the lever waits

void TakeFingers(Collider2D* control, bool doesTake) {
  if (control) control->SetEnabled(doesTake);
}

void TakeBack(ActionBase* action) {
  if (action && action->IsOn()) action->Revert();
}

}  // namespace

void HelipadPanel::OnStart() {
  Find<RoomManager>()->OnRoomLoaded += {this, &HelipadPanel::ResetHelicopter};
  BeforeSave({this, &HelipadPanel::ResetHelicopter});
  if (std::exchange(firstStart, false)) {
    defaultBigHelicopterSorting = bigHelicopter->Get<SortingGroup>()->sortingOrder;
  }
  helicopterFlyingProgressDisplay->OnAnimationRevert += {this, &HelipadPanel::AskForLanding};
  liftOffAnimation->m_transform.OnExecuteEnd += {this, &HelipadPanel::FinishedLiftoff};
  landingAnimation->m_transform.OnExecuteEnd += {this, &HelipadPanel::FinishedLanding};
  for (ActionTransform* flight : flyingAnimations) {
    flight->m_transform.OnExecuteEnd += {this, &HelipadPanel::LandIfNeeded};
  }
}

// A flight has no end: it is over when the room is saved.
void HelipadPanel::ResetHelicopter() {
  landingRoutine.Stop();
  StopFlying();
  liftOffAnimation->Halt(false);
  PutOnPad(kPlaceOnPad);
  ResetFlightControls();
  TakeBack(flyAwayLever);
  TakeBack(leverLightMask);
  smallHelicopter->SetActive(true);
  TakeFingers(startHelicopterLever, true);
  FinishedLanding();
}

void HelipadPanel::SetLiftOffEnabled(bool isEnabled) {
  Switch(greenLight, isEnabled);
  TakeFingers(startHelicopterLever, isEnabled);
}

void HelipadPanel::SetCustomizationEnabled(bool isEnabled) {
  for (Collider2D* button : customizationButtons) TakeFingers(button, isEnabled);
}

// --- up ---

void HelipadPanel::LiftOff() {
  if (!isOnGround || liftOffAnimation->m_transform.TweenProgress() >= 0) return;
  if (auto* blades = bladesButton ? bladesButton->Get<Clickable>() : nullptr) blades->SimulateTap();
  SetCustomizationEnabled(false);
  for (const Collider2D* button : customizationButtons) TakeBack(button->Get<ActionSpriteSwap>());
  hasToLand = false;
  liftOffAnimation->Execute();
  TakeFingers(bladesButton, false);
  smallHelicopter->SetActive(false);
  helicopterFlyingProgressDisplay->object->SetActive(true);
  helicopterFlyingProgressDisplay->Execute();
  TakeFingers(startHelicopterLever, false);
}

void HelipadPanel::FinishedLiftoff() {
  isOnGround = false;
  TakeFingers(startHelicopterLever, true);
  TakeFingers(changeToGolfLever, true);
  FlyNext();
}

// --- about ---

void HelipadPanel::FlyNext() {
  flyingRoutine.Stop();
  flyingRoutine = Start(Fly());
}

Routine HelipadPanel::Fly() {
  co_await RealSeconds{waitBetweenAnimations};
  if (hasToLand) {  // a flight that takes longer would be cut off by the next one, for ever
    landingRoutine = Start(Land());
  } else {
    ExecuteFlyingAnimation(Random::Range(0, Count(flyingAnimations)));
  }
}

void HelipadPanel::ExecuteFlyingAnimation(int index) {
  if (!At(flyingAnimations, index)) return;
  const auto number = std::size_t(index);
  StopFlying();
  bigHelicopter->SetLocalPosition(flyingAnimationStartPositions.at(number));
  const Vector2 scale = flyingAnimationStartScale.at(number);
  bigHelicopter->SetLocalScale({scale.x, scale.y, 1});
  auto* group = bigHelicopter->Get<SortingGroup>();
  group->sortingLayer = SortingLayer::Default;
  group->sortingOrder = flyingAnimationSorting.at(number);
  flyingAnimations[number]->Execute();
  FlyNext();
}

void HelipadPanel::StopFlying() {
  flyingRoutine.Stop();
  for (ActionTransform* flight : flyingAnimations) {
    flight->Revert();
    flight->Halt(false);
  }
}

// --- and down ---

void HelipadPanel::LandIfNeeded() {
  if (hasToLand && !landingRoutine.IsRunning()) landingRoutine = Start(Land());
}

Routine HelipadPanel::Land() {
  TakeFingers(startHelicopterLever, false);
  StopFlying();
  PutOnPad(landingStartPosition);
  ResetFlightControls();
  co_await Seconds{kBeforeLanding};
  landingAnimation->Execute();
  co_await RealSeconds{kLandingDuration};
  TakeFingers(startHelicopterLever, true);
}

void HelipadPanel::PutOnPad(Vector2 place) {
  auto* group = bigHelicopter->Get<SortingGroup>();
  group->sortingLayer = SortingLayer::S_INTERACTIVE;
  group->sortingOrder = defaultBigHelicopterSorting;
  bigHelicopter->SetLocalPosition(place);
  bigHelicopter->SetLocalScale(Vector3::kOne);
}

void HelipadPanel::ResetFlightControls() {
  if (changeToGolfLever) {
    TakeBack(changeToGolfLever->object->GetBelow<ActionTransform>());
    TakeFingers(changeToGolfLever, false);
  }
  TakeBack(helipadAnimation);
  TakeBack(helicopterFlyingProgressDisplay);
  helicopterFlyingProgressDisplay->object->SetActive(false);
}

void HelipadPanel::FinishedLanding() {
  isOnGround = true;
  SetCustomizationEnabled(true);
  TakeFingers(bladesButton, true);
}
