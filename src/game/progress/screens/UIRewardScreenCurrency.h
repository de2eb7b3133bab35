#pragma once

#include "game/progress/rewards/FuelMiniGameButtonController.h"
#include "game/progress/screens/UIScreen.h"
#include "game/progress/widgets/BackgroundFader.h"
#include "game/progress/widgets/UIGainRewards.h"

// Shows the Fuel that a puzzle has given: it is multiplied, then it flows into the canister.
class UIRewardScreenCurrency : public UIContentScreen {
 public:
  Ref<FuelMiniGameButtonController> fuelButtonController;
  Ref<TextComponentBase> amountText, wonText;  // the Fuel, and what it is multiplied with
  AnimationCurve scaleeffect;
  Ref<UIGainRewards> gainRewards;
  Ref<BackgroundFader> backgroundFader;

  Event<> OnHidden;  // the screen has gone, and the puzzle can go on

  void Setup(int wonAmount, int multiplier);  // before Show; the player has all of the Fuel already

  Task<> Show() override;  // it hides by itself
  Task<> Hide() override;

 private:
  void OnCreate() override;
  void MoveText();
  Task<> AddNewFuel();
  Task<> Finish();

  int _wonAmount = 0, _multiplier = 3;
  Vector2 _initialPosition;  // of wonText
};
