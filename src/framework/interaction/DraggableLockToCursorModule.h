#pragma once

#include "engine/maths/Vector.h"

class DraggableBase;

// Keeps an item under the finger, at the point where it was gripped. Items that the finger would hide are
// lifted a little above it.
class DraggableLockToCursorModule {
 public:
  explicit DraggableLockToCursorModule(DraggableBase* draggable) : _draggable(draggable) {}

  void HandlePositionLockPointerDown(Vector2 grip);  // where the finger took hold of it
  void CatchUp(Vector2 way);                         // by which the finger is ahead, while it is lifted
  void HandlePositionLockPointerHold(Vector2 worldPosition, int pointerIndex);
  void HandlePositionLockPointerUp();

 private:
  Vector2 Lift(Vector2 grip) const;

  DraggableBase* _draggable;
  Vector2 _pointerDownOffset;          // from the finger to the item
  Vector2 _pointerHoldOffset;          // the lift
  Vector2 _behind;                     // where it is before the lift
  float _offsetAnimationProgress = 0;  // of the lift, 0..1
};
