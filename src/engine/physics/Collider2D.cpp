/*
 * Keeps a collider's world shape up to date on demand and answers questions from it. Changes only
 * set flags and queue the collider in the ColliderTree; Shape() rebuilds when next asked. While
 * enabled, the transform's follower reports each move through MarkMoved().
 */
#include "engine/physics/Collider2D.h"

#include "engine/objects/World.h"
#include "engine/physics/ColliderTree.h"
#include "engine/physics/Contacts.h"
#include "engine/physics/Rigidbody2D.h"

namespace {

constexpr float kSmallestScale = 1e-4f;  // what is scaled below this is hidden, and not to be found
constexpr float kRestingGap = 0.01f;     // bodies that rest on each other are this close at most

}  // namespace

void Collider2D::OnEnable() {
  Solver::Get();  // from now on there is something to do
  transform->AddFollower(&_follower);
  // Has to precede MarkChanged(), since MarkMoved() queues only colliders that are in the tree.
  ColliderTree::Get().Add(this);
  MarkChanged();
}

void Collider2D::OnDisable() {
  transform->RemoveFollower(&_follower);
  ColliderTree::Get().Remove(this);
  Solver::Get().Remove(this);
  Contacts::Get().CutOff(this);
}

void Collider2D::OnDestroy() { Contacts::Get().Forget(this); }

void Collider2D::MarkChanged() {
  // Only a change of the collider's own fields makes the form old; mere movement goes straight to
  // MarkMoved() and leaves it.
  _parts.isFormOld = true;
  MarkMoved();
}

void Collider2D::MarkMoved() {
  _isShapeOld = true;
  _isNews = true;
  if (_isInTree) ColliderTree::Get().Update(this);
}

void Collider2D::SetOffset(Vector2 offset) {
  _offset = offset;
  MarkChanged();
}

Rigidbody2D* Collider2D::Body() const {
  const unsigned now = World::Get().hierarchyChanges;
  // The search upwards is repeated only after the hierarchy has changed, so asking often is cheap.
  if (_bodyLookup != now) {
    _bodyLookup = now;
    _body = object->GetAbove<Rigidbody2D>(Inactive::Include);
  }
  return _body;
}

const ColliderShape& Collider2D::Shape() const {
  if (!_isShapeOld && _isInTree) return _shape;  // outside the tree nobody tells when the object moves
  _shape.Clear();
  const Placement& world = transform->World();
  // The axes carry rotation and scale, and the origin already includes the offset, so Build()
  // works around (0, 0).
  const Place place{world.x.XY(), world.y.XY(), world.Point(_offset).XY()};
  // Below this scale on either axis the shape stays empty, which the queries take as nothing
  // there.
  if (place.x.Length() > kSmallestScale && place.y.Length() > kSmallestScale) Build(place, _shape);
  _isShapeOld = false;
  return _shape;
}

Bounds Collider2D::WorldBounds() const {
  const ColliderShape& shape = Shape();
  const Vector3 position = transform->Position();
  if (shape.IsEmpty()) return {position, {}};
  const Vector2 edge{EdgeRadius(), EdgeRadius()};
  // The shape's box includes the radius. A box of size 1 with edge radius 0.1 spans -0.6 to 0.6
  // around its centre and gives -0.5 to 0.5 here.
  const Vector2 min = shape.min + edge, max = shape.max - edge;
  return Bounds::FromMinMax({min.x, min.y, position.z}, {max.x, max.y, position.z});
}

bool Collider2D::Contains(Vector2 worldPoint) const { return Shape().Contains(worldPoint); }

bool Collider2D::Touches(const Collider2D* other) const {
  // Resting bodies keep a small gap, so an exact test would miss them.
  return Shape().Overlaps(other->Shape(), kRestingGap);
}

std::optional<Gap> Collider2D::GapTo(const Collider2D* other) const { return Shape().GapTo(other->Shape()); }

void Collider2D::Ignore(const Collider2D* other, bool ignore) {
  Contacts::Get().Ignore(this, other, ignore);
  _isNews = true;
  Solver::Get().Refilter(this);
}

bool Collider2D::Ignores(const Collider2D* other) const { return Contacts::Get().AreIgnored(this, other); }

Physics::Hits Collider2D::Cast(Vector2 direction, float distance, LayerMask layers,
                               Physics::Triggers triggers) const {
  // Passing itself as the caster leaves out this collider and the others of its body.
  return ColliderTree::Get().Cast(Shape(), direction, distance, {layers, triggers, this});
}
