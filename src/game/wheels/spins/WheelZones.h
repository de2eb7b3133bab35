#pragma once

#include "engine/maths/Vector.h"
#include "framework/utility/ListExtensions.h"

// Of content: a field that nothing can hit gives nothing.
inline void CheckField(Vector2 angle) {
  if (angle.x >= 0 && angle.x < angle.y && angle.y <= 360) return;
  throw std::invalid_argument("a field begins before it ends, and a wheel has 360 degrees");
}

// The field of a wheel that lies under the pointer when the wheel has turned by `angle`, or nullptr. A field
// reaches from its x up to its y, in degrees.
template <class Prize>
Prize* FieldAt(std::vector<Prize>& fields, float angle) {
  return First(fields, [&](const Prize& prize) { return prize.Angle.x <= angle && angle < prize.Angle.y; });
}
