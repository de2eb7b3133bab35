/*
 * Finds colliders by place, with one Box2D tree for solids and one for triggers. Changed colliders
 * wait in a list until Find() calls Settle(), so many moves between two queries cost one update.
 * The trees yield only candidates by their boxes; Contain() and Cast() then apply the filter and
 * test the exact shapes.
 */
#include "engine/physics/ColliderTree.h"

#include <box2d/b2_dynamic_tree.h>

#include <algorithm>

#include "engine/objects/SceneObject.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/PerGame.h"

namespace {

PerGame<ColliderTree> colliders;

constexpr float kUnlimited = 1e6f;

b2AABB BoxOf(Vector2 min, Vector2 max) { return {{min.x, min.y}, {max.x, max.y}}; }

}  // namespace

ColliderTree::ColliderTree()
    : _solids(std::make_unique<b2DynamicTree>()), _triggers(std::make_unique<b2DynamicTree>()) {}
ColliderTree::~ColliderTree() = default;
ColliderTree& ColliderTree::Get() { return *colliders; }

void ColliderTree::Add(Collider2D* collider) {
  collider->_isInTree = true;
  // Gets no leaf yet; that takes an Update() and the next Settle().
  _colliders.push_back(collider);
}

void ColliderTree::Remove(Collider2D* collider) {
  std::erase(_colliders, collider);
  TakeOut(collider);
  collider->_isInTree = false;
  // Otherwise Settle() would later reach for a collider that has left, or is even gone.
  if (collider->_isWaiting) std::erase(_waiting, collider);
  collider->_isWaiting = false;
}

void ColliderTree::Update(Collider2D* collider) {
  if (collider->_isWaiting) return;
  collider->_isWaiting = true;
  _waiting.push_back(collider);
}

void ColliderTree::TakeOut(Collider2D* collider) {
  if (collider->_tree) collider->_tree->DestroyProxy(collider->_leaf);
  collider->_tree = nullptr;
}

void ColliderTree::Settle() {
  for (Collider2D* collider : _waiting) {
    collider->_isWaiting = false;
    const ColliderShape& shape = collider->Shape();
    // Chosen anew each time, so a collider whose isTrigger has changed switches trees once it is
    // queued. An empty shape is in neither.
    b2DynamicTree* tree = shape.IsEmpty() ? nullptr : (collider->isTrigger ? _triggers : _solids).get();
    if (collider->_tree != tree) TakeOut(collider);
    if (!tree) continue;
    const b2AABB box = BoxOf(shape.min, shape.max);
    if (collider->_tree) {
      tree->MoveProxy(collider->_leaf, box, {0, 0});
    } else {
      // The collider is stored as the leaf's user data, which is how Find() gets back to it.
      collider->_leaf = tree->CreateProxy(box, collider);
      collider->_tree = tree;
    }
  }
  _waiting.clear();
}

bool ColliderTree::Filter::Lets(const Collider2D& collider) const {
  if (!layers.Contains(collider.object->layer)) return false;
  if (collider.isTrigger && triggers == Physics::Triggers::Skip) return false;
  if (&collider == caster) return false;
  const Rigidbody2D* body = collider.Body();
  // A collider without a body passes even if the caster has none either. Bodies that are not
  // simulated are passed over.
  return !body || (body->simulated && (!caster || caster->Body() != body));
}

void ColliderTree::Find(Vector2 min, Vector2 max, Among among) {
  Settle();
  // All queries share this list, so nothing called while walking through it may start another
  // Find().
  _found.clear();
  struct Finder {
    const b2DynamicTree& tree;
    std::vector<Collider2D*>& found;
    bool QueryCallback(int leaf) {
      found.push_back(static_cast<Collider2D*>(tree.GetUserData(leaf)));
      // Tells Box2D to go on; false would end the search at the first leaf.
      return true;
    }
  };
  Finder triggers{*_triggers, _found};
  _triggers->Query(&triggers, BoxOf(min, max));
  if (among == Among::Triggers) return;
  Finder solids{*_solids, _found};
  _solids->Query(&solids, BoxOf(min, max));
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
  // Without a direction only overlaps at the start are sought. An infinite distance has to be cut,
  // as infinity times a 0 in the direction is not a number.
  distance = direction.SquaredLength() == 0 ? 0 : Clamp(distance, 0, kUnlimited);
  const Vector2 way = direction * distance;
  // The box covers the whole way: from (0, 0)-(1, 1) moving by (3, -2) it becomes (0, -2)-(4, 1).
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
