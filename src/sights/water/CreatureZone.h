#pragma once

#include <span>

#include "engine/drawing/SpriteRenderer.h"
#include "engine/physics/Collider2D.h"

// Whether a creature is where it may be: with any of its colliders, or with the whole width and height of its
// picture.
bool IsTouching(const Collider2D* zone, std::span<const Ref<Collider2D>> own);
bool IsWhollyIn(const Collider2D* zone, const SpriteRenderer* picture, Vector2 middle);
