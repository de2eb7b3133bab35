#pragma once

#include "engine/physics/BoxCollider2D.h"
#include "framework/interaction/PlacementCollider.h"

class Draggable;

// Remembers on which surface its item came to rest, and tells whether it lies wholly inside: the cake in the
// box, not on its rim.
class DraggableInsideColliderChecker : public Component {
 public:
  enum class ColliderType { PolygonCollider = 0, EdgeCollider = 1 };

  ColliderType colliderType = ColliderType::PolygonCollider;
  MAYBE Ref<BoxCollider2D> colliderToTest;  // the item's drag collider unless set

  bool CheckIfInsideOrOnCollider();
  bool IsOnPlacementCollider() const { return static_cast<bool>(_currentPlacementCollider); }
  bool IsOnEdgeCollider() const;

 protected:
  void OnStart() override;

  Ref<Draggable> draggable;

 private:
  void Placed(PlacementCollider* surface) { _currentPlacementCollider = surface; }
  void Moved() { _currentPlacementCollider = nullptr; }
  void Fell(const ContactReport& contact);

  STORED Ref<PlacementCollider> _currentPlacementCollider;
};
