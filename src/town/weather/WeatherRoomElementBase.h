#pragma once

#include "engine/objects/Component.h"

// Something that rain or snow leaves behind in a room. It grows as long as the weather lasts, and goes away
// more quickly. WeatherRoomElementSaver tells it when.
class WeatherRoomElementBase : public Component {
 public:
  enum class WeatherElementType { Snow = 0, Rain = 1 };

  float growTime = 0, shrinkTime = 0;  // seconds, all the way

  void Setup(float newGrowTime, float newShrinkTime) {
    growTime = newGrowTime;
    shrinkTime = newShrinkTime;
  }

  // From as far as it has come, 0 to 1. At its first start it is there at once.
  virtual void GrowElements(WeatherElementType type, float progressPercent, bool firstStart) = 0;
  virtual void ShrinkElements(WeatherElementType type, float progressPercent, bool firstStart) = 0;

 protected:
  float CalculateRemainingTime(float progressPercent, bool forGrow) const {
    return forGrow ? (1 - progressPercent) * growTime : progressPercent * shrinkTime;
  }
};
