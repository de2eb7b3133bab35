#pragma once

#include "engine/maths/Color.h"
#include "engine/objects/Component.h"
#include "engine/tween/Tween.h"

class SpriteRenderer;

// The colours of sprites that may be lit: always the unlit ones.
namespace FlatLightStatic {

// These answer the renderer when something lights it, else nullptr: then its colour is its own and stays as
// it was.
SpriteRenderer* FlatLightSpriteRendererSetColor(SpriteRenderer* renderer, const Color& color);
SpriteRenderer* FlatLightSpriteRendererSetAlpha(SpriteRenderer* renderer, float alpha);

// For a tween that writes the colour of a sprite or control itself: each of its steps finds the unlit colour.
void FlatLightTweenUpdate(Tween* tween, Component* renderer);

}  // namespace FlatLightStatic
