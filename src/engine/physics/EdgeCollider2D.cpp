/*
 * Turns the line into one two-point piece for each pair of neighbouring points, so fewer than two
 * points add nothing.
 */
#include "engine/physics/EdgeCollider2D.h"

void EdgeCollider2D::SetPoints(std::vector<Vector2> points) {
  _points = std::move(points);
  MarkChanged();
}

void EdgeCollider2D::SetEdgeRadius(float radius) {
  _edgeRadius = radius;
  MarkChanged();
}

void EdgeCollider2D::Build(const Place& place, ColliderShape& shape) const {
  for (std::size_t i = 1; i < _points.size(); ++i) {
    // A negative radius counts as 0 here, though EdgeRadius() still returns it as it was set.
    shape.Add({{place.Point(_points[i - 1]), place.Point(_points[i])}}, std::max(_edgeRadius, 0.0f));
  }
}
