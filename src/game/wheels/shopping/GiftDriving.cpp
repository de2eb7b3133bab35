/*
 * Connects a drive with its pedal, its wheels and the way back. The pedal tells the movements
 * whether it is held, and the wheels read the resulting speed from them in each frame. Physics
 * settings are shared beyond this room, so the effects keep the old values at creation and put
 * them back when destroyed.
 */
#include "game/wheels/shopping/GiftDriving.h"

#include "engine/physics/Physics.h"
#include "engine/time/Time.h"
#include "engine/tween/Tweens.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr float kPedal = 0.2f;  // seconds

}  // namespace

void GiftDrivingManager::OnStart() { _analytics.InvokeCustomEvent("driving_started"); }

void GiftDrivingManager::Close() { Find<NewFeaturesManager>()->ReturnToGame(); }

// --- the pedal ---

void GiftDrivingPedal::OnPointerDown(const PointerEvent&) {
  _movements->SetAcceleration(true);
  ScaleTo(_pressedScale);
  _onDown();
}
void GiftDrivingPedal::OnPointerUp(const PointerEvent&) {
  _movements->SetAcceleration(false);
  ScaleTo(1);
  _onUp();
}

void GiftDrivingPedal::ScaleTo(float size) const {
  // A short tap would otherwise leave two tweens pulling at the same size.
  Tweens::Kill(transform);
  Tweens::Scale(transform, size, kPedal);
}

// --- effects ---

void GiftDrivingEffects::OnCreate() {
  _movements = Get<GiftDrivingMovements>();
  _oldGravity = std::exchange(Physics::settings->gravity, _gravity);
  _oldPositionIterations = std::exchange(Physics::settings->positionIterations, _positionIterations);
}

void GiftDrivingEffects::OnDestroy() {
  Physics::settings->gravity = _oldGravity;
  Physics::settings->positionIterations = _oldPositionIterations;
}

void GiftDrivingEffects::OnUpdate() {
  if (!_movements) return;
  // At a speed of -2, with a multiplier of 90 and a frame of 0.02 seconds, a wheel turns by -3.6
  // degrees.
  const float turn = _movements->Speed() * _rotateMultiplier * Time::Frame();
  for (Transform* wheel : _rotateTheseBySpeed) wheel->SetLocalAngle(wheel->LocalAngle() + turn);
}
