/*
 * Applies a list of pushes to a Rigidbody2D found below the target. Execute goes through the
 * modules in order; for each, ExecuteModule makes sure of the body, draws an x and a y, applies
 * them as the type says and then invokes the module's events.
 */
#include "framework/actions/ActionPhysics2D.h"

#include "engine/time/Random.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

namespace {

float Between(float a, float b, bool anyDirection) {
  // 2 and 5 give a value between them or, half the time when any direction is allowed, one between
  // -5 and -2.
  const float value = Random::Range(a, b);
  return anyDirection && Random::Value() < 0.5f ? -value : value;
}

}  // namespace

void ActionPhysics2D::Init() {
  if (!target) target = transform;
  // The body found before is kept until the target is one that it does not lie below.
  if (_body && _body->transform->IsBelow(target)) return;
  _body = target->object->GetBelow<Rigidbody2D>(Inactive::Include);
  if (_body) return;
  Debug::LogErrorCat("No Rigidbody2D found on ", target->object->name, " on on its children.");
  // Makes ExecuteModule return before it uses the missing body.
  SetEnabled(false);
}

void ActionPhysics2D::Execute() {
  for (int i = 0; i < Count(modules); ++i) ExecuteModule(i);
}

void ActionPhysics2D::Revert() {
  Debug::LogWarningCat("Revert doesn't do anything in ", Class().SimpleName());
}

void ActionPhysics2D::ExecuteModule(int index) {
  Init();
  Module* found = At(modules, index);
  if (!IsEnabled() || !found || !found->enabled) return;
  Module& module = *found;
  const float x = Between(module.value1.x, module.value2.x, module.randomXDirection);
  const float y = Between(module.value1.y, module.value2.y, module.randomYDirection);
  _body->bodyType = BodyType::Dynamic;
  switch (module.type) {
    case Module::Type::AddForce:
      _body->AddForce({x, y}, module.mode);
      break;
    case Module::Type::AddTorque:
      _body->AddTorque(x, module.mode);
      break;
    case Module::Type::AddVelocity:
      _body->velocity += {x, y};
      break;
    case Module::Type::SetVelocity:
      _body->velocity = {x, y};
      break;
  }
  module.events.Invoke();
}
