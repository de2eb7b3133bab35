#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"

// Something that a finger can press. Positions are those of the finger in the world, `pointerID` is its
// number from press to release, and `pointerIndex` its place among this frame's touches.
class IInput {
 public:
  virtual ~IInput() = default;
  virtual void PointerDown(Vector2 worldPosition, int pointerID, int pointerIndex) = 0;
  // Discarded when it was taken from the finger: position and index are 0 then.
  virtual void PointerUp(Vector2 worldPosition, int pointerID, int pointerIndex, bool discarded) = 0;
  virtual void PointerHold(Vector2 worldPosition, int pointerID, int pointerIndex) = 0;  // every frame
  // Asked before each PointerHold. False leaves the finger's moves to the room, which scrolls with them.
  virtual bool ShouldIgnoreBackground(Vector2 worldPosition, int pointerID, int pointerIndex) = 0;
};

// What those who listen to an input learn about a finger.
struct DownInputData {
  Vector2 worldPosition;
  int pointerIndex = 0;
  Ref<IInput> target;
};
struct HoldInputData {
  Vector2 worldPosition;
  int pointerIndex = 0;
  Ref<IInput> target;
};
struct DragInputData {
  Vector2 worldPosition;
  Vector2 worldDelta;  // of this step
  int pointerIndex = 0;
  Ref<IInput> target;
};
struct UpInputData {
  Vector2 worldPosition;
  int pointerIndex = 0;
  bool isTap = false;
  bool discarded = false;
  Ref<IInput> target;
};
