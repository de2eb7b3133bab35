#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"

// A cabin far behind that goes up and down its cable for ever, with a pause at each end.
class MoveTransformByCurve : public Component {
 public:
  AnimationCurve movementCurve;        // of the height, on the way out
  AnimationCurve revertMovementCurve;  // of the height on the way back, and of its scale
  float animationDuration = 10;        // seconds, one way
  Vector2 scaleRange{0.8f, 0.3f};      // at home, at the end
  Vector2 endPosition;                 // local

  void Execute();
  void Revert();

 private:
  void OnStart() override { Execute(); }
  void Go(Vector2 to, const AnimationCurve& height, float scale, void (MoveTransformByCurve::*then)());
};
