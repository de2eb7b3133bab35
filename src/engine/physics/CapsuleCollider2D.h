/*
 * Holds the size and direction of a capsule and marks its shape as old when a setter changes them.
 */
#pragma once

#include "engine/physics/Collider2D.h"

enum class CapsuleDirection { Vertical, Horizontal };

// A bar with round ends.
class CapsuleCollider2D : public Collider2D {
 public:
  Vector2 Size() const { return _size; }
  void SetSize(Vector2 size);
  void Resize(Vector2 size) override { SetSize(size); }
  CapsuleDirection Direction() const { return _direction; }
  void SetDirection(CapsuleDirection direction);

 private:
  void Build(const Place& place, ColliderShape& shape) const override;

  // Over everything: the length includes the round ends, and the other side is their diameter.
  STORED NAMED("size") Vector2 _size{1, 1};
  STORED NAMED("direction") CapsuleDirection _direction = CapsuleDirection::Vertical;
};
