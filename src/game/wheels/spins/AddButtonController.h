#pragma once

#include "engine/controls/Button.h"
#include "engine/controls/Text.h"
#include "engine/objects/Task.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/widgets/AnimationDelyTrigger.h"

// The way to the next spin, below a wheel: a free one, else one for an advertisement, else one for Hearts.
// Its buttons come with the show animation. Once one has been tapped they sleep until they come again.
class AddButtonController : public Component {
 public:
  Ref<Button> spinButton;  // designers wire it to the wheel
  Ref<Button> watchAddButton, buyFreeSpinButton;
  Ref<AnimationDelyTrigger> animationDelyTrigger;
  std::string adSource;               // for reports
  std::string wheelName;              // "Pass", "Sticker" or "Robo"
  MAYBE Ref<SceneObject> heartPanel;  // seen beside the price
  Ref<Text> heartCurrency;            // the player's Hearts

  void SkipAd();  // as if one had been watched

 private:
  void OnCreate() override;
  void WakeUp();
  void CheckButtonState();
  void ActivateButton(const Button* shown);
  void Leave();
  void PresSpinButton();
  Task<> PressAddButton();
  void BuyFreeSpinHearts();

  bool _isAsleep = false;
  AnalyticsEventPipe _analytics;
};
