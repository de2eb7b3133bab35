#pragma once

#include <array>
#include <vector>

#include "engine/drawing/Sprite.h"

// Corners counter-clockwise.
using OutlinePiece = std::array<Vector2, 4>;

// What can be seen of a picture, as few pieces with straight sides, in world units around its pivot. Pixels
// that are more transparent than the cutoff are outside. There must be a texture.
std::vector<OutlinePiece> OutlineOf(const Sprite& sprite, float alphaCutoff = 0.2f);
