#pragma once

#include <span>
#include <vector>

#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"

class Collider2D;
class Draggable;
class PlacementCollider;

// Finds the floor that an item falls onto, lets it through whatever is in the way, and sets it down there.
class DraggableFallCollidersModule {
 public:
  explicit DraggableFallCollidersModule(Draggable* draggable) : _draggable(draggable) {}

  // False when there is no floor at all, or the item has no foot.
  bool DetermineFallCollider(std::span<Collider2D* const> collidersToIgnore);
  void PassThrough(Vector2 way);  // whatever is in it
  void StopIgnoring();
  PlacementCollider* FloorAt(const Collider2D* collider) const;  // nullptr when it cannot lie there
  bool HasFloorBelow(const Collider2D* landedOn) const;
  void SetYPositionOnCollider(Collider2D* landedOn);

 private:
  PlacementCollider* GetPlacementColliderToFallOn(Vector2 direction);
  PlacementCollider* FindFloorFromBelow();
  PlacementCollider* FindFloorBeside();
  void PlaceOnTopOfCollider(PlacementCollider* floor);
  void JoinItemsOn(PlacementCollider* floor);
  bool IsJustBelow(const Collider2D* floor) const;
  void SetYPositionOn(const Collider2D* landedOn);
  void Ignore(Collider2D* collider);

  Draggable* _draggable;
  std::vector<Ref<Collider2D>> _ignored;
};
