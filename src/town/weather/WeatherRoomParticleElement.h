/*
 * Plays the particle systems of one kind of weather when it begins and stops them when it ends.
 * Progress and first start are ignored, as there is no size or colour to bring up to date.
 */
#pragma once

#include <vector>

#include "engine/particles/ParticleSystem.h"
#include "town/weather/WeatherRoomElementBase.h"

// Rain and snow of a room's own: what drips from a gutter.
class WeatherRoomParticleElement : public WeatherRoomElementBase {
 public:
  struct WeatherElement {
    MAYBE Ref<ParticleSystem> particleSystem;
    WeatherElementType weatherType = WeatherElementType::Snow;
  };
  std::vector<WeatherElement> weatherElements;

  void GrowElements(WeatherElementType type, float, bool) override {
    for (const WeatherElement& element : weatherElements) {
      if (element.weatherType == type) element.particleSystem->Play();
    }
  }
  // This may come without a GrowElements before it, when the weather has changed since the room
  // was saved.
  void ShrinkElements(WeatherElementType type, float, bool) override {
    for (const WeatherElement& element : weatherElements) {
      if (element.weatherType == type) element.particleSystem->Stop();
    }
  }
};
