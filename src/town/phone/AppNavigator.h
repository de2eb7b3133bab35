#pragma once

#include "framework/navigation/RoomNavigator.h"
#include "town/phone/AppStatusController.h"

// The way into a room of another game of the family. What the child holds comes along.
class AppNavigator : public RoomNavigator {
 public:
  MAYBE Ref<AppStatusController> goToApp;
  std::string goToRoomName;

 private:
  void OpenByFinger() override;
  Routine PrepareRoomChange() override;
  void GoToApp();
};

// A sign to one of the family's games. What it shows depends on whether the game is this one, on the device,
// to be had, or not yet made.
class AppNavigationController : public AppStatusController {
 public:
  MAYBE Ref<AppNavigator> appNavigator;  // names the game, also for the store
  MAYBE Ref<RoomNavigator> roomNavigator;
  MAYBE Ref<SceneObject> comingSoonSceneObject;
  MAYBE Ref<SceneObject> goToStoreSceneObject;
  FrameworkEvent RoomNavigatorActivated, AppNavigatorActivated, ComingSoonActivated, StoreNavigatorActivate;
  bool showEvents = false;  // saves have it; nothing asks for it

  Event<> OnRoomNavigatorActivated, OnAppNavigatorActivated, OnComingSoonActivated, OnStoreNavigatorActivate;

  void DisplayStoreWindow();  // if a grown-up agrees

 private:
  void OnStart() override;
  void Show(SceneObject* face, const Event<>& code, FrameworkEvent& designers);
};
