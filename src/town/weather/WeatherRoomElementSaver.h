#pragma once

#include "framework/identity/GuidComponent.h"
#include "framework/shell/EnvironmentManagerBase.h"
#include "town/weather/WeatherRoomElementBase.h"

// Knows how long it has rained or snowed in a room, and lets the elements below another object, in any scene,
// grow and shrink with it. It goes on where it was when the child comes back in the same weather.
class WeatherRoomElementSaver : public Component {
 public:
  using WeatherState = EnvironmentManagerBase::WeatherState;

  // How far they have grown, 0 to 1, when the weather last began or the room was last saved.
  float rainProgressPercent = 0;
  float snowProgressPercent = 0;
  GuidReference weatherElementsParent;
  float growAnimationDuration = 20;  // seconds, all the way
  float shrinkAnimationDuration = 5;
  WeatherState savedWeatherState = WeatherState::sunny;  // that they were last told

 private:
  void OnStart() override;
  void FollowWeather(WeatherState state);
  void Begin(WeatherState state);
  void Settle();
  float* ProgressIn(WeatherState state);  // nullptr in sunshine
  void Tell(WeatherState state, bool grows, bool firstStart);

  bool _hasBegun = false;
  double _since = 0;  // the progress was settled
};
