#pragma once

#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/EnvironmentManagerBase.h"
#include "framework/shell/MenuManagerBase.h"
#include "framework/shell/sound/AudioController.h"
#include "town/menus/MenuManagerData.h"

class ManagerRunner;
class MenuCharacter;
class MenuCollectLater;
class MenuMain;
class MenuPrivacyPolicy;
class MenuReset;
class MenuResetButton;

// Shows those menus that a room asks for, keeps their pictures up to date, and plays the music of the main
// menu.
class MenuManager : public MenuManagerBase {
 public:
  MAYBE Ref<MenuManagerData> menuManagerData;
  MAYBE Ref<MenuResetButton> resetButton;  // template of the arrow that turns while the reset button is held

  // In the main scene, from the start on.
  RUNTIME Ref<MenuMain> menuMain;
  RUNTIME Ref<MenuCharacter> menuCharacter;
  RUNTIME Ref<MenuReset> menuReset;
  RUNTIME Ref<MenuPrivacyPolicy> menuPrivacyPolicy;
  RUNTIME Ref<MenuCollectLater> menuCollectLater;

  void PlayMainMusic(float delay) override;
  void StopMainMusic() override;

  void ChangeMenuToPreset(MenuPreset preset) override;
  void ChangeToDisabled() override;
  void ChangeToGamePlay() override;
  void ChangeToOptionsOnly() override;
  void ChangeToResetOnly() override;

  void SaveAndHideAll() override;
  void SaveMenusState() override;
  void LoadMenusStates() override;
  void SetActiveBottomRightButtons(bool active);  // while a child travels

  void ShowPhoneNotification() override;
  void HidePhoneNotification() override;
  void EnablePhoneButton() override { SetPhoneButton(true); }
  void DisablePhoneButton() override { SetPhoneButton(false); }

  void HandleAwake(ManagerRunner* runner) override;
  void HandleStart(ManagerRunner* runner) override;

 private:
  using WeatherState = EnvironmentManagerBase::WeatherState;

  void FindMenus();
  void TellOthers();
  void OnFocus();
  void RoomLoaded(Room* room);
  void ShowTitleButtons(bool isShown);
  void FoldMenuMain();
  void ShowDayTime();
  void ShowWeather(WeatherState weather);
  void ShowPhoneNews();
  void SetPhoneButton(bool isOn);

  Ref<RoomManager> _roomManager;
  Ref<SaveManager> _saveManager;
  Ref<EnvironmentManagerBase> _environmentManager;
  Ref<AudioController> _mainMusicController;  // until it fades
  bool _wasResetShown = false;
};
