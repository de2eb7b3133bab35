#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"

// Settings of a body that is pulled to a point. Nothing in the game's content moves by it.
class TargetJoint2D : public Component {
 public:
  Vector2 anchor;
  Vector2 target;
  bool autoConfigureTarget = true;
  float maxForce = 10000;
  float dampingRatio = 1;
  float frequency = 5;
  float breakForce = kInfinity;
};
