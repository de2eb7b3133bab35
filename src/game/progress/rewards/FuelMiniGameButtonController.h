#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Image.h"
#include "engine/controls/TextComponent.h"
#include "framework/rooms/Room.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/rewards/RoomButtons.h"

// A canister for the Fuel that the player has. In rooms it is a button, which slides in once a canister is
// full; on a reward screen it shows how Fuel flows in.
class FuelMiniGameButtonController : public RoomButtons {
 public:
  static constexpr int kCanister = 100;  // Fuel

  int showPosition = 100;     // layout units to the right, where it is out of the way
  AnimationCurve gainEffect;  // how it pulses
  Ref<Image> colorFill;
  MAYBE Ref<TextComponentBase> fuelAmount;  // full canisters
  MAYBE Ref<Button> button;
  MAYBE Ref<::Room> room;       // where the button leads
  bool isRewardScreen = false;  // else it is always drawn full
  MAYBE Ref<TextComponentBase> fuelTotal;

  void ShowButtons(bool isInstant) override;
  void HideButtons() override;

  void Show();  // slides in
  void Hide();
  void GainFuel(int amount);  // shows more Fuel, which the player has already

 private:
  void OnCreate() override;
  void OnStart() override;
  void ShowInRoom(::Room* loaded);
  void SetFuelCanister(int amount);
  void ShowTotal();
  void UpdateAnimation();
  void SlideTo(float x);
  void GoShopping();

  int _currentAmount = 0;  // that is shown
  AnalyticsEventPipe _analytics;
};
