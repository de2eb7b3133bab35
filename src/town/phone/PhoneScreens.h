#pragma once

#include "engine/audio/AudioClip.h"
#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/Text.h"
#include "town/phone/AppIconLoader.h"
#include "town/phone/PhoneScreen.h"

// The games of the family, for a vehicle that can drive there. Each has an AppSelectUIButton.
class InstalledGamesScreen : public PhoneScreen {
 public:
  MAYBE NOT_STORED Ref<Image> topBanner;  // what drives

  void Init(PhoneUI* phoneUI, PhoneSystemManager* phoneSystemManager) override;
  void Show(const std::string& taskId) override;
};

// Tells that a game has to be got first.
class GoToStoreScreen : public PhoneScreen {
 public:
  MAYBE NOT_STORED Ref<Image> backgroundImage, gameIcon;
  NOT_STORED Ref<Button> button;  // leads back
  NOT_STORED Ref<Text> unlockText, okText;
  NOT_STORED Ref<AudioClip> audioClip;

  void SetGame(int gameId) { _gameId = gameId; }  // before it is shown
  void Show(const std::string& taskId) override;

 private:
  Task<> LoadIcon();
  void OpenStore();

  AppIconLoader _iconLoader;
  int _gameId = 0;
};

class TooltipsScreen : public PhoneScreen {
 public:
  void ShowTooltip(const std::string& tooltipText);
};
