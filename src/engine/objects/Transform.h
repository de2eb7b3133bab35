#pragma once

#include <vector>

#include "engine/maths/Lists.h"
#include "engine/maths/Quaternion.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Component.h"

// Linear part and place of a transform: what takes a point from one space into another.
struct Placement {
  Vector3 x{1, 0, 0}, y{0, 1, 0}, z{0, 0, 1};  // where the axes go
  Vector3 origin;

  Vector3 Point(const Vector3& point) const { return Direction(point) + origin; }
  Vector3 Direction(const Vector3& direction) const {
    return x * direction.x + y * direction.y + z * direction.z;
  }
  // Axes of length 0 convert to 0: never an infinite value.
  Vector3 InversePoint(const Vector3& point) const { return InverseDirection(point - origin); }
  Vector3 InverseDirection(const Vector3& direction) const;
};

// Where an object is, and what stands below it. What is set is seen at once by everything below, by colliders
// and by casts. A negative scale mirrors all below it.
class Transform : public Component {
 public:
  Vector3 Position() const { return World().origin; }
  Quaternion Rotation() const;
  Vector3 Scale() const;  // in the world, with its sign
  void SetPosition(const Vector3& position);
  void SetRotation(const Quaternion& rotation);

  const Vector3& LocalPosition() const { return _localPosition; }
  const Quaternion& LocalRotation() const { return _localRotation; }
  const Vector3& LocalScale() const { return _localScale; }
  void SetLocalPosition(const Vector3& position);
  void SetLocalRotation(const Quaternion& rotation);
  void SetLocalScale(const Vector3& scale);

  // Degrees counter-clockwise, read back in [0, 360). Setting z keeps x and y.
  float Angle() const;
  float LocalAngle() const;
  void SetAngle(float degrees);
  void SetLocalAngle(float degrees);

  // Along the object's own axes: rotation counts, scale does not.
  void Move(const Vector3& distance) { SetPosition(Position() + Rotation() * distance); }

  Vector3 ToWorld(const Vector3& localPoint) const { return World().Point(localPoint); }
  Vector3 ToLocal(const Vector3& worldPoint) const { return World().InversePoint(worldPoint); }
  Vector3 DirectionToWorld(const Vector3& direction) const { return Rotation() * direction; }
  Vector3 DirectionToLocal(const Vector3& direction) const { return Rotation().Inverse() * direction; }
  Quaternion RotationToLocal(const Quaternion& worldRotation) const;  // of something below it

  // No parent is the root of the scene.
  Transform* Parent() const { return _parent; }
  void SetParent(Transform* parent, bool keepWorldPlacement = true);
  int ChildCount() const { return Count(_children); }
  Transform* Child(int index) const { return _children[index]; }
  Transform* FirstChild() const { return _children.empty() ? nullptr : _children.front(); }
  const std::vector<Transform*>& Children() const { return _children; }
  Transform* FindChild(std::string_view name) const;
  int SiblingIndex() const;
  void SetSiblingIndex(int index);          // limited to what is there
  Transform* Above(int generations) const;  // 0 is itself; nullptr above the root
  Transform* Root() const;
  int Depth() const;                           // how many stand above it
  bool IsBelow(const Transform* other) const;  // an object is below itself

  const Placement& World() const {
    if (_changed) Update();
    return _world;
  }
  // For whoever wrote the local fields past the setters.
  void MarkChanged();
  // Another number whenever the world placement may have changed since somebody last asked for it.
  unsigned Version() const { return _version; }

  // For what is kept in step with the world placement, such as colliders: told when that changes, then not
  // again before somebody has asked for it.
  class Follower {
   public:
    virtual ~Follower() = default;

   private:
    friend class Transform;
    virtual void OnPlaceChanged() = 0;
    Follower* _next = nullptr;
  };
  void AddFollower(Follower* follower);
  void RemoveFollower(Follower* follower);

 protected:
  // Called after the local placement has changed and before anybody can ask for the world's.
  virtual void OnMoved() {}
  // Called before the world placement is kept, if it is to be.
  virtual void OnParentChanged() {}
  // For those who derive the local position from something else: without OnMoved.
  void PutAt(const Vector3& localPosition);

 private:
  friend class World;
  void Update() const;

  STORED NAMED("position") Vector3 _localPosition;
  STORED NAMED("rotation") Quaternion _localRotation;
  STORED NAMED("scale") Vector3 _localScale{1, 1, 1};

  Transform* _parent = nullptr;
  std::vector<Transform*> _children;

  mutable Placement _world;
  mutable bool _changed = true;
  unsigned _version = 0;
  Follower* _followers = nullptr;
};
