/*
 * Makes and tunes a Box2D revolute joint whose limits count from the angle the bodies had to each
 * other in Connect(). That has to run before Make(), which derives the reference angle from it.
 */
#include "engine/physics/HingeJoint2D.h"

#include <box2d/b2_body.h>
#include <box2d/b2_revolute_joint.h>
#include <box2d/b2_world.h>

#include "engine/physics/Sane.h"

namespace {

constexpr float kMostTorque = 1e6f;

}  // namespace

void HingeJoint2D::Connect(const Ends& ends) { _beginning = ends.own->GetAngle() - ends.other->GetAngle(); }

b2Joint* HingeJoint2D::Make(b2World& world, const Ends& ends) {
  b2RevoluteJointDef definition;
  definition.bodyA = ends.other;
  definition.bodyB = ends.own;
  definition.localAnchorA = ends.other->GetLocalPoint({ends.otherAnchor.x, ends.otherAnchor.y});
  definition.localAnchorB = ends.own->GetLocalPoint({ends.ownAnchor.x, ends.ownAnchor.y});
  // Bodies that come back into the simulation have forgotten their full turns: it is the one within the
  // limits.
  const float angle = ends.own->GetAngle() - ends.other->GetAngle();
  const float middle = useLimits ? Sane(limits.lower + limits.upper) / 2 * kRadiansPerDegree : 0;
  // The remainder picks the full turn nearest to the middle of the limits. With limits 0 and 359
  // the middle is 179.5 degrees; a body now 10 degrees below its beginning gives a remainder of
  // 170.5, so the joint starts at 350 degrees, not at -10.
  definition.referenceAngle = angle - middle - std::remainder(angle - _beginning - middle, 2 * kPi);
  definition.collideConnected = enableCollision;
  return world.CreateJoint(&definition);
}

void HingeJoint2D::Tune(b2Joint& joint) {
  auto& hinge = static_cast<b2RevoluteJoint&>(joint);
  hinge.SetMotorSpeed(Sane(motor.speed) * kRadiansPerDegree);
  hinge.SetMaxMotorTorque(std::max(Sane(motor.maxTorque, kMostTorque), 0.0f));
  hinge.EnableMotor(useMotor);
  const float lower = Sane(limits.lower) * kRadiansPerDegree, upper = Sane(limits.upper) * kRadiansPerDegree;
  // Box2D asserts that lower is not above upper, so a reversed range turns the limits off instead.
  const bool isRange = lower <= upper;
  if (isRange) hinge.SetLimits(lower, upper);
  hinge.EnableLimit(useLimits && isRange);
}
