/*
 * Measures the rod's length between the anchors when connecting; a rope passes 0 as its lower
 * length.
 */
#include "engine/physics/DistanceJoint2D.h"

void DistanceJoint2D::Connect(const Ends& ends) {
  if (autoConfigureDistance) distance = Distance(ends.ownAnchor, ends.otherAnchor);
}

void DistanceJoint2D::Tune(b2Joint& joint) { TuneRod(joint, maxDistanceOnly ? 0 : distance, distance); }
