/*
 * Lets sprites grow and shrink by tweening their size between a smallest and a largest one. Both
 * directions go through ForAll, which picks the elements of the given weather and ends their
 * running tweens. At a first start it also sets the size that fits the progress; otherwise the
 * sprite goes on from the size it has.
 */
#include "town/weather/WeatherRoomInAirElement.h"

#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"

void WeatherRoomInAirElement::OnCreate() {
  for (const WeatherElement& element : weatherElements) {
    element.spriteRenderer->size = element.minSpriteRendererSize;
    element.spriteRenderer->SetEnabled(false);
  }
}

template <class Change>
void WeatherRoomInAirElement::ForAll(WeatherElementType type, float progressPercent, bool firstStart,
                                     Change&& change) {
  for (const WeatherElement& element : weatherElements) {
    if (element.weatherType != type) continue;
    SpriteRenderer* sprite = element.spriteRenderer;
    // An older tween would pull at the same size, and one that shrinks would hide the sprite at
    // its end.
    Tweens::Kill(sprite);
    if (firstStart) {
      // From {0, 0} to {2, 2}, a progress of 0.5 gives {1, 1}.
      sprite->size = Lerp(element.minSpriteRendererSize, element.maxSpriteRendererSize, progressPercent);
      // A sprite that is to shrink was hidden by OnCreate and would melt unseen.
      sprite->SetEnabled(true);
    }
    change(element, sprite);
  }
}

void WeatherRoomInAirElement::GrowElements(WeatherElementType type, float progressPercent, bool firstStart) {
  const float seconds = CalculateRemainingTime(progressPercent, true);
  ForAll(type, progressPercent, firstStart, [&](const WeatherElement& element, SpriteRenderer* sprite) {
    sprite->SetEnabled(true);
    // At a progress of 0.25 and 20 seconds to grow, 15 remain; the delay comes on top.
    Tweens::Change(sprite, &SpriteRenderer::size, element.maxSpriteRendererSize, seconds)
        ->SetDelay(Random::Range(element.randomDelay));
  });
}

void WeatherRoomInAirElement::ShrinkElements(WeatherElementType type, float progressPercent,
                                             bool firstStart) {
  const float seconds = CalculateRemainingTime(progressPercent, false);
  ForAll(type, progressPercent, firstStart, [&](const WeatherElement& element, SpriteRenderer* sprite) {
    // The smallest size need not be 0, so the sprite is switched off when it gets there.
    Tweens::Change(sprite, &SpriteRenderer::size, element.minSpriteRendererSize, seconds)->onComplete +=
        {sprite, [sprite] { sprite->SetEnabled(false); }};
  });
}
