#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"
#include "engine/physics/ColliderShape.h"
#include "engine/physics/Physics.h"
#include "engine/physics/PhysicsMaterial2D.h"
#include "engine/physics/Solver.h"

struct Contact;
class Rigidbody2D;
class b2DynamicTree;

// Where an object is solid, or where it notices others. It belongs to the nearest body at or above it, or
// stands still.
//
// All questions can be asked at any time, also of a collider that is disabled or whose body is out of the
// simulation, and see what has just been moved.
class Collider2D : public Component {
 public:
  NOT_STORED bool isTrigger = false;  // notices others, but lets them through
  NOT_STORED Ref<PhysicsMaterial2D> material;
  NOT_STORED bool usedByEffector = false;

  Vector2 Offset() const { return _offset; }
  void SetOffset(Vector2 offset);
  virtual float EdgeRadius() const { return 0; }  // what it is thicker all around, in world units
  virtual void Resize(Vector2 /*size*/) {}        // those with corners of their own keep theirs

  Rigidbody2D* Body() const;
  Bounds WorldBounds() const;  // without the edge radius; empty when the object is scaled to 0
  bool Contains(Vector2 worldPoint) const;
  bool Touches(const Collider2D* other) const;
  // None when either object is scaled to 0.
  std::optional<Gap> GapTo(const Collider2D* other) const;

  // While ignored, neither notices the other, whatever happens to them meanwhile.
  void Ignore(const Collider2D* other, bool ignore = true);
  bool Ignores(const Collider2D* other) const;

  // What it would meet on its way, but never colliders of its own body.
  Physics::Hits Cast(Vector2 direction, float distance = kInfinity,
                     LayerMask layers = Physics::DefaultLayers(),
                     Physics::Triggers triggers = Physics::Triggers::Include) const;
  // What it overlaps now.
  Physics::Hits Overlapping(LayerMask layers = Physics::DefaultLayers(),
                            Physics::Triggers triggers = Physics::Triggers::Include) const {
    return Cast({}, 0, layers, triggers);
  }

  // For whoever wrote its fields past the setters.
  void MarkChanged();

  const ColliderShape& Shape() const;

 protected:
  // From the collider's own space into the world.
  struct Place {
    Vector2 x, y, origin;
    Vector2 Point(Vector2 p) const { return origin + x * p.x + y * p.y; }
  };
  virtual void Build(const Place& place, ColliderShape& shape) const = 0;
  void OnEnable() override;
  void OnDisable() override;
  void OnDestroy() override;

 private:
  friend class ColliderTree;
  friend class Contacts;
  friend class Solver;
  class Follower final : public Transform::Follower {
   public:
    explicit Follower(Collider2D* collider) : _collider(collider) {}

   private:
    void OnPlaceChanged() override { _collider->MarkMoved(); }
    Collider2D* _collider;
  };

  void MarkMoved();

  NOT_STORED NAMED("offset") Vector2 _offset;

  mutable ColliderShape _shape;
  mutable bool _isShapeOld = true;
  mutable Rigidbody2D* _body = nullptr;
  mutable unsigned _bodyLookup = 0;  // World::hierarchyChanges at that time
  Follower _follower{this};
  b2DynamicTree* _tree = nullptr;  // where it is found, as _leaf
  int _leaf = 0;
  bool _isInTree = false;
  bool _isWaiting = false;   // for its new place in the tree
  bool _isNews = true;       // to the triggers
  bool _hearsStays = false;  // or its body's object does
  SolidParts _parts;
  std::vector<Contact*> _contacts;
};

// For things that may have none.
inline void Switch(Collider2D* collider, bool on) {
  if (collider) collider->SetEnabled(on);
}
