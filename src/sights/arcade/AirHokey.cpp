/*
 * Runs an air hockey table from two buttons. Switching it on shows and clears the score, takes the
 * drag off the puck, serves and locks the view; switching it off undoes that and puts the puck
 * back. A contact of the table itself is a goal, and the side the puck is on decides whose score
 * goes up. ResetPuck both serves and books its own next call, so while the table is on, a puck
 * that scores nowhere is still served again.
 */
#include "sights/arcade/AirHokey.h"

#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "sights/arcade/ArcadeEvents.h"
#include "town/components/ShowNumber.h"

namespace {

constexpr float kPuckResetDelay = 0.1f;      // seconds after a goal
constexpr float kLongestRally = 15;          // seconds; by then the puck may be caught in a corner
constexpr float kDragWhileOff = 1;           // without air the puck comes to rest
constexpr Vector3 kPuckPlace{0, 0.225f, 0};  // as its parent sees it
constexpr float kWeakestServe = 0.5f, kStrongestServe = 1;
constexpr float kViewHeight = 0.15f;
constexpr float kViewTime = 2;  // seconds
constexpr int kGoalDigits = 2;

}  // namespace

void AirHokey::OnStart() {
  // A save then finds the table off, the puck in its place and no serve pending.
  BeforeSave({this, &AirHokey::TurnMachineOff});
  TurnOn->onPointerTap += {this, &AirHokey::TurnMachineOn};
  TurnOff->onPointerTap += {this, &AirHokey::TurnMachineOff};
  SetDrag(kDragWhileOff);
  FreeView();
}

void AirHokey::TurnMachineOn() {
  TurnOnScore();
  ResetScore();
  SetDrag(0);
  ResetPuck();
  LockView();
}

void AirHokey::TurnMachineOff() {
  // A serve that is still pending would otherwise push the puck on a table that is off.
  CancelInvoke(&AirHokey::ResetPuck);
  TurnOffScore();
  PlacePuck();
  SetDrag(kDragWhileOff);
  FreeView();
}

// --- the view ---

void AirHokey::LockView() const {
  auto* rooms = Find<RoomManager>();
  if (!rooms || !rooms->CurrentRoom()) return;
  // Only x comes from the table; the height is fixed.
  rooms->GameCameraController().TweenCamera({transform->Position().x, kViewHeight}, true, kViewTime, false);
  rooms->CurrentRoom()->disableSlide = true;
}

void AirHokey::FreeView() const {
  auto* rooms = Find<RoomManager>();
  if (!rooms || !rooms->CurrentRoom()) return;
  rooms->GameCameraController().StopTweenCamera();
  rooms->CurrentRoom()->disableSlide = false;
}

// --- the puck ---

void AirHokey::SetDrag(float drag) const {
  if (auto* body = puck->Get<Rigidbody2D>()) body->linearDrag = drag;
}

// Serves, always sideways.
void AirHokey::ResetPuck() {
  // Drops whatever call is pending, the long one or the short one after a goal, so that a single
  // timer runs from this serve on.
  CancelInvoke(&AirHokey::ResetPuck);
  Invoke(&AirHokey::ResetPuck, kLongestRally);
  Rigidbody2D* body = PlacePuck();
  // A result of 0 sends the puck left, another one right, so the impulse along x lies between 0.5
  // and 1 or between -1 and -0.5.
  const float side = Random::Range(0, 2) == 0 ? -1 : 1;
  if (body) body->AddForce({side * Random::Range(kWeakestServe, kStrongestServe), 0}, ForceMode::Impulse);
}

Rigidbody2D* AirHokey::PlacePuck() {
  puck->SetLocalPosition(kPuckPlace);
  auto* body = puck->Get<Rigidbody2D>();
  // Old speed has to go, or the impulse of the serve would be added to it.
  if (body) body->velocity = {};
  return body;
}

void AirHokey::OnContactBegin(const ContactReport&) {
  // A puck at x 3 on a table at x 2 raises _rightScore; one at x 1, or exactly in the middle,
  // raises _leftScore.
  const bool isRight = puck->Position().x > transform->Position().x;
  isRight ? IncrementScoreForRight() : IncrementScoreForLeft();
  UpdateScoreText();
  TellScored(this, isRight ? _rightScore : _leftScore);
  SoundManager::Play(scoreSound, {.target = transform});
  // The long call of the last serve is still pending here. ResetPuck cancels it when this shorter
  // one is due.
  Invoke(&AirHokey::ResetPuck, kPuckResetDelay);
}

// --- the score ---

void AirHokey::ResetScore() {
  _leftScore = _rightScore = 0;
  UpdateScoreText();
}

void AirHokey::UpdateScoreText() {
  ShowNumber(leftScoreDisplay, _leftScore, kGoalDigits);
  ShowNumber(rightScoreDisplay, _rightScore, kGoalDigits);
}

void AirHokey::ShowScore(bool isShown) {
  leftScoreDisplay->object->SetActive(isShown);
  rightScoreDisplay->object->SetActive(isShown);
}
