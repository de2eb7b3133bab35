#pragma once

#include <array>
#include <optional>
#include <span>
#include <vector>

#include "engine/maths/Rect.h"

// How far apart two shapes are: pointA + normal * distance = pointB. Below 0 they overlap, and that far one
// of them has to move out of the other.
struct Gap {
  float distance = 0;
  Vector2 pointA;
  Vector2 pointB;
  Vector2 normal;  // of length 1
};

// A point, a line or a convex outline, counter-clockwise, with all that lies within `radius` of it.
struct ConvexPiece {
  static constexpr int kMostPoints = 8;

  std::array<Vector2, kMostPoints> points;
  int count = 0;
  float radius = 0;
  Vector2 min, max;  // the box around it

  std::span<const Vector2> Points() const { return {points.data(), std::size_t(count)}; }
};

// Where a collider is in the world: convex pieces, or none where it is squeezed flat or out of all bounds.
class ColliderShape {
 public:
  std::vector<ConvexPiece> pieces;
  Vector2 min, max;  // the box around them

  void Clear() { pieces.clear(); }
  void Add(std::span<const Vector2> points, float radius);
  bool IsEmpty() const { return pieces.empty(); }

  bool Contains(Vector2 point) const;
  bool Overlaps(const ColliderShape& other, float gap = 0) const;  // or has at most that gap
  std::optional<Gap> GapTo(const ColliderShape& other) const;      // none when one is empty

  struct Impact {
    float distance;
    Vector2 point;
  };
  // Moves along `direction`, of length 1 or 0, until it meets the other. What overlaps at the start is met at
  // once.
  std::optional<Impact> Cast(Vector2 direction, float distance, const ColliderShape& other) const;
};

// Cuts an outline into convex pieces. One that crosses itself is covered in part.
void SplitIntoConvex(std::span<const Vector2> outline, std::vector<ConvexPiece>& pieces);
