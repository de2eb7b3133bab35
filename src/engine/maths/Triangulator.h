#pragma once

#include <span>
#include <vector>

#include "engine/maths/Vector.h"

// Cuts an outline that does not cross itself into triangles: three indices of its points for each, clockwise.
// Where it cannot be cut further, the triangles found so far.
std::vector<int> Triangulate(std::span<const Vector2> points);
