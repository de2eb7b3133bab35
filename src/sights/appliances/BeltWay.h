#pragma once

#include <optional>
#include <span>

#include "engine/maths/Vector.h"

// The way along a belt: from point to point, and from the last one back to the first.
struct BeltWay {
  // On the leg between two neighbours.
  struct Place {
    int previous = 0, next = 0;
    Vector2 point;
    int orderedAs = 0;  // the point whose sorting order holds there
  };

  // The one nearest to a place, or none when that is far from all points.
  static std::optional<Place> Find(std::span<const Vector2> points, Vector2 from);
};
