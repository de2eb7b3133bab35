#pragma once

#include "engine/objects/Event.h"
#include "framework/shell/ManagerBase.h"

// Day, night and weather, as the floors below them know them.
class EnvironmentManagerBase : public ManagerBase {
 public:
  enum class WeatherState { sunny = 0, rain = 1, snow = 2 };

  // Both come after each room load too, so that whatever shows them finds its way.
  Event<bool> onDaytimeChanging;               // whether it gets day
  Event<WeatherState, bool> OnWeatherChanged;  // and whether a room has just been loaded

  int Order() const override { return ManagerOrder::ENVIRONMENT_MANAGER; }

  virtual bool IsDaytime() const = 0;
  virtual WeatherState Weather() const = 0;
};
