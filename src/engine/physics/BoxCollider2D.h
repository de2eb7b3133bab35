/*
 * A rectangle around the offset, whose private size and radius change through setters that mark
 * the shape as old.
 */
#pragma once

#include "engine/physics/Collider2D.h"

class BoxCollider2D : public Collider2D {
 public:
  bool usedByComposite = false;
  bool autoTiling = false;

  Vector2 Size() const { return _size; }
  void SetSize(Vector2 size);
  void Resize(Vector2 size) override { SetSize(size); }
  /* WorldBounds() takes this off the shape's box again. */
  float EdgeRadius() const override { return _edgeRadius; }
  void SetEdgeRadius(float radius);

 private:
  void Build(const Place& place, ColliderShape& shape) const override;

  STORED NAMED("size") Vector2 _size{1, 1};
  STORED NAMED("edgeRadius") float _edgeRadius = 0;
};
