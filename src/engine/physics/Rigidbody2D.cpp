/*
 * Joins the Solver while enabled and gathers forces in _push for the next step. An impulse changes
 * the velocity directly once the mass is known.
 */
#include "engine/physics/Rigidbody2D.h"

#include <box2d/b2_body.h>

#include "engine/objects/World.h"
#include "engine/physics/Solver.h"

void Rigidbody2D::OnCreate() { ++World::Get().hierarchyChanges; }  // colliders look for their body again
void Rigidbody2D::OnEnable() { Solver::Get().Add(this); }
void Rigidbody2D::OnDisable() { Solver::Get().Remove(this); }

namespace {

// All of it acts in the next step, however short that is.
float ForStep() { return float(FrameLoop::FrameRate()) / 30; }

}  // namespace

void Rigidbody2D::AddForce(Vector2 force, ForceMode mode) {
  // An automatic mass can be read only from a body in the simulation, and only while it is not out
  // of date.
  const bool isWeighed = !useAutoMass || (_solved && !_isMassOld);
  if (mode == ForceMode::Continuous) {
    // At 60 frames a second the force is doubled, so one step of 1/60 second pushes as much as
    // 1/30 second would.
    _push.force += force * ForStep();
  } else if (!isWeighed) {
    _push.force += force * float(FrameLoop::FrameRate());  // as much in one step
  } else if (bodyType == BodyType::Dynamic) {
    const float moved = useAutoMass ? _solved->GetMass() : mass;
    // A mass of 0 or less counts as 1, which avoids dividing by zero.
    velocity += force / (moved > 0 ? moved : 1);
  }
}

void Rigidbody2D::AddTorque(float torque, ForceMode mode) {
  // Unlike the impulse of a force, that of a torque always waits in _push.
  mode == ForceMode::Impulse ? _push.spin += torque : _push.torque += torque * ForStep();
}

void Rigidbody2D::SetCenterOfMass(Vector2 local) {
  _centerOfMass = local;
  _isMassOld = true;
}

bool Rigidbody2D::IsAsleep() const { return _solved && !_solved->IsAwake(); }

void Rigidbody2D::Sleep() {
  velocity = {};
  angularVelocity = 0;
  if (_solved) _solved->SetAwake(false);
}

void Rigidbody2D::WakeUp() {
  if (_solved) _solved->SetAwake(true);
}
