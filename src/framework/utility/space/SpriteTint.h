#pragma once

#include "engine/tween/Tweens.h"
#include "framework/utility/space/SpriteColor.h"

// Changes the colour that a sprite has of its own, whatever light falls on it.
inline Tween* TintSprite(SpriteRenderer* sprite, const Color& to, float seconds) {
  return Tweens::Change(
             sprite, [](SpriteRenderer& changed) { return GetSpriteColor(&changed); },
             [](SpriteRenderer& changed, const Color& color) { SetSpriteColor(&changed, color); }, to,
             seconds)
      ->SetPhase(TweenPhase::Late);
}
