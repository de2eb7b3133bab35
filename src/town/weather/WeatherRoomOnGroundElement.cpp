/*
 * Fades sprites between their lowest and highest colours. It does so through the original colours
 * at the FlatLightReceiver and does not set a sprite's colour itself. Growing and shrinking share
 * Fade and differ in the goal, the time and the delay.
 */
#include "town/weather/WeatherRoomOnGroundElement.h"

#include "engine/time/Random.h"

Color WeatherRoomOnGroundElement::WeatherElement::HighestColor() const {
  // As each call draws anew, the colour set at a first start and the goal of the fade after it
  // come from different draws.
  return Lerp(highestColorMin, highestColorMax, Random::Value());
}

void WeatherRoomOnGroundElement::OnStart() {
  for (const WeatherElement& element : weatherElements) {
    flatLightReceiver->SetOriginalColor(element.spriteRenderer, element.lowestColor, true);
  }
}

void WeatherRoomOnGroundElement::GrowElements(WeatherElementType type, float progressPercent,
                                              bool firstStart) {
  Fade(type, progressPercent, firstStart, true);
}

void WeatherRoomOnGroundElement::ShrinkElements(WeatherElementType type, float progressPercent,
                                                bool firstStart) {
  Fade(type, progressPercent, firstStart, false);
}

void WeatherRoomOnGroundElement::Fade(WeatherElementType type, float progressPercent, bool firstStart,
                                      bool grows) {
  for (const WeatherElement& element : weatherElements) {
    if (element.weatherType != type) continue;
    SpriteRenderer* sprite = element.spriteRenderer;
    if (firstStart) {
      // With alpha from 0 to a highest one of 0.9, a progress of 0.5 starts at 0.45.
      flatLightReceiver->SetOriginalColor(
          sprite, Lerp(element.lowestColor, element.HighestColor(), progressPercent), true);
    }
    const Vector2 factor = element.randomFadeTimeMultiplier, delay = element.randomDelay;
    // If 10 seconds remain, a factor from 1 to 1.2 makes them 10 to 12, so that the sprites do not
    // change in step. Only growing waits for a delay.
    flatLightReceiver->CallFadeOriginalColor(
        sprite, grows ? element.HighestColor() : element.lowestColor,
        CalculateRemainingTime(progressPercent, grows) * Random::Range(factor), {},
        grows ? Random::Range(delay) : 0);
  }
}
