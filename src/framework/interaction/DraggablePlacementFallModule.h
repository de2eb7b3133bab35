#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Routine.h"

class Draggable;
class PlacementCollider;

// Decides what becomes of an item that nobody holds: it stays on the surface under it, falls or flies.
class DraggablePlacementFallModule {
 public:
  explicit DraggablePlacementFallModule(Draggable* draggable) : _draggable(draggable) {}

  void SetInitialPlacement();
  void BeginFall();  // and stays in its room
  // Let go by a finger of that speed, in world units in a thirtieth of a second.
  void TryToPlace(Vector2 worldPosition, Vector2 speed);
  // Behind a car nobody would find it again, also if its edge peeps out. What can be carried away hides
  // nothing.
  bool IsHidden() const;

 private:
  bool HasLeftRoom() const;
  Draggable* FindDraggableUnderMe(Vector2 worldPosition) const;
  PlacementCollider* RaycastForPlacementCollider() const;
  void Place(PlacementCollider* surface);
  void Drop(Draggable* under, Vector2 speed);
  void Fall(Draggable* under);
  bool Throw(Vector2 speed);

  Draggable* _draggable;
  RoutineHandle _watch;
};
