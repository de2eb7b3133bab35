#pragma once

#include "framework/rooms/SaveManager.h"
#include "town/light/FlatLightManagerBase.h"
#include "town/weather/WeatherController.h"

class ManagerRunner;
class RoomManager;

// Day, night and weather are the same in all rooms, and in all games of the family.
class EnvironmentManager : public FlatLightManagerBase {
 public:
  NOT_STORED WeatherController weatherController;
  NOT_STORED bool enableFlatLight = true;
  NOT_STORED bool enableWeather = false;

  Event<> onRainStart, onRainStop;  // where the child is
  Event<> onSnowStart, onSnowStop;

  bool IsDaytime() const override { return !flatLightManager || flatLightManager->isDaytime; }
  void SwapDayTime() { SetDayTime(!IsDaytime()); }
  void SetDayTime(bool dayTime);
  void SetActiveFlatLight(bool active);

  WeatherState Weather() const override { return _weatherState; }
  void StartNextWeather();  // sunshine, rain, snow, and sunshine again
  void ChangeWeather(int newWeatherStateIndex);
  void ChangeWeather(WeatherState newWeatherState, bool onRoomLoad);

  void HandleAwake(ManagerRunner* runner) override;

 private:
  void ReadSave();
  WeatherState SavedWeather() const;
  void SetUpRoom(Room* room);
  void KeepAmbient(Room* room);

  Ref<SaveManager> _saveManager;
  Ref<RoomManager> _roomManager;
  WeatherState _weatherState = WeatherState::sunny;
};
