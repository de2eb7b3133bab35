#pragma once

#include "engine/physics/AnchoredJoint2D.h"

// A rod between two bodies, or a rope.
class DistanceJoint2D : public AnchoredJoint2D {
 public:
  bool autoConfigureDistance = true;  // from where both are at the beginning
  float distance = 1;
  bool maxDistanceOnly = false;  // a rope

 private:
  void Connect(const Ends& ends) override;
  b2Joint* Make(b2World& world, const Ends& ends) override { return MakeRod(world, ends); }
  void Tune(b2Joint& joint) override;
};
