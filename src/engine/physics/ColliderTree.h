#pragma once

#include <memory>
#include <vector>

#include "engine/physics/ColliderShape.h"
#include "engine/physics/Physics.h"

class b2DynamicTree;

// All enabled colliders, sorted by place.
class ColliderTree {
 public:
  ColliderTree();
  ~ColliderTree();
  static ColliderTree& Get();

  void Add(Collider2D* collider);
  void Remove(Collider2D* collider);
  void Update(Collider2D* collider);

  const std::vector<Collider2D*>& Colliders() const { return _colliders; }
  // Calls visit(Collider2D*) for all whose boxes overlap that of the shape.
  enum class Among { All, Triggers };
  template <class Visit>
  void VisitOverlapping(const ColliderShape& shape, Among among, Visit&& visit) {
    Find(shape.min, shape.max, among);
    for (Collider2D* collider : _found) visit(collider);
  }

  struct Filter {
    LayerMask layers;
    Physics::Triggers triggers = Physics::Triggers::Include;
    const Collider2D* caster = nullptr;

    bool Lets(const Collider2D& collider) const;
  };
  Physics::Hits Contain(Vector2 point, const Filter& filter);
  Physics::Hits Cast(const ColliderShape& shape, Vector2 direction, float distance, const Filter& filter);

 private:
  void Settle();
  static void TakeOut(Collider2D* collider);
  void Find(Vector2 min, Vector2 max, Among among = Among::All);

  std::unique_ptr<b2DynamicTree> _solids, _triggers;  // apart: most solid things only look for triggers
  std::vector<Collider2D*> _colliders;
  std::vector<Collider2D*> _waiting;  // for their new place
  std::vector<Collider2D*> _found;
};
