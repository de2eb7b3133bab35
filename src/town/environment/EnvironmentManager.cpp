/*
 * Keeps day and night in step between the saved game, the flat light and the listeners.
 * HandleAwake hooks it to the room events: ReadSave sets the light once rooms are initialized,
 * OnRoomLoaded applies the saved time again, and OnRoomBeforeSave notes how the room was lit.
 * Changes of the time go through SetDayTime.
 */
#include "town/environment/EnvironmentManager.h"

#include "town/environment/FlatLightEngine.h"

namespace Framework::Core::Managers {
namespace {

float PercentOf(bool isDay) { return isDay ? 0 : 1; }

}  // namespace

void EnvironmentManager::HandleAwake(ManagerRunner* runner) {
  // Comes first, since the handlers subscribed below use the save manager unchecked.
  runner->FillManager(_saveManager);
  if (auto* rooms = runner->GetManager<RoomManager>()) {
    rooms->OnRoomsInitialized += {this, &EnvironmentManager::ReadSave};
    rooms->OnRoomLoaded += {this, &EnvironmentManager::OnRoomLoaded};
    rooms->OnRoomBeforeSave += {this, &EnvironmentManager::OnRoomBeforeSave};
  }
  if (flatLightManager) {
    auto* engine = runner->object->Add<FlatLightEngine>();
    // The engine gets its controller before Init receives the engine.
    engine->manager = flatLightManager;
    flatLightManager->enabled = enableFlatLight;
    flatLightManager->Init(runner, engine);
  }
}

void EnvironmentManager::HandleReloadGame() {
  onDaytimeChanging.Clear();
  OnWeatherChanged.Clear();
}

// The first room is lit as it was left while it is still being made.
void EnvironmentManager::ReadSave() {
  if (!flatLightManager) return;
  flatLightManager->isDaytime = _saveManager->commonJson.IsDayTime;
  flatLightManager->JumpToAmbient(PercentOf(flatLightManager->isDaytime));
}

// Another game of the family may have changed it meanwhile.
void EnvironmentManager::OnRoomLoaded() { SetDayTime(_saveManager->commonJson.IsDayTime); }

// Other rooms may show this one, through its windows.
void EnvironmentManager::OnRoomBeforeSave(Room* room) {
  if (!flatLightManager) return;
  _saveManager->SetJsonRoomAmbient(
      {room->name, flatLightManager->GetRealAmbientAmount(flatLightManager->realPercent)});
}

void EnvironmentManager::SetDayTime(bool dayTime) {
  // While flat light is off or missing, nothing is stored and no listener is told.
  if (!flatLightManager || !enableFlatLight) return;
  flatLightManager->isDaytime = dayTime;
  flatLightManager->SetAmbient(PercentOf(dayTime));
  onDaytimeChanging(dayTime);
  // Loading a room passes in the saved value itself, so that path writes nothing back.
  if (_saveManager->commonJson.IsDayTime != dayTime) _saveManager->SetIsDaytime(dayTime);
}

void EnvironmentManager::SetActiveFlatLight(bool active) {
  // Kept even without a controller, as SetDayTime and HandleAwake read it.
  enableFlatLight = active;
  if (!flatLightManager) return;
  flatLightManager->enabled = active;
  flatLightManager->Refresh();
}

}  // namespace Framework::Core::Managers
