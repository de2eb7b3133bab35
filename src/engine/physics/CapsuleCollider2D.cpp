/*
 * Builds a capsule as a line with a radius, each axis scaled on its own.
 */
#include "engine/physics/CapsuleCollider2D.h"

void CapsuleCollider2D::SetSize(Vector2 size) {
  _size = size;
  MarkChanged();
}

void CapsuleCollider2D::SetDirection(CapsuleDirection direction) {
  _direction = direction;
  MarkChanged();
}

void CapsuleCollider2D::Build(const Place& place, ColliderShape& shape) const {
  const bool isUpright = _direction == CapsuleDirection::Vertical;
  const Vector2 along = isUpright ? place.y * _size.y : place.x * _size.x;
  const float radius = (isUpright ? place.x * _size.x : place.y * _size.y).Length() / 2;
  // Upright, 1 wide and 3 high, the line reaches 1.5 - 0.5 = 1 each way. If wider than high, it
  // shrinks to a point: a circle.
  const Vector2 toEnd = along.Normalized() * std::max(along.Length() / 2 - radius, 0.0f);
  shape.Add({{place.origin - toEnd, place.origin + toEnd}}, radius);
}
