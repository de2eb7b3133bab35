#pragma once

#include <vector>

#include "framework/rooms/Room.h"
#include "framework/shell/EnvironmentManagerBase.h"
#include "town/weather/WeatherControllerData.h"

class EnvironmentManager;
class EnvironmentParticles;

// Lets it rain and snow over rooms that lie outdoors, and brings the dark light of such a day to all rooms.
class WeatherController {
 public:
  using WeatherState = EnvironmentManagerBase::WeatherState;

  MAYBE NOT_STORED Ref<WeatherControllerData> data;

  void Init(EnvironmentManager* manager);
  void SetUpWeatherForRoom(const Room& room);
  void ControlWeatherEffects(WeatherState state, const Room* room);

 private:
  using Emitters = std::vector<Ref<EnvironmentParticles>>;

  void SetUpWeatherEffectForRoom(const SceneObject* original, Emitters& emitters, const Room& room);
  static void Start(const Emitters& emitters);
  static void Stop(const Emitters& emitters, float seconds);
  void StartRain();
  void StartSnow();
  void StopRain(float seconds);
  void StopSnow(float seconds);

  Ref<EnvironmentManager> _manager;  // none: it never rains
  Ref<Transform> _sky;               // the upper left corner of the room
  Emitters _rain, _snow;             // from left to right; only as many as the room needs are active
};
