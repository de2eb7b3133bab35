/*
 * A transform stores position, rotation and scale relative to its parent and derives its world
 * placement from them. Setters change a local value, call MarkChanged to void the cached placement
 * here and below, and then OnMoved. Update rebuilds the cache, starting from the parent's World().
 * World positions and rotations are set by converting them to local ones first. Changes to the
 * hierarchy go through World.
 */
#include "engine/objects/Transform.h"

#include <algorithm>
#include <cmath>

#include "engine/objects/World.h"

namespace {

// Below this a volume or area is that of something flat.
constexpr float kFlat = 1e-30f;

// Never 0, so that Mirrored loses no part of a rotation. A negative zero counts as negative in x
// and y, but not in z.
Vector3 Signs(const Vector3& scale) {
  return {std::copysign(1.0f, scale.x), std::copysign(1.0f, scale.y), scale.z < 0 ? -1.0f : 1.0f};
}

// The rotation as it looks in a mirrored space: a mirror turns it the other way round.
Quaternion Mirrored(const Quaternion& rotation, const Vector3& signs) {
  // With signs (-1, 1, 1), `turn` is -1: x stays, y and z flip, so 30 degrees about z become -30.
  // Doing it twice gives the first rotation back.
  const float turn = signs.x * signs.y * signs.z;
  return {rotation.x * signs.x * turn, rotation.y * signs.y * turn, rotation.z * signs.z * turn, rotation.w};
}

Vector3 Times(const Vector3& a, const Vector3& b) { return {a.x * b.x, a.y * b.y, a.z * b.z}; }

}  // namespace

Vector3 Placement::InverseDirection(const Vector3& d) const {
  // The flat case, where z stands apart, needs only two equations. With x = (0, 2, 0), y = (-3, 0,
  // 0) and d = (3, 4, 0), area is 6 and the answer is (2, -1, 0); indeed 2 * x - y gives d.
  if (x.z == 0 && y.z == 0 && z.x == 0 && z.y == 0) {
    const float area = x.x * y.y - x.y * y.x;
    if (std::abs(area) > kFlat) {
      return {(d.x * y.y - d.y * y.x) / area, (d.y * x.x - d.x * x.y) / area, z.z == 0 ? 0 : d.z / z.z};
    }
  } else if (const float volume = Dot(Cross(x, y), z); std::abs(volume) > kFlat) {
    return {Dot(d, Cross(y, z)) / volume, Dot(d, Cross(z, x)) / volume, Dot(d, Cross(x, y)) / volume};
  }
  // Axes that span no volume have no inverse, so d is measured along each axis by itself. An axis
  // of no length answers 0 instead of dividing by zero.
  const auto along = [&d](const Vector3& axis) {
    const float length = Dot(axis, axis);
    return length > kFlat ? Dot(d, axis) / length : 0;
  };
  return {along(x), along(y), along(z)};
}

void Transform::Update() const {
  // The rows below are the rotated axes, each times its scale, which takes a quaternion of length
  // 1. For 90 degrees about z, zz and wz are both 0.5, so x becomes (0, 1, 0) and y becomes (-1,
  // 0, 0).
  const Quaternion& q = _localRotation;
  const float xx = q.x * q.x, yy = q.y * q.y, zz = q.z * q.z;
  const float xy = q.x * q.y, xz = q.x * q.z, yz = q.y * q.z;
  const float wx = q.w * q.x, wy = q.w * q.y, wz = q.w * q.z;
  const Placement local = {
      Vector3{1 - 2 * (yy + zz), 2 * (xy + wz), 2 * (xz - wy)} * _localScale.x,
      Vector3{2 * (xy - wz), 1 - 2 * (xx + zz), 2 * (yz + wx)} * _localScale.y,
      Vector3{2 * (xz + wy), 2 * (yz - wx), 1 - 2 * (xx + yy)} * _localScale.z,
      _localPosition,
  };
  if (_parent) {
    const Placement& above = _parent->World();
    // The axes are carried over one by one, not as rotation and scale, because a turned child in
    // an unevenly scaled parent may be skewed.
    _world = {above.Direction(local.x), above.Direction(local.y), above.Direction(local.z),
              above.Point(local.origin)};
  } else {
    _world = local;
  }
  _changed = false;
}

// Whoever is marked already has told those below.
void Transform::MarkChanged() {
  // This relies on everything below a marked transform being marked too. Followers and `_version`
  // therefore notice the first change after an Update, not each one.
  if (_changed) return;
  _changed = true;
  ++_version;
  for (Follower* follower = _followers; follower; follower = follower->_next) follower->OnPlaceChanged();
  for (Transform* child : _children) child->MarkChanged();
}

// The link lies in the follower itself, so a follower can be in one list at a time.
void Transform::AddFollower(Follower* follower) { follower->_next = std::exchange(_followers, follower); }

void Transform::RemoveFollower(Follower* follower) {
  Follower** link = &_followers;
  while (*link && *link != follower) link = &(*link)->_next;
  if (*link) *link = follower->_next;
}

Quaternion Transform::Rotation() const {
  return _parent ? _parent->Rotation() * Mirrored(_localRotation, Signs(_parent->Scale())) : _localRotation;
}

// The scales are multiplied without regard to rotation. Under a parent of (2, 1, 1), a child
// turned by 90 degrees about z reports 2 for x, though its x axis has length 1 in the world.
Vector3 Transform::Scale() const { return _parent ? Times(_parent->Scale(), _localScale) : _localScale; }

void Transform::SetPosition(const Vector3& position) {
  SetLocalPosition(_parent ? _parent->ToLocal(position) : position);
}

void Transform::SetRotation(const Quaternion& rotation) {
  SetLocalRotation(_parent ? _parent->RotationToLocal(rotation) : rotation);
}

Quaternion Transform::RotationToLocal(const Quaternion& worldRotation) const {
  // Undoes Rotation(): the parent's turn comes off first, then the mirroring, which is its own
  // inverse.
  return Mirrored(Rotation().Inverse() * worldRotation, Signs(Scale()));
}

void Transform::PutAt(const Vector3& localPosition) {
  _localPosition = localPosition;
  MarkChanged();
}

void Transform::SetLocalPosition(const Vector3& position) {
  // The place is marked as changed before OnMoved, so whatever asks for it from there gets the new
  // one.
  PutAt(position);
  OnMoved();
}

void Transform::SetLocalRotation(const Quaternion& rotation) {
  _localRotation = rotation;
  MarkChanged();
  OnMoved();
}

void Transform::SetLocalScale(const Vector3& scale) {
  _localScale = scale;
  MarkChanged();
  OnMoved();
}

float Transform::Angle() const { return Rotation().EulerAngles().z; }
float Transform::LocalAngle() const { return _localRotation.EulerAngles().z; }

void Transform::SetAngle(float degrees) {
  // The other two angles are read back and kept, so only the turn about z is replaced.
  const Vector3 angles = Rotation().EulerAngles();
  SetRotation(Quaternion::Euler({angles.x, angles.y, degrees}));
}

void Transform::SetLocalAngle(float degrees) {
  const Vector3 angles = _localRotation.EulerAngles();
  SetLocalRotation(Quaternion::Euler({angles.x, angles.y, degrees}));
}

void Transform::SetParent(Transform* parent, bool keepWorldPlacement) {
  World::Get().SetParent(this, parent, keepWorldPlacement);
}

Transform* Transform::FindChild(std::string_view name) const {
  const auto child = std::ranges::find(_children, name, [](const Transform* one) { return one->Name(); });
  return child == _children.end() ? nullptr : *child;
}

int Transform::SiblingIndex() const {
  if (_parent) return IndexOf(_parent->_children, this);
  // The root of a template has no siblings to count and answers 0.
  return object->scene ? IndexOf(object->scene->Roots(), object) : 0;
}

void Transform::SetSiblingIndex(int index) { World::Get().SetSiblingIndex(this, index); }

Transform* Transform::Above(int generations) const {
  auto* at = const_cast<Transform*>(this);
  // For an object at depth 2, 2 generations lead to the root and 3 to nullptr; 0 or less gives the
  // transform itself.
  for (; at && generations > 0; --generations) at = at->_parent;
  return at;
}

Transform* Transform::Root() const {
  auto* at = const_cast<Transform*>(this);
  while (at->_parent) at = at->_parent;
  return at;
}

int Transform::Depth() const { return _parent ? _parent->Depth() + 1 : 0; }

bool Transform::IsBelow(const Transform* other) const {
  // The walk starts at the transform itself, so it counts as below itself.
  for (const Transform* at = this; at; at = at->_parent) {
    if (at == other) return true;
  }
  return false;
}
