#pragma once

#include "engine/maths/Rect.h"
#include "engine/objects/Component.h"

// Does something to whatever touches the colliders of its object that are marked as used by an effector.
class Effector2D : public Component {
 public:
  NOT_STORED bool useColliderMask = true;
  NOT_STORED LayerMask colliderMask{-1};
};

// Settings of surfaces that let things through from below. Nothing in the game's content needs them to.
class PlatformEffector2D : public Effector2D {
 public:
  float rotationalOffset = 0;
  bool useOneWay = true;
  bool useOneWayGrouping = false;
  float surfaceArc = 180;
  bool useSideFriction = false;
  bool useSideBounce = false;
  float sideArc = 1;
};

// Settings of conveyor belts. Nothing in the game's content moves by them.
class SurfaceEffector2D : public Effector2D {
 public:
  float speed = 1;
  float speedVariation = 0;
  float forceScale = 0.1f;
  bool useContactForce = false;
  bool useFriction = true;
  bool useBounce = true;
};
