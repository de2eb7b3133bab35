#pragma once

#include "framework/shell/EnvironmentManagerBase.h"
#include "framework/shell/MenuManagerBase.h"

class Menus : public MenuManagerBase {
 public:
  void PlayMainMusic(float) override {}
  void StopMainMusic() override {}
  void ChangeMenuToPreset(MenuPreset) override {}
  void ChangeToDisabled() override {}
  void ChangeToGamePlay() override {}
  void ChangeToOptionsOnly() override {}
  void ChangeToResetOnly() override {}
  void SaveAndHideAll() override {}
  void SaveMenusState() override {}
  void LoadMenusStates() override {}
  void ShowPhoneNotification() override {}
  void HidePhoneNotification() override {}
  void EnablePhoneButton() override {}
  void DisablePhoneButton() override {}
};

class Sky : public EnvironmentManagerBase {
 public:
  bool IsDaytime() const override { return true; }
  WeatherState Weather() const override { return WeatherState::sunny; }
};
