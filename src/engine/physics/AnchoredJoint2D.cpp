/*
 * Keeps a Box2D joint in line with the fields of an enabled component. OnEnable() hands it to the
 * Solver; TakeIn() then checks both bodies, works out the anchors, rebuilds the joint if needed
 * and ends with Tune(). Without two usable bodies the joint is taken out of the world, but the
 * connection is remembered, so Connect() does not run again when they return.
 */
#include "engine/physics/AnchoredJoint2D.h"

#include <box2d/b2_body.h>
#include <box2d/b2_distance_joint.h>
#include <box2d/b2_world.h>

#include "engine/objects/SceneObject.h"
#include "engine/physics/Sane.h"
#include "engine/physics/Solver.h"

void AnchoredJoint2D::OnEnable() { Solver::Get().Add(this); }
void AnchoredJoint2D::OnDisable() { Solver::Get().Remove(this); }

void AnchoredJoint2D::TakeIn(b2World& world, b2Body* ground) {
  const auto* body = Get<Rigidbody2D>();
  Settings settings;
  settings.own = body ? body->_solved : nullptr;
  // An id of 0 means the world. A body that is gone still has its id but tests false, so `other`
  // becomes null and the joint is removed.
  const bool isTiedToWorld = connectedBody.InstanceId() == 0;  // and not to a body that is gone
  settings.other = isTiedToWorld ? ground : connectedBody ? connectedBody->_solved : nullptr;
  if (!settings.own || !settings.other || settings.own == settings.other) return Remove(world);
  if (settings.own->GetType() != b2_dynamicBody && settings.other->GetType() != b2_dynamicBody) {
    return Remove(world);  // neither can follow
  }

  const Vector2 ownAnchor = Sane(transform->ToWorld(anchor).XY());
  const int other = connectedBody.InstanceId();
  // The optional starts empty and so differs even from 0: the first pass counts as new for a joint
  // to the world, too.
  const bool isNew = std::exchange(_connectedTo, other) != other;
  if (isNew && autoConfigureConnectedAnchor) {
    // Has to come before OtherAnchor(), which reads the result. With the own anchor at (3, 1) and
    // an unturned, unscaled body at (1, 1) this gives (2, 0).
    connectedAnchor = connectedBody ? connectedBody->transform->ToLocal(ownAnchor).XY() : ownAnchor;
  }
  const Ends ends{settings.other, settings.own, Sane(OtherAnchor()), ownAnchor};
  if (isNew) Connect(ends);

  settings.anchors = {anchor.x, anchor.y, connectedAnchor.x, connectedAnchor.y};
  settings.enableCollision = enableCollision;
  // Box2D fixes bodies, local anchors and collideConnected when a joint is created, so a change of
  // these needs a new one. The world positions in `ends` are not compared, or any movement would
  // rebuild it.
  if (!_solved || settings != _made) {
    Remove(world);
    _made = settings;
    _solved = Make(world, ends);
    _solved->GetUserData().pointer = reinterpret_cast<std::uintptr_t>(this);
  }
  Tune(*_solved);
}

Vector2 AnchoredJoint2D::OtherAnchor() const {
  return connectedBody ? connectedBody->transform->ToWorld(connectedAnchor).XY() : connectedAnchor;
}

void AnchoredJoint2D::Remove(b2World& world) {
  if (_solved) world.DestroyJoint(std::exchange(_solved, nullptr));
}

bool AnchoredJoint2D::IsBroken(float stepsPerSecond) const {
  // Box2D multiplies the last impulse by steps per second: 2 at 50 steps is a force of 100. An
  // infinite limit is not exceeded.
  return _solved && (_solved->GetReactionForce(stepsPerSecond).Length() > breakForce ||
                     std::abs(_solved->GetReactionTorque(stepsPerSecond)) > breakTorque);
}

// --- rods ---

b2Joint* AnchoredJoint2D::MakeRod(b2World& world, const Ends& ends) const {
  b2DistanceJointDef definition;
  definition.Initialize(ends.other, ends.own, {ends.otherAnchor.x, ends.otherAnchor.y},
                        {ends.ownAnchor.x, ends.ownAnchor.y});
  definition.collideConnected = enableCollision;
  return world.CreateJoint(&definition);
}

void AnchoredJoint2D::TuneRod(b2Joint& joint, float shortest, float longest) {
  auto& rod = static_cast<b2DistanceJoint&>(joint);
  // Box2D does not store less than b2_linearSlop. With a smaller value the comparison below would
  // fail on each call and keep both bodies awake.
  shortest = std::max(Sane(shortest), b2_linearSlop);
  longest = std::max(longest == kInfinity ? kFarthestSolved : Sane(longest), shortest);
  if (rod.GetMinLength() == shortest && rod.GetMaxLength() == longest) return;
  // SetMaxLength() does not go below the current minimum, so that is lowered first. Going from
  // 4..5 to 1..2 would otherwise leave the maximum at 4.
  rod.SetMinLength(0);
  rod.SetMaxLength(longest);
  rod.SetMinLength(shortest);
  rod.GetBodyA()->SetAwake(true);
  rod.GetBodyB()->SetAwake(true);
}
