#pragma once

#include "town/light/FlatLightReceiver.h"
#include "town/weather/WeatherRoomElementBase.h"

// Sprites that fade in on the ground: puddles, a blanket of snow. They are lit like everything else.
class WeatherRoomOnGroundElement : public WeatherRoomElementBase {
 public:
  struct WeatherElement {
    Ref<SpriteRenderer> spriteRenderer;
    WeatherElementType weatherType = WeatherElementType::Snow;
    Color lowestColor{1, 1, 1, 0};
    // Each gets a colour between the two.
    Color highestColorMin{1, 1, 1, 0.9f};
    Color highestColorMax{1, 1, 1, 1};
    Vector2 randomFadeTimeMultiplier{1, 1.2f};  // from and to, as the delay
    Vector2 randomDelay{0, 5};                  // seconds before it grows

    Color HighestColor() const;  // another one each time
  };
  std::vector<WeatherElement> weatherElements;
  Ref<FlatLightReceiver> flatLightReceiver;  // that has these sprites

  void GrowElements(WeatherElementType type, float progressPercent, bool firstStart) override;
  void ShrinkElements(WeatherElementType type, float progressPercent, bool firstStart) override;

 private:
  void OnStart() override;
  void Fade(WeatherElementType type, float progressPercent, bool firstStart, bool grows);
};
