#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/physics/PhysicsMaterial2D.h"

enum class BodyType : std::uint8_t {
  Dynamic,    // falls and is pushed
  Kinematic,  // moves only as it is told
  Static,
};
enum class CollisionDetection : std::uint8_t { Discrete, Continuous };
enum class SleepMode : std::uint8_t { Never, StartAwake, StartAsleep };
enum class Interpolation : std::uint8_t { None, Interpolate, Extrapolate };

// Moves its object, and all colliders on it and below it up to the next body, by the laws of physics.
class Rigidbody2D : public Component {
 public:
  BodyType bodyType = BodyType::Dynamic;
  bool simulated = true;  // false while it is held: it meets nobody and is not found, but can still cast
  Ref<PhysicsMaterial2D> material;  // of colliders without their own
  bool useAutoMass = false;         // by the size of its colliders
  float mass = 1;
  float linearDrag = 0;
  float angularDrag = 0.05f;
  float gravityScale = 1;
  CollisionDetection collisionDetection = CollisionDetection::Discrete;
  SleepMode sleepMode = SleepMode::StartAwake;
  Interpolation interpolation = Interpolation::None;
  std::uint8_t constraints = 0;  // bits: 1 no movement in x, 2 none in y, 4 no rotation

 private:
  void OnCreate() override;
};
