#pragma once

#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"

// Arms, ears and tails that stay behind when their body moves, and swing back when it rests.
class Limbs : public Component {
 public:
  enum class FlipConsidering {
    Parent = 0,  // mirrored when the parent is
    Self = 1,
    None = 2,
  };

  // One limb. It turns about its own place; angles are those of the world, in degrees.
  class Module {
   public:
    bool active = true;
    MAYBE Ref<Transform> transform;
    float defaultRotation = 0;
    float capturedRotation = 0;
    float lowerLimit = -45;
    float upperLimit = 45;
    bool discreetUpdate = true;  // leaves out what nobody would see
    float rotationSpeed = 1;
    float horizontalBalance = 0;  // the side it hangs on: negative left, positive right
    bool mirrorInertia = false;
    float offset = 0;
    MAYBE Ref<Transform> lookAtTransform;  // points there instead

    Module() = default;
    Module(Transform* limb, float rest, float lowest, float highest, float speed, float balance,
           bool isMirrored, bool isDiscreet);

    // Answer whether it was turned. `speed` 1 turns it all the way.
    bool Rotate(float speed, float angle, bool relativeInertia, bool flipped);
    bool Rotate(float speed, bool relativeInertia, bool flipped) {
      return Rotate(speed, defaultRotation, relativeInertia, flipped);
    }
    float SafeAngle(float angle, bool flipped) const;
  };

  std::vector<Module> limbs;
  float minSpeedFactor = 0.1f;  // units in a thirtieth of a second from which it counts as moving
  float maxSpeedFactor = 3;     // and at which limbs swing fastest
  Vector2 moveDelta;            // of the last frame in which it moved
  FlipConsidering considerFlip = FlipConsidering::Parent;

  bool Frozen() const { return _frozen; }
  void SetFreeze(bool freeze) { _frozen = freeze; }
  bool IsFlipped() const;
  bool IsModuleGlobalyFlipped(const Module& module) const;

  void SetToDefaults(bool capturePose);
  void CapturePose();
  void SetFromCapture();

 private:
  void OnEnable() override { _hasPlace = false; }
  void OnStart() override;
  void OnUpdate() override;
  void Lean(Vector2 way, float distance);

  STORED bool _isSaved = false;  // has had its default pose
  STORED bool _isMoving = false;
  STORED bool _frozen = false;

  bool _hasPlace = false;
  Vector3 _lastPosition;
};
