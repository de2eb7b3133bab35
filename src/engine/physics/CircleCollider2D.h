#pragma once

#include "engine/physics/Collider2D.h"

// Always round: the larger scale of its object counts.
class CircleCollider2D : public Collider2D {
 public:
  float Radius() const { return _radius; }
  void SetRadius(float radius);
  void Resize(Vector2 size) override { SetRadius((size.x + size.y) / 4); }

 private:
  void Build(const Place& place, ColliderShape& shape) const override;

  STORED NAMED("radius") float _radius = 0.5f;
};
