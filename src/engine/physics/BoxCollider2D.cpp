/*
 * Turns a size and an edge radius into one four-cornered piece in the world.
 */
#include "engine/physics/BoxCollider2D.h"

void BoxCollider2D::SetSize(Vector2 size) {
  _size = size;
  MarkChanged();
}

void BoxCollider2D::SetEdgeRadius(float radius) {
  _edgeRadius = radius;
  MarkChanged();
}

void BoxCollider2D::Build(const Place& place, ColliderShape& shape) const {
  const Vector2 half = _size / 2;
  const Vector2 corners[] = {place.Point(-half), place.Point({half.x, -half.y}), place.Point(half),
                             place.Point({-half.x, half.y})};
  // The radius is in world units and is not scaled with the object.
  shape.Add(corners, std::max(_edgeRadius, 0.0f));
}
