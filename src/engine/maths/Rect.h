#pragma once

#include "engine/maths/Vector.h"

// A rectangle in the plane; x and y are its lower left corner.
struct Rect {
  float x = 0;
  float y = 0;
  float width = 0;
  float height = 0;

  static constexpr Rect FromMinMax(Vector2 min, Vector2 max) {
    return {min.x, min.y, max.x - min.x, max.y - min.y};
  }

  constexpr Vector2 Min() const { return {x, y}; }
  constexpr Vector2 Max() const { return {x + width, y + height}; }
  constexpr Vector2 Size() const { return {width, height}; }
  constexpr Vector2 Center() const { return {x + width / 2, y + height / 2}; }

  // The left and lower edges belong to it, the others do not: neighbours share no point.
  constexpr bool Contains(Vector2 p) const {
    return p.x >= x && p.x < x + width && p.y >= y && p.y < y + height;
  }
  constexpr bool Overlaps(const Rect& other) const {
    return other.x < x + width && x < other.x + other.width && other.y < y + height &&
           y < other.y + other.height;
  }

  constexpr bool operator==(const Rect&) const = default;
};

// A box along the axes.
struct Bounds {
  Vector3 center;
  Vector3 extents;  // half its size

  static constexpr Bounds FromMinMax(Vector3 min, Vector3 max) { return {(min + max) / 2, (max - min) / 2}; }

  constexpr Vector3 Min() const { return center - extents; }
  constexpr Vector3 Max() const { return center + extents; }
  constexpr Vector3 Size() const { return extents * 2; }

  // Points on the surface count.
  constexpr bool Contains(Vector3 p) const { return Intersects({p, {}}); }
  constexpr bool Intersects(const Bounds& other) const {
    const Vector3 min = Min(), max = Max(), otherMin = other.Min(), otherMax = other.Max();
    return min.x <= otherMax.x && otherMin.x <= max.x && min.y <= otherMax.y && otherMin.y <= max.y &&
           min.z <= otherMax.z && otherMin.z <= max.z;
  }

  // Grows until the other box, or the point, lies inside.
  constexpr void Encapsulate(const Bounds& other) {
    const Vector3 min = Min(), max = Max(), otherMin = other.Min(), otherMax = other.Max();
    *this =
        FromMinMax({std::min(min.x, otherMin.x), std::min(min.y, otherMin.y), std::min(min.z, otherMin.z)},
                   {std::max(max.x, otherMax.x), std::max(max.y, otherMax.y), std::max(max.z, otherMax.z)});
  }
  constexpr void Encapsulate(Vector3 point) { Encapsulate(Bounds{point, {}}); }

  constexpr bool operator==(const Bounds&) const = default;
};

// Distances from the four edges.
struct RectOffset {
  int left = 0;
  int right = 0;
  int top = 0;
  int bottom = 0;
};

// A set of layers, one bit each.
struct LayerMask {
  int mask = 0;

  constexpr bool Contains(int layer) const { return mask >> layer & 1; }
};
