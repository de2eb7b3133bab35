#pragma once

#include "engine/maths/Rect.h"

class DraggableBase;
class RoomManager;

// Takes the camera along when an item is held at the edge of what it shows.
class DraggableCameraMovementModule {
 public:
  explicit DraggableCameraMovementModule(DraggableBase* draggable) : _draggable(draggable) {}

  // Half the width of the item: with its own edge it reaches that of the view.
  void SetTriggerOffset(float offset) { _triggerOffset = offset; }
  void MoveCamera(RoomManager& rooms) const;  // one step

 private:
  float HorizontalStep(const Rect& view) const;
  float VerticalStep(const Rect& view) const;

  DraggableBase* _draggable;
  float _triggerOffset = 0;
};
