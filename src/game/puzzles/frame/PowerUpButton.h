#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/TextComponent.h"
#include "engine/objects/Task.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/QuickTaps.h"
#include "framework/services/AnalyticsEventPipe.h"

class FreemiumMinigameBase;
class PowerupDataBase;

// Offers a power-up in a puzzle: one that the player has, else one for an advertisement or for Hearts.
class PowerUpButton : public Component {
 public:
  Ref<Button> deactvateButton;
  Ref<Image> icon;
  Ref<TextComponent> fuelMultiplierText;
  Ref<Button> heartButton, disabledHeartButton;  // the player has enough Hearts, or not
  Ref<TextComponent> heartPriceText;
  Ref<Button> watchAdButton, useButton;
  Ref<ActionTransform> actionTransform;  // how it looks while its help is on
  bool shouldNotStayTogled = false;      // taken from the help

  void Setup(PowerupDataBase* powerup, FreemiumMinigameBase* game);
  const PowerupDataBase* Powerup() const { return _powerup; }
  bool IsWithinReach() const { return FindPayment() != disabledHeartButton; }

 private:
  bool IsOn() const;
  Button* FindOffer() const;  // none while there is nothing to help with
  Button* FindPayment() const;
  int Price() const;
  void SetupButton();
  void Activated();
  void Pay();
  Task<> WatchAd();
  void Activate();
  void Deactivated();

  Ref<PowerupDataBase> _powerup;
  Ref<FreemiumMinigameBase> _game;
  Ref<Button> _offer;  // that is shown
  bool _isWatching = false;
  QuickTaps _taps{1};  // seconds: a second tap pays again, or ends what the first one has paid for
  AnalyticsEventPipe _analytics;
};

// A button for all help that there is in the present puzzle.
class PowerUpsController : public Component {
 public:
  Ref<PowerUpButton> powerUpButtonTemplate;

  void ShowHelp();  // for the game that has just been made

 private:
  void OnStart() override { ShowHelp(); }

 public:
  // Kept for files.
  KEPT_BEFORE(powerUpButtonTemplate) std::vector<Ref<PowerupDataBase>> powerUpDatas;
};
