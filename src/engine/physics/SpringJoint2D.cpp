/*
 * Tunes a distance joint as a soft spring, or as a stiff rod when the frequency is 0.
 */
#include "engine/physics/SpringJoint2D.h"

#include <box2d/b2_body.h>
#include <box2d/b2_distance_joint.h>

#include "engine/physics/Sane.h"

namespace {

constexpr float kMostSwings = 100;  // a second

}  // namespace

void SpringJoint2D::Connect(const Ends& ends) {
  if (autoConfigureDistance) distance = Distance(ends.ownAnchor, ends.otherAnchor);
}

void SpringJoint2D::Tune(b2Joint& joint) {
  auto& spring = static_cast<b2DistanceJoint&>(joint);
  const float swings = Clamp(Sane(frequency), 0, kMostSwings);
  // A spring may take any length from 0 up; for a rod both limits are the distance.
  TuneRod(joint, swings > 0 ? 0 : distance, swings > 0 ? kInfinity : distance);
  const float length = std::max(Sane(distance), b2_linearSlop);
  if (spring.GetLength() != length) spring.SetLength(length);
  float stiffness = 0, damping = 0;
  if (swings > 0) {
    // The result depends on the masses of both bodies, so each call works it out again.
    b2LinearStiffness(stiffness, damping, swings, std::max(Sane(dampingRatio), 0.0f), spring.GetBodyA(),
                      spring.GetBodyB());
  }
  // Compared before the new value is set, or the change would go unnoticed.
  if (stiffness != spring.GetStiffness()) spring.GetBodyB()->SetAwake(true);
  spring.SetStiffness(stiffness);
  spring.SetDamping(damping);
}
