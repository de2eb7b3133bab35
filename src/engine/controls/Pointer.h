#pragma once

#include "engine/maths/Vector.h"

class SceneObject;

// What a finger does on a control. Whoever passes it on may change a copy.
struct PointerEvent {
  int finger = 0;
  Vector2 position;  // pixels from the lower left corner of the screen
  Vector2 pressPosition;
  Vector2 movement;              // since the last frame
  SceneObject* under = nullptr;  // the control in front at this place
  float seconds = 0;             // since it went down
  bool isCancelled = false;  // the press came to nothing: the finger drags something else now, or was lost
};

// Components of the touched control take these, or those of the nearest object above it that has some. A
// finger that goes down on any control is taken: the things in the room never learn of it.

class IPointerPress {
 public:
  virtual void OnPointerDown(const PointerEvent& event) = 0;
  virtual void OnPointerUp(const PointerEvent& event) = 0;  // wherever the finger is by then

 protected:
  ~IPointerPress() = default;
};

// Down and up again on the same control.
class IPointerClick {
 public:
  virtual void OnPointerClick(const PointerEvent& event) = 0;

 protected:
  ~IPointerClick() = default;
};

// From when the finger has moved a little. It ends a press of what lies on it, so that a list can be dragged
// by its buttons.
class IPointerDrag {
 public:
  virtual void OnBeginDrag(const PointerEvent& event) = 0;
  virtual void OnDrag(const PointerEvent& event) = 0;
  virtual void OnEndDrag(const PointerEvent& event) = 0;

 protected:
  ~IPointerDrag() = default;
};
