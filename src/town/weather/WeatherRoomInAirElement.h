#pragma once

#include <vector>

#include "engine/drawing/SpriteRenderer.h"
#include "town/weather/WeatherRoomElementBase.h"

// Sprites that grow in size: icicles, snow on a roof.
class WeatherRoomInAirElement : public WeatherRoomElementBase {
 public:
  struct WeatherElement {
    Ref<SpriteRenderer> spriteRenderer;  // not of draw mode Simple
    WeatherElementType weatherType = WeatherElementType::Snow;
    Vector2 minSpriteRendererSize{0, 0};
    Vector2 maxSpriteRendererSize{2, 2};
    Vector2 randomDelay;  // seconds, from and to
  };
  std::vector<WeatherElement> weatherElements;

  void GrowElements(WeatherElementType type, float progressPercent, bool firstStart) override;
  void ShrinkElements(WeatherElementType type, float progressPercent, bool firstStart) override;

 private:
  void OnCreate() override;
  template <class Change>
  void ForAll(WeatherElementType type, float progressPercent, bool firstStart, Change&& change);
};
