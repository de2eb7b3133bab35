#pragma once

#include <optional>
#include <vector>

#include "engine/maths/Quaternion.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/physics/PhysicsMaterial2D.h"

class Collider2D;
class b2Body;

enum class BodyType : std::uint8_t {
  Dynamic,    // falls and is pushed
  Kinematic,  // moves only as it is told
  Static,
};
enum class CollisionDetection : std::uint8_t { Discrete, Continuous };
enum class SleepMode : std::uint8_t { Never, StartAwake, StartAsleep };
enum class ForceMode {
  Continuous,  // for a thirtieth of a second, whatever the frame rate
  Impulse,     // at once
};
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

  RUNTIME Vector2 velocity;           // units a second
  RUNTIME float angularVelocity = 0;  // degrees a second, counter-clockwise

  // A force counts in the next step, if the body is dynamic then. An impulse changes the velocity of a
  // dynamic one at once.
  void AddForce(Vector2 force, ForceMode mode = ForceMode::Continuous);
  void AddTorque(float torque, ForceMode mode = ForceMode::Continuous);
  void SetCenterOfMass(Vector2 local);  // where it lies in the middle of the colliders unless set

  bool IsAsleep() const;  // at rest until something touches it
  void Sleep();
  void WakeUp();

 private:
  friend class AnchoredJoint2D;
  friend class Solver;
  struct Push {
    Vector2 force;
    float torque = 0;
    float spin = 0;
  };
  void OnCreate() override;
  void OnEnable() override;
  void OnDisable() override;

  Push _push;
  std::optional<Vector2> _centerOfMass;
  b2Body* _solved = nullptr;         // while it is in the simulation
  std::vector<Collider2D*> _solids;  // that are parts of it there
  Vector2 _solvedPosition;           // these five as the last step left them
  Quaternion _solvedRotation;
  float _solvedAngle = 0;
  Vector2 _solvedVelocity;
  float _solvedSpin = 0;
  unsigned _version = 0;  // of its transform
  bool _isNew = true;
  bool _isMassOld = true;
  std::pair<bool, float> _massTaken;
};
