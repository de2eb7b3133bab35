#pragma once

#include "engine/physics/AnchoredJoint2D.h"

// Pulls and pushes two bodies until they are at their distance.
class SpringJoint2D : public AnchoredJoint2D {
 public:
  NOT_STORED bool autoConfigureDistance = true;  // from where both are at the beginning
  NOT_STORED float distance = 1;
  NOT_STORED float dampingRatio = 0;  // 1 swings no more
  NOT_STORED float frequency = 1;     // swings a second; 0 is a rod

 private:
  void Connect(const Ends& ends) override;
  b2Joint* Make(b2World& world, const Ends& ends) override { return MakeRod(world, ends); }
  void Tune(b2Joint& joint) override;
};
