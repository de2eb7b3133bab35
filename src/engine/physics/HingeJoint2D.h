#pragma once

#include "engine/physics/AnchoredJoint2D.h"

// Lets a body turn around a point of another one.
class HingeJoint2D : public AnchoredJoint2D {
 public:
  struct Motor {
    float speed = 0;  // degrees a second
    float maxTorque = 10000;
  };
  struct Limits {
    float lower = 0;  // degrees from where it was at the beginning
    float upper = 359;
  };
  Motor motor;
  bool useMotor = false;
  Limits limits;
  bool useLimits = false;

 private:
  void Connect(const Ends& ends) override;
  b2Joint* Make(b2World& world, const Ends& ends) override;
  void Tune(b2Joint& joint) override;

  float _beginning = 0;  // radians from the other body to its own
};
