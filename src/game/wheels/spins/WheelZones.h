#pragma once

#include "engine/maths/Vector.h"
#include "framework/utility/ListExtensions.h"

// The field of a wheel that lies under the pointer when the wheel has turned by `angle`, or nullptr. A field
// reaches from its x up to its y, in degrees.
template <class Prize>
Prize* FieldAt(std::vector<Prize>& fields, float angle) {
  return First(fields, [&](const Prize& prize) { return prize.Angle.x <= angle && angle < prize.Angle.y; });
}
