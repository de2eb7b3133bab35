/*
 * Keeps daytime and weather in step between the save, the light and the weather effects.
 * HandleAwake must run first: it fills the managers and hooks the room events. The save is then
 * read once the rooms are initialized and applied again for each loaded room, while a room's
 * ambient light is stored before that room is saved. Changes during play go through SetDayTime and
 * the longer ChangeWeather, which write to the save only what differs from it.
 */
#include "town/weather/EnvironmentManager.h"

#include "framework/interaction/RawConditions.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "town/light/FlatLightEngine.h"

namespace {

// Bounds both the saved index and the cycle of StartNextWeather, so it has to grow with
// WeatherState.
constexpr int kWeathers = 3;

const ConditionWords<Transform> environmentWords{
    {"is_daytime",
     [](Transform&) {
       const auto* manager = Find<EnvironmentManager>();
       // Without a manager the word has an empty value, which is not the same as night.
       return manager ? Value(manager->IsDaytime()) : Value();
     }},
    {"ambient_value",
     [](Transform&) {
       const auto* manager = Find<EnvironmentManager>();
       if (!manager || !manager->flatLightManager) return Value();
       // Turned round: an ambient amount of 0.3 gives 0.7.
       return Value(1 - manager->flatLightManager->GetRealAmbientAmount());
     }},
};

// The light counts towards night: 0 is full day, 1 full night.
float PercentOf(bool isDay) { return isDay ? 0 : 1; }

}  // namespace

void EnvironmentManager::HandleAwake(ManagerRunner* runner) {
  runner->FillManager(_saveManager);
  if (runner->FillManager(_roomManager)) {
    _roomManager->OnRoomsInitialized += {this, &EnvironmentManager::ReadSave};
    _roomManager->OnRoomLoaded += {this, &EnvironmentManager::SetUpRoom};
    _roomManager->OnRoomBeforeSave += {this, &EnvironmentManager::KeepAmbient};
  }
  if (flatLightManager) {
    auto* engine = runner->object->Add<FlatLightEngine>();
    engine->manager = flatLightManager;
    flatLightManager->enabled = enableFlatLight;
    flatLightManager->Init(runner, engine);
  }
  if (enableWeather) weatherController.Init(this);
}

// The first room finds them while it is still being made.
void EnvironmentManager::ReadSave() {
  _weatherState = SavedWeather();
  if (!flatLightManager) return;
  flatLightManager->isDaytime = _saveManager->commonJson.IsDayTime;
  flatLightManager->JumpToAmbient(PercentOf(flatLightManager->isDaytime));
}

EnvironmentManager::WeatherState EnvironmentManager::SavedWeather() const {
  // An index outside the known weathers is pulled to the nearest one: 7 becomes 2, and -1 becomes
  // 0.
  return WeatherState(Clamp(_saveManager->commonJson.weatherStateIndex, 0, kWeathers - 1));
}

// Another game of the family may have changed both meanwhile.
void EnvironmentManager::SetUpRoom(Room* room) {
  SetDayTime(_saveManager->commonJson.IsDayTime);
  if (!enableWeather) return;
  weatherController.SetUpWeatherForRoom(*room);
  // The true tells listeners that the weather came with the room and didn't change before the
  // child's eyes.
  ChangeWeather(SavedWeather(), true);
}

// Other rooms may show this one, through its windows.
void EnvironmentManager::KeepAmbient(Room* room) {
  if (!flatLightManager) return;
  _saveManager->SetJsonRoomAmbient(
      {room->name, flatLightManager->GetRealAmbientAmount(flatLightManager->realPercent)});
}

void EnvironmentManager::SetDayTime(bool dayTime) {
  // Without flat light a change of daytime is dropped entirely: no event, and nothing saved.
  if (!flatLightManager || !enableFlatLight) return;
  // Set before the event, so that listeners who ask IsDaytime get the new answer.
  flatLightManager->isDaytime = dayTime;
  flatLightManager->SetAmbient(PercentOf(dayTime));
  onDaytimeChanging(dayTime);
  if (_saveManager->commonJson.IsDayTime != dayTime) _saveManager->SetIsDaytime(dayTime);
}

// From the last weather, 2, it goes to (2 + 1) % 3 = 0, the first.
void EnvironmentManager::StartNextWeather() { ChangeWeather((int(_weatherState) + 1) % kWeathers); }

void EnvironmentManager::ChangeWeather(int newWeatherStateIndex) {
  // The index isn't clamped here, so callers must pass 0 to 2.
  ChangeWeather(WeatherState(newWeatherStateIndex), false);
}

void EnvironmentManager::ChangeWeather(WeatherState newWeatherState, bool onRoomLoad) {
  _weatherState = newWeatherState;
  const int index = int(newWeatherState);
  if (_saveManager->commonJson.weatherStateIndex != index) _saveManager->SetWeatherStateIndex(index);
  weatherController.ControlWeatherEffects(newWeatherState,
                                          _roomManager ? _roomManager->CurrentRoom() : nullptr);
  OnWeatherChanged(newWeatherState, onRoomLoad);
}

void EnvironmentManager::SetActiveFlatLight(bool active) {
  // Remembered even without a light manager; HandleAwake and SetDayTime read it later.
  enableFlatLight = active;
  if (!flatLightManager) return;
  flatLightManager->enabled = active;
  flatLightManager->Refresh();
}
