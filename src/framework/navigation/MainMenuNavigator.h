#pragma once

#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/SaveManager.h"

// The way out of the main menu: to where another game sent the player, or else to where the player was last.
class MainMenuNavigator : public RoomNavigator {
 private:
  void OnCreate() override;
  void OnStart() override;

  void ShowInMainMenu();
  void HideForReset() { object->SetActive(false); }
  void LeadToEntrance();
  void ChooseRoom();

  Ref<SaveManager> saveManager;
};
