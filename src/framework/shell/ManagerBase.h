#pragma once

#include <vector>

#include "engine/objects/DataAsset.h"
#include "engine/objects/Ref.h"

class ManagerRunner;

// A service that all of the game shares: rooms, sounds, touches, menus. Designers set it up as an asset and
// list it in a ManagerRunner, which brings it to life and steps it.
class ManagerBase : public DataAsset {
 public:
  virtual int Order() const = 0;  // lower ones come first; see ManagerOrder

  // All managers exist when the first of them awakes, so that each finds the others.
  virtual void HandleAwake(ManagerRunner*) {}
  virtual void HandleStart(ManagerRunner*) {}
  virtual void HandleUpdate(ManagerRunner*) {}
  virtual void HandleLateUpdate(ManagerRunner*) {}
  // The whole game begins again, and whoever subscribed to this manager has been forgotten.
  virtual void HandleReloadGame() {}

  ManagerRunner* GetManagerRunner() const { return _managerRunner; }

 private:
  friend class ManagerRunner;
  Ref<ManagerRunner> _managerRunner;  // the last one that called it
};

// Those of the running game, in their order.
const std::vector<Ref<ManagerBase>>& RunningManagers();

// What managers answer as their Order. Those that stand in no table below choose their own.
namespace ManagerOrder {
inline constexpr int APP_MANAGER = -50;
inline constexpr int INPUT_MANAGER = -40;
inline constexpr int SLIDE_MANAGER = -30;
inline constexpr int MENU_MANAGER = -20;
inline constexpr int SAVE_MANAGER = -10;
inline constexpr int ROOM_MANAGER = 10;
inline constexpr int SOUND_MANAGER = 20;
inline constexpr int QUALITY_MANAGER = 30;
inline constexpr int COREAPP_MANAGER = 40;
inline constexpr int DAILYGIFT_MANAGER = 50;
inline constexpr int ENVIRONMENT_MANAGER = 60;
inline constexpr int PHONE_SYSTEM_MANAGER = 70;
inline constexpr int STREET_TRUCKS_MANAGER = 80;
inline constexpr int SKINS_MANAGER = 90;
inline constexpr int STREET_MANAGER = 100;
inline constexpr int CURRENCY_MANAGER = 110;
inline constexpr int STICKER_MANAGER = 120;
inline constexpr int MINIGAME_MANAGER = 120;
inline constexpr int TUTORIAL_MANAGER = 130;
}  // namespace ManagerOrder

// The game's manager of that kind. nullptr while no game runs, and where its content lists none.
//
//   if (auto* input = Find<InputManager>()) input->DropAllInputs();
template <class T>
T* Find() {
  for (const auto& manager : RunningManagers()) {
    if (T* found = As<T>(manager.Get())) return found;
  }
  return nullptr;
}
