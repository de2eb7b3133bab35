/*
 * Holds an open line of points and its thickness; both setters mark the collider as changed, and
 * Build() turns the points into pieces.
 */
#pragma once

#include "engine/physics/Collider2D.h"

// A line from point to point.
class EdgeCollider2D : public Collider2D {
 public:
  const std::vector<Vector2>& Points() const { return _points; }
  void SetPoints(std::vector<Vector2> points);
  float EdgeRadius() const override { return _edgeRadius; }
  void SetEdgeRadius(float radius);

 private:
  void Build(const Place& place, ColliderShape& shape) const override;

  STORED NAMED("points") std::vector<Vector2> _points{{-0.5f, 0}, {0.5f, 0}};
  STORED NAMED("edgeRadius") float _edgeRadius = 0;
};
