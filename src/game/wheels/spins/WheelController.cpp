#include "game/wheels/spins/WheelController.h"

#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/ListExtensions.h"

namespace {

constexpr float kSpread = 0.2f;     // seconds by which a spin is longer or shorter
constexpr float kAtRest = 0.2f;     // degrees a second
constexpr float kBeforeResult = 2;  // seconds, as the next one
constexpr float kAfterResult = 2;
constexpr float kFullTurns = 5 * 360;
constexpr float kOffBorder = 0.5f;  // degrees: fields begin and end at whole ones

}  // namespace

void WheelController::OnEnable() { Invoke(&WheelController::UpdateWheelStates, 0); }

void WheelController::OnStart() {
  _sounds = SoundManager::Allocate(spinShotSound, true, false, transform);
  BeforeSave({this, &WheelController::EndSpin});
}

// A wheel that is hidden pays its spin. In a room that closes, the save before has done so already.
void WheelController::OnDisable() {
  if (!IsBeingDestroyed(this)) EndSpin();
}

void WheelController::SpinWheel() {
  if (!IsSpinning()) SetWheelState(WheelStates::SPIN);
}

void WheelController::SetWheelState(WheelStates state) {
  EndSpin();
  wheelStates = state;
  UpdateWheelStates();
}

void WheelController::UpdateWheelStates() {
  _playing.Stop();
  switch (wheelStates) {
    case WheelStates::OFF:
      wheelBody->angularVelocity = 0;
      break;
    case WheelStates::RELAX:
      _playing = Start(Relax());
      break;
    case WheelStates::IDLE:
      _playing = Start(Idle());
      break;
    case WheelStates::SPIN:
      _playing = Start(doesHaveFakeSpin ? TurnToElement() : Push());
      break;
  }
}

Routine WheelController::Idle() {
  OnSpinEnd.Invoke();
  while (true) {
    co_await NextFrame();
    wheelBody->angularVelocity = idleRotationSpeed;
  }
}

// --- a spin ---

void WheelController::BeginSpin() {
  _isResultOwed = true;
  OnSpinStart.Invoke();
  PlaySpinSound();
}

Routine WheelController::Push() {
  BeginSpin();
  const float seconds = Random::Range(spinDuration - kSpread, spinDuration + kSpread);
  for (float time = 0; time < seconds; time += Time::Frame()) {
    co_await PhysicsStep();
    wheelBody->angularVelocity = animationCurve.Evaluate(time / seconds) * spinTorque;
  }
  wheelStates = WheelStates::RELAX;
  UpdateWheelStates();
}

Routine WheelController::TurnToElement() {
  BeginSpin();
  if (springJoint2D) springJoint2D->frequency = springSpinValue;
  wheelBody->bodyType = BodyType::Kinematic;
  wheelBody->angularVelocity = 0;  // or it would glide on after it has landed
  const float seconds = Random::Range(spinDuration - kSpread, spinDuration + kSpread);
  _turning =
      Tweens::RotateLocal(wheelBody->transform, {0, 0, DrawAngle() + kFullTurns}, seconds, RotateMode::Full)
          ->SetEase(fakeSpinEase);
  const auto hasLanded = [this] { return !_turning; };
  co_await Until(hasLanded);
  StandStill();
  wheelStates = WheelStates::RELAX;
  UpdateWheelStates();
}

float WheelController::DrawAngle() const {
  const int last = Count(wheelElements) - 1;
  const auto* element = At(wheelElements, shouldWinVip || last < 2 ? 0 : Random::Range(1, last));
  return float(element ? Random::Range(element->startAngle, element->endAngle) : 0) + kOffBorder;
}

// A wheel that was told where to land is put there. Any other one stops where it is.
void WheelController::StandStill() {
  _turning->Kill(true);
  wheelBody->bodyType = BodyType::Dynamic;
  wheelBody->angularVelocity = 0;
  if (springJoint2D) springJoint2D->frequency = springEndValue;
}

// --- its end ---

Routine WheelController::Relax() {
  while (std::abs(wheelBody->angularVelocity) > kAtRest) co_await NextFrame();
  co_await Seconds(kBeforeResult);
  if (_sounds) {
    _sounds->Stop();
    _sounds->Play(stopSpinSound, 0);
  }
  TellResult();
  co_await Seconds(kAfterResult);
  EndSpin();
}

void WheelController::TellResult() {
  if (std::exchange(_isResultOwed, false)) OnWheelSpinEnd(wheelBody->transform->Rotation().EulerAngles().z);
}

// Also called in the middle of a spin, when the wheel is hidden or the room is left.
void WheelController::EndSpin() {
  if (!IsSpinning()) return;
  StandStill();
  TellResult();
  wheelStates = WheelStates::IDLE;
  UpdateWheelStates();
}

void WheelController::PlaySpinSound() {
  if (_sounds) _sounds->Play(spinShotSound, 0);
}

// --- the pointer ---

void WheelPointer::OnCreate() {
  _wheel = object->GetAbove<WheelController>(Inactive::Include);
  pointerRigidbody->SetCenterOfMass(centerOfMass);
  pointerRigidbody->transform->SetRotation(Quaternion::kIdentity);
}

void WheelPointer::OnContactBegin(const ContactReport&) {
  if (_wheel) _wheel->PlaySpinSound();
}
