#pragma once

#include <vector>

#include "engine/objects/Event.h"
#include "engine/objects/Scene.h"
#include "engine/time/PerGame.h"
#include "framework/shell/ManagerBase.h"
#include "framework/shell/RoomManagerBase.h"
#include "framework/utility/RefCounter.h"

// Brings up the managers of the main scene and steps them in their order, before anybody else in the frame.
// This is how the rest of the game finds them:
//
//   Find<InputManager>()
class ManagerRunner : public Component {
 public:
  std::vector<Ref<ManagerBase>> uniqueManagers;    // used as they are, and kept when the runner goes
  std::vector<Ref<ManagerBase>> instanceManagers;  // the runner makes copies, its own
  int RunningMiniGames = 0;                        // in the present room
  // Held by whoever has the child's whole attention. What comes by itself, such as a gift, waits meanwhile.
  RefCounter DoNotInterrupt;

  static inline PerGame<Event<>> OnManagersReady;  // every runner's managers, once they have started
  Event<> OnBeforeUpdate;                          // before the managers' step
  Event<> OnAfterUpdate;                           // before their late step
  Event<> OnFocus;                                 // the app is played again
  Event<> OnUnfocus;                               // the app is left: the time to save

  // The first runner of that scene. Without one, any runner will do if `returnAny`.
  static ManagerRunner* FindManagerRunner(const Scene* scene = nullptr, bool returnAny = true);

  // The first manager that is a T, or nullptr. T may be a base class.
  template <class T>
  T* GetManager() const;
  // The first manager of exactly this class, or nullptr.
  ManagerBase* GetManager(const ClassInfo& type) const;
  // False when there is none; `manager` stays as it was.
  template <class T>
  bool FillManager(Ref<T>& manager) const;
  const std::vector<Ref<ManagerBase>>& RuntimeManagers() const { return _runtimeManagersList; }

  // Where the game's menus stand in the main scene. nullptr, with an error in the log, when they are missing.
  Transform* GetUIParent() const;
  Transform* GetRightUpperButtonsParent() const;

  static void BeforeFirstScene();  // begins with the table of what saves hold, while the game opens

  // Starts the whole game again, from the loading scene.
  void ReloadGame();
  void HandleDeviceBackButton();  // leaves the game from the main menu

 private:
  struct Running;
  static PerGame<Running> managerRunners;

  void OnCreate() override;
  void OnStart() override;
  void OnPause(bool paused) override;
  void OnDestroy() override;
  void Update();
  void LateUpdate();
  void FocusUnlocked();
  template <class Call>
  void ForEach(const char* name, Call&& call);

  std::vector<Ref<ManagerBase>> _runtimeManagersList;  // in their order
  Ref<RoomManagerBase> _roomManager;
  bool _isStarted = false;
};

template <class T>
T* ManagerRunner::GetManager() const {
  for (const Ref<ManagerBase>& manager : _runtimeManagersList) {
    if (T* found = As<T>(manager.Get())) return found;
  }
  return nullptr;
}

template <class T>
bool ManagerRunner::FillManager(Ref<T>& manager) const {
  T* found = GetManager<T>();
  if (found) manager = found;
  return found;
}
