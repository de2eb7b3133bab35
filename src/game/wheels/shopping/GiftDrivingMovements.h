#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/objects/SceneObject.h"
#include "framework/events/FrameworkEvent.h"

class Animator;

// A drive: the car stands still, and the landscape goes by, the slower the deeper it lies. As long as the
// pedal is held the drive gets faster; otherwise it goes on at a crawl. Speeds are the landscape's, in units
// a second, so they are negative for a car that drives to the right.
class GiftDrivingMovements : public Component {
 public:
  NOT_STORED Ref<Transform> _destination;             // moves with the landscape
  NOT_STORED Ref<SceneObject> _car;                   // its animator hears of the "speed"
  NOT_STORED std::vector<Ref<Transform>> _moveThese;  // the deepest one stands still
  NOT_STORED Ref<Transform> _frontLayer;
  NOT_STORED float _frontMultiplier = 1;  // how much faster that one is
  NOT_STORED float _slowSpeed = 0.2f, _fastSpeed = 1;
  NOT_STORED float _stoppingMultiplier = 0.5f;  // what is left of the speed after a thirtieth of a second
  NOT_STORED float _accelerationTime = 1;       // seconds
  NOT_STORED AnimationCurve _accelerationCurve = AnimationCurve::EaseInOut();
  NOT_STORED FrameworkEvent Accelerate, Deaccelerate;  // the pedal goes down and up
  NOT_STORED FrameworkEvent Arrived;                   // the car is at _destination, and brakes

  void SetAcceleration(bool value);  // by the pedal
  float Speed() const { return _currentSpeed; }

 private:
  void OnStart() override;
  void OnUpdate() override;
  void Brake();
  void ArriveAgain();
  void ChangeSpeed();
  void MoveOnPath() const;

  bool _accelerated = false;
  bool _isArrived = false;
  float _currentAcceleration = 0;  // 0 to 1
  float _currentSpeed = 0;
  float _furthestPoint = 0;
  Ref<Animator> _carAnimator;
};
