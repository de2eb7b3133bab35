#pragma once

#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"

// Turns the picture of a held item to a point, and mirrors it when the point lies to the left.
class RUNTIME ModuleDraggableLookAt {
 public:
  bool isLookingAt = false;
  float animateSpeed = 1;

  ModuleDraggableLookAt() = default;
  explicit ModuleDraggableLookAt(float speed) : animateSpeed(speed) {}

  // One step, to be called in each frame. The limits are degrees up from the side that it looks to.
  void LookAt(const Component* origin, const Component* target, Vector2 clampRotation);
  void StopLookAt(float resetToRotation = 0);

 private:
  Ref<Transform> _target;  // the first one ever
  float _startLerp = 0;    // it begins slowly
  Vector3 _originalScale = Vector3::kOne;
};
