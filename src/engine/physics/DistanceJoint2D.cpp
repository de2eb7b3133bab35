#include "engine/physics/DistanceJoint2D.h"

b2Joint* DistanceJoint2D::Make(b2World& world, const Ends& ends) {
  if (autoConfigureDistance) distance = Distance(ends.ownAnchor, ends.otherAnchor);
  return MakeRod(world, ends);
}

void DistanceJoint2D::Tune(b2Joint& joint) { TuneRod(joint, maxDistanceOnly ? 0 : distance, distance); }
