#pragma once

#include "engine/drawing/SpriteRenderer.h"

// Whoever lights sprites puts functions of his own in these places.
struct SpriteColoring {
  Color (*get)(const SpriteRenderer*) = [](const SpriteRenderer* sprite) { return sprite->color; };
  void (*set)(SpriteRenderer*, const Color&) = [](SpriteRenderer* sprite, const Color& color) {
    sprite->color = color;
  };
};
inline constinit SpriteColoring spriteColoring;

// The colour that a sprite has of its own. Whoever wants to know or change it asks here, for what is shown
// may be another one: light comes on top.
inline Color GetSpriteColor(const SpriteRenderer* sprite) { return spriteColoring.get(sprite); }
inline void SetSpriteColor(SpriteRenderer* sprite, const Color& color) { spriteColoring.set(sprite, color); }
