/*
 * Builds a circle as a single point with a radius, which a negative value cannot invert.
 */
#include "engine/physics/CircleCollider2D.h"

void CircleCollider2D::SetRadius(float radius) {
  _radius = radius;
  MarkChanged();
}

void CircleCollider2D::Build(const Place& place, ColliderShape& shape) const {
  shape.Add({{place.origin}}, std::abs(_radius) * std::max(place.x.Length(), place.y.Length()));
}
