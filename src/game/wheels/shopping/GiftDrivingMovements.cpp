/*
 * Moves the landscape past a car until the destination has reached it. Each frame either follows
 * the pedal or brakes, then moves the layers and gives the speed to the animator. Braking
 * announces the arrival once, and the component switches itself off when the speed is almost gone.
 */
#include "game/wheels/shopping/GiftDrivingMovements.h"

#include "engine/animation/Animator.h"
#include "engine/time/Time.h"
#include "framework/rooms/RoomManager.h"

namespace {

void MoveRight(Transform* layer, float distance) {
  layer->SetPosition(layer->Position() + Vector3{distance, 0, 0});
}

}  // namespace

void GiftDrivingMovements::OnStart() {
  _currentSpeed = _slowSpeed;
  for (const Transform* layer : _moveThese) _furthestPoint = std::max(_furthestPoint, layer->Position().z);
  _carAnimator = _car->Get<Animator>();
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnSimpleUnfocusFocus += {this, &GiftDrivingMovements::ArriveAgain};
  }
}

// While the app is away no door leads anywhere. A car that had just arrived has to say so once more.
void GiftDrivingMovements::ArriveAgain() {
  if (_isArrived) Arrived.Invoke();
}

void GiftDrivingMovements::SetAcceleration(bool value) {
  _accelerated = value;
  (value ? Accelerate : Deaccelerate).Invoke();
}

void GiftDrivingMovements::OnUpdate() {
  _car->transform->Position().x < _destination->Position().x ? ChangeSpeed() : Brake();
  MoveOnPath();
  if (_carAnimator) _carAnimator->SetFloat("speed", _currentSpeed);
}

void GiftDrivingMovements::ChangeSpeed() {
  const float change = Time::Frame() / _accelerationTime;
  // With an acceleration time of 2 seconds and a frame of 0.02, a held pedal adds 0.01, and a
  // released one takes as much away. The curve then turns this share into a speed between slow and
  // fast.
  _currentAcceleration = Clamp01(_currentAcceleration + (_accelerated ? change : -change));
  _currentSpeed = Lerp(_slowSpeed, _fastSpeed, _accelerationCurve.Evaluate(_currentAcceleration));
}

void GiftDrivingMovements::Brake() {
  if (!std::exchange(_isArrived, true)) Arrived.Invoke();
  _currentSpeed *= 1 - Time::PartOfWay(1 - _stoppingMultiplier);
  // Multiplying only brings the speed closer to 0, so it is compared approximately.
  if (Approximately(_currentSpeed, 0)) SetEnabled(false);
}

void GiftDrivingMovements::MoveOnPath() const {
  const float way = _currentSpeed * Time::Frame();
  for (Transform* layer : _moveThese) {
    // If the deepest layer is at z 10, a layer at 0 goes the whole way, one at 5 half of it, and
    // the deepest none.
    MoveRight(layer, way * (1 - InverseLerp(0, _furthestPoint, layer->Position().z)));
  }
  MoveRight(_frontLayer, way * _frontMultiplier);
}
