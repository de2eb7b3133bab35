#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/objects/Event.h"
#include "engine/time/PerGame.h"
#include "framework/events/FrameworkEvent.h"
#include "town/phone/IShareableTask.h"

// A vehicle that the phone calls, as phone and menus know it.
class ShareableVehicleTaskBase : public Component, public IShareableTask {
 public:
  enum class State {
    Start = 0,  // ready to drive in
    Execute = 1,
    Wait = 2,  // the child plays with it
    LeaveForAnotherGame = 3,
    Left = 4,
    Cancel = 5,  // drives out, and to no other game
  };
  // How the buttons beside a waiting vehicle send it on: to a game that is picked on the phone, or just away.
  enum class NavigateToOtherAppsMode { AfterSceneUI = 0, AfterSelected = 1, None = 2 };

  FrameworkEventTransform ExecuteStarted, ExecuteEnded, Stopped, RevertStarted, RevertEnded, TaskEnded;
  float gotoPositionX = 0;  // where it stops
  NavigateToOtherAppsMode navigateToOtherAppsMode = NavigateToOtherAppsMode::AfterSceneUI;
  MAYBE Ref<SceneObject> body;
  MAYBE Ref<SceneObject> frontWheel, rearWheel;
  Ref<AudioClip> engineSound, hornSound, brakesSound;

  // Each before the designers' event of that name.
  Event<ShareableVehicleTaskBase*> OnExecuteStarted, OnExecuteEnded, OnStopped, OnRevertStarted,
      OnRevertEnded, OnTaskEnded;
  // Any of them: from here on it takes the camera along.
  static inline PerGame<Event<>> OnVehicleMovedToInitialPosition;

  State VehicleState() const { return vehicleState; }
  int GameId() const { return gameId; }  // for which it is on its way; 0 for this one
  void SetGameId(int id) { gameId = id; }
  void Cancel() { vehicleState = State::Cancel; }

  virtual void MoveToInitialPosition() = 0;
  virtual void StartLeaveTheSceneProcess() = 0;

  const ShareableTag* TaskId() const override;

 protected:
  STORED State vehicleState = State::Start;
  STORED int gameId = 0;
};
