/*
 * Gathers bodies from trigger reports, then pushes and slows each one in the physics step and
 * forgets them all. A body has to be reported again before the next step to be pushed again.
 */
#include "engine/physics/AreaEffector2D.h"

#include "engine/maths/Lists.h"
#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/time/Random.h"
#include "engine/time/Time.h"

void AreaEffector2D::Meet(const ContactReport& report) {
  if (!report.body || !IsEnabled() || !report.own->usedByEffector || report.own->object != object) return;
  if (useColliderMask && !colliderMask.Contains(report.collider->object->layer)) return;
  // A Ref, since the body may be gone by the time of the step, which skips it then.
  const Ref<Rigidbody2D> body = report.body;
  if (!Contains(_inside, body)) _inside.push_back(body);
}

void AreaEffector2D::OnPhysicsStep() {
  const float radians = (forceAngle + (useGlobalAngle ? 0 : transform->Angle())) * kRadiansPerDegree;
  for (Rigidbody2D* body : _inside) {
    if (!body) continue;
    const float magnitude = forceMagnitude + (forceVariation == 0 ? 0 : Random::Range(0.0f, forceVariation));
    body->AddForce(Vector2{std::cos(radians), std::sin(radians)} * magnitude * Time::Thirtieths());
    // Dividing slows without turning the motion around, however large a positive drag is: drag 2
    // with a Frame() of 0.02 divides by 1.04.
    body->velocity /= 1 + drag * Time::Frame();
    body->angularVelocity /= 1 + angularDrag * Time::Frame();
  }
  _inside.clear();
}
