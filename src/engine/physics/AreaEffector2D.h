#pragma once

#include <vector>

#include "engine/objects/Ref.h"
#include "engine/physics/Effector2D.h"
#include "engine/physics/Rigidbody2D.h"

enum class EffectorTarget { Rigidbody, Collider };

// Pushes all bodies that are inside its triggers.
class AreaEffector2D : public Effector2D {
 public:
  bool useGlobalAngle = false;  // or the force turns with the object
  float forceAngle = 0;
  float forceMagnitude = 10;
  float forceVariation = 0;  // up to so much more, by chance
  EffectorTarget forceTarget = EffectorTarget::Rigidbody;
  float drag = 0;
  float angularDrag = 0;

 private:
  void OnTriggerEnter(const ContactReport& report) override { Meet(report); }
  void OnTriggerStay(const ContactReport& report) override { Meet(report); }
  void OnPhysicsStep() override;
  void Meet(const ContactReport& report);

  std::vector<Ref<Rigidbody2D>> _inside;  // each body once, however many colliders it has
};
