#pragma once

#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"

// Pushes and spins the body of its target. From then on that falls and is pushed by others, so this is not
// for things that children carry.
class ActionPhysics2D : public ActionBase {
 public:
  struct Module {
    enum class Type { AddForce = 0, AddTorque = 1, AddVelocity = 2, SetVelocity = 3 };

    Type type = Type::AddForce;
    bool enabled = true;
    ForceMode mode = ForceMode::Continuous;
    Vector2 value1, value2;         // anything between them; a torque is in x
    bool randomXDirection = false;  // or the other way
    bool randomYDirection = false;
    FrameworkEvent events;  // after the push
  };

  std::vector<Module> modules;

  void Execute() override;
  void Revert() override;  // there is no way back: it warns
  void ExecuteModule(INDEX_OF(modules) int index);

 private:
  void Init();

  Ref<Rigidbody2D> _body;
};
