#pragma once

#include "engine/objects/Event.h"
#include "framework/shell/ManagerBase.h"

// Which menus a room shows.
enum class MenuPreset { GamePlay = 0, ResetOnly = 1, OptionsOnly = 2, Disabled = 3 };

// The menus over the room, as the floors below them know them.
class MenuManagerBase : public ManagerBase {
 public:
  // The button that a child holds down to begin anew.
  Event<> OnResetBegin, OnResetInterrupted, OnResetEnd;
  Event<int> OnCharacterMenuOpened, OnCharacterMenuClosed;  // with the category that it shows

  int Order() const override { return ManagerOrder::MENU_MANAGER; }

  virtual void PlayMainMusic(float delay) = 0;  // seconds
  virtual void StopMainMusic() = 0;

  virtual void ChangeMenuToPreset(MenuPreset preset) = 0;
  virtual void ChangeToDisabled() = 0;
  virtual void ChangeToGamePlay() = 0;
  virtual void ChangeToOptionsOnly() = 0;
  virtual void ChangeToResetOnly() = 0;

  virtual void SaveAndHideAll() = 0;
  virtual void SaveMenusState() = 0;
  virtual void LoadMenusStates() = 0;

  virtual void ShowPhoneNotification() = 0;
  virtual void HidePhoneNotification() = 0;
  virtual void EnablePhoneButton() = 0;
  virtual void DisablePhoneButton() = 0;
};
