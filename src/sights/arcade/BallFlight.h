#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Transform.h"

class Draggable;

// A ball on its way through the air: straight from one place to another, and a curve of heights on top.
//
//   for (BallFlight flight(from, to, yCurve, ballSpeed); flight.Move(ball);) co_await NextFrame();
class BallFlight {
 public:
  BallFlight(Vector2 from, Vector2 to, const AnimationCurve& heights, float speed);

  // False when the ball has come to its end.
  bool Move(Transform* ball);
  bool GoesRight() const { return _to.x > _from.x; }

 private:
  Vector2 _from, _to;
  AnimationCurve _heights;  // by the part of the way
  float _speed;             // units a second, along the straight line
  float _gone = 0;          // units
};

// In front of all that lies and stands, or back among it.
void SetInAir(const Draggable* ball, bool isInAir);

// Nobody has caught it: it falls on, and a little further.
void DropBall(Draggable* ball, bool toRight, float speed);
