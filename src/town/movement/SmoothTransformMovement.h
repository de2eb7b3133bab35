#pragma once

#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/Event.h"
#include "engine/objects/Routine.h"

// Flies or swims about in a part of the room, each time another way, and comes back to where it began.
class SmoothTransformMovement : public Component {
 public:
  Vector2 xPosRange;  // in the world, from the least to the most
  Vector2 yPosRange;
  Ref<Transform> transformToMove;
  float durationMultiplier = 0.8f;  // seconds per world unit
  bool useFlipping = false;
  bool flipX = false;  // of its picture, on the way to the right
  float onTapDurationMultiplier = 0.2f;

  Event<> OnMovementStarted, OnMovementEnded;

  void StartMovement();
  void StopMovement() { StopRoutines(); }     // where it is; nobody hears of it
  void SpeedUpMovement(float slowDownDelay);  // darts another way, and calms down in so many seconds
  void SlowDownMovement() { _duration = durationMultiplier; }  // at once

 private:
  void OnStart() override;
  std::vector<Vector2> GenerateRoad() const;
  Routine FlyAnimation(std::vector<Vector2> road);
  Routine YSlowDown(float seconds);
  void Face(bool right);
  void Rest();
  void GoOn();

  float _duration = 0.9f;  // seconds per world unit, at the moment
  Vector3 _startPosition;
  Vector3 _restedAt;
  RoutineHandle _flight;
};
