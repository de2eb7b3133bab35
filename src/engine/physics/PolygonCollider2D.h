#pragma once

#include "engine/physics/Collider2D.h"

// An outline of any form that does not cross itself.
class PolygonCollider2D : public Collider2D {
 public:
  bool usedByComposite = false;
  bool autoTiling = false;

  const std::vector<Vector2>& Points() const { return _points; }
  void SetPoints(std::vector<Vector2> points);

 private:
  void Build(const Place& place, ColliderShape& shape) const override;

  STORED NAMED("points") std::vector<Vector2> _points{{0, 1}, {-1, 0}, {0, -1}, {1, 0}};

  mutable std::vector<Vector2> _splitPoints;  // those that the pieces were made of
  mutable std::vector<ConvexPiece> _pieces;
};
