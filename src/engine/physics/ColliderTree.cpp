#include "engine/physics/ColliderTree.h"

#include <box2d/b2_dynamic_tree.h>

#include <algorithm>

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<ColliderTree> tree;

constexpr float kUnlimited = 1e6f;

b2AABB BoxOf(Vector2 min, Vector2 max) { return {{min.x, min.y}, {max.x, max.y}}; }

}  // namespace

ColliderTree::ColliderTree() : _tree(std::make_unique<b2DynamicTree>()) {}
ColliderTree::~ColliderTree() = default;
ColliderTree& ColliderTree::Get() { return *tree; }

void ColliderTree::Add(Collider2D* collider) {
  collider->_isInTree = true;
  _colliders.push_back(collider);
}

void ColliderTree::Remove(Collider2D* collider) {
  std::erase(_colliders, collider);
  if (collider->_leaf >= 0) _tree->DestroyProxy(collider->_leaf);
  collider->_leaf = -1;
  collider->_isInTree = false;
  if (collider->_isWaiting) std::erase(_waiting, collider);
  collider->_isWaiting = false;
}

void ColliderTree::Update(Collider2D* collider) {
  if (collider->_isWaiting) return;
  collider->_isWaiting = true;
  _waiting.push_back(collider);
}

void ColliderTree::Settle() {
  for (Collider2D* collider : _waiting) {
    collider->_isWaiting = false;
    const ColliderShape& shape = collider->Shape();
    int& leaf = collider->_leaf;
    if (shape.IsEmpty()) {
      if (leaf >= 0) _tree->DestroyProxy(leaf);
      leaf = -1;
    } else if (leaf < 0) {
      leaf = _tree->CreateProxy(BoxOf(shape.min, shape.max), collider);
    } else {
      _tree->MoveProxy(leaf, BoxOf(shape.min, shape.max), {0, 0});
    }
  }
  _waiting.clear();
}

bool ColliderTree::Filter::Lets(const Collider2D& collider) const {
  if (!layers.Contains(collider.object->layer)) return false;
  if (collider.isTrigger && triggers == Physics::Triggers::Skip) return false;
  if (&collider == caster) return false;
  const Rigidbody2D* body = collider.Body();
  return !body || (body->simulated && (!caster || caster->Body() != body));
}

void ColliderTree::Find(Vector2 min, Vector2 max) {
  Settle();
  _found.clear();
  struct {
    const b2DynamicTree& tree;
    std::vector<Collider2D*>& found;
    bool QueryCallback(int leaf) {
      found.push_back(static_cast<Collider2D*>(tree.GetUserData(leaf)));
      return true;
    }
  } callback{*_tree, _found};
  _tree->Query(&callback, BoxOf(min, max));
}

Physics::Hits ColliderTree::Contain(Vector2 point, const Filter& filter) {
  Physics::Hits hits;
  Find(point, point);
  for (Collider2D* collider : _found) {
    if (filter.Lets(*collider) && collider->Shape().Contains(point)) hits.Add({collider, 0, point});
  }
  return hits;
}

Physics::Hits ColliderTree::Cast(const ColliderShape& shape, Vector2 direction, float distance,
                                 const Filter& filter) {
  Physics::Hits hits;
  if (shape.IsEmpty()) return hits;
  direction = direction.Normalized();
  distance = direction.SquaredLength() == 0 ? 0 : Clamp(distance, 0, kUnlimited);
  const Vector2 way = direction * distance;
  const Vector2 min = shape.min + Vector2{std::min(way.x, 0.0f), std::min(way.y, 0.0f)};
  const Vector2 max = shape.max + Vector2{std::max(way.x, 0.0f), std::max(way.y, 0.0f)};
  Find(min, max);
  for (Collider2D* collider : _found) {
    if (!filter.Lets(*collider)) continue;
    const auto impact = shape.Cast(direction, distance, collider->Shape());
    if (impact) hits.Add({collider, impact->distance, impact->point});
  }
  return hits;
}
