#pragma once

#include <memory>
#include <vector>

#include "engine/physics/Physics.h"

class b2DynamicTree;
class ColliderShape;

// All enabled colliders, sorted by place.
class ColliderTree {
 public:
  ColliderTree();
  ~ColliderTree();
  static ColliderTree& Get();

  void Add(Collider2D* collider);
  void Remove(Collider2D* collider);
  void Update(Collider2D* collider);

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
  template <class Visit>
  void VisitBox(Vector2 min, Vector2 max, Visit&& visit);

  std::unique_ptr<b2DynamicTree> _tree;
  std::vector<Collider2D*> _waiting;  // for their new place
};
