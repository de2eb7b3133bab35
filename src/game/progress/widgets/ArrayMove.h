#pragma once

#include "engine/maths/AnimationCurve.h"
#include "engine/objects/Task.h"
#include "engine/objects/Transform.h"

// Sends several things to one place, one after the other, such as a shine over a page.
class ArrayMove : public Component {
 public:
  std::vector<Ref<Transform>> moveTargets;
  AnimationCurve moveShape = AnimationCurve::Linear();
  float moveDuration = 2;  // seconds
  Vector2 moveTo;          // relative to their parent

  Task<> StartMove();  // over when the last one is on its way
  void ResetTargets();

 private:
  void OnCreate() override;
  Task<> MoveObject(int targetIndex);

  std::vector<Vector2> _initialPositions;
};
