#pragma once

#include <memory>

#include "framework/rooms/SaveManager.h"
#include "framework/shell/EnvironmentManagerBase.h"
#include "town/environment/FlatLightController.h"

namespace Framework::Core::Managers {

// Day, night and weather are the same in all rooms, and in all games of the family.
class EnvironmentManager : public EnvironmentManagerBase {
 public:
  NOT_STORED std::shared_ptr<FlatLightController> flatLightManager;  // none: it is always day
  NOT_STORED bool enableFlatLight = true;

  bool IsDaytime() const override { return !flatLightManager || flatLightManager->isDaytime; }
  void SwapDayTime() { SetDayTime(!IsDaytime()); }
  void SetDayTime(bool dayTime);
  void SetActiveFlatLight(bool active);

  WeatherState Weather() const override { return WeatherState::sunny; }

  void HandleAwake(ManagerRunner* runner) override;
  void HandleReloadGame() override;

 private:
  void ReadSave();
  void OnRoomLoaded();
  void OnRoomBeforeSave(Room* room);

  Ref<SaveManager> _saveManager;
};

}  // namespace Framework::Core::Managers
