/*
 * Setup stores the numbers, Show starts a chain that runs without further calls: MoveText drops
 * the multiplier onto the amount, AddNewFuel counts up and fills the canister, and the end of the
 * icons' flight leads through Finish to Hide. OnHidden comes last, after the final fade.
 */
#include "game/progress/screens/UIRewardScreenCurrency.h"

#include "engine/tween/Tweens.h"

namespace {

// Seconds.
constexpr float kBeforeMultiplying = 1, kMultiplierFlight = 0.5f, kMultiplierShrinking = 0.7f;
// Seconds.
constexpr float kPerFuel = 0.005f, kCanisterComes = 0.4f, kIconsFly = 1, kPerGulp = 0.05f;
constexpr int kGulps = 10;

}  // namespace

void UIRewardScreenCurrency::OnCreate() {
  _initialPosition = wonText->Rectangle()->AnchoredPosition();
  gainRewards->OnFlyComplet += {this, &UIRewardScreenCurrency::Finish};
  ShowContent(false);
}

void UIRewardScreenCurrency::Setup(int wonAmount, int multiplier) {
  _wonAmount = wonAmount;
  _multiplier = multiplier;
  amountText->text = std::to_string(wonAmount);
  wonText->text = "x" + std::to_string(multiplier);
}

Task<> UIRewardScreenCurrency::Show() {
  co_await backgroundFader->Fade(true);
  co_await UIContentScreen::Show();
  Invoke(&UIRewardScreenCurrency::MoveText, kBeforeMultiplying);
  co_await backgroundFader->Fade(false);
}

void UIRewardScreenCurrency::MoveText() {
  Tweens::Change(wonText->Rectangle(), &RectTransform::AnchoredPosition, &RectTransform::SetAnchoredPosition,
                 amountText->Rectangle()->AnchoredPosition(), kMultiplierFlight);
  Tweens::Scale(wonText->transform, 0, kMultiplierShrinking)->SetEase(scaleeffect)->onComplete +=
      {this, &UIRewardScreenCurrency::AddNewFuel};
}

// Counts _wonAmount itself up to the product: 20 with a multiplier of 3 takes 40 steps and ends at
// 60. The field then holds the product, so Setup has to come before the next Show, or 60 would
// grow to 180.
Task<> UIRewardScreenCurrency::AddNewFuel() {
  for (const int whole = _wonAmount * _multiplier; _wonAmount < whole;) {
    co_await Delay(kPerFuel);
    amountText->text = std::to_string(++_wonAmount);
  }
  fuelButtonController->Show();
  co_await Delay(kCanisterComes);
  gainRewards->StartFlying();
  co_await Delay(kIconsFly);
  for (int gulp = 0; gulp < kGulps; ++gulp) {
    // A whole-number share: 60 goes in as ten gulps of 6.
    fuelButtonController->GainFuel(_wonAmount / kGulps);
    co_await Delay(kPerGulp);
  }
}

Task<> UIRewardScreenCurrency::Finish() {
  fuelButtonController->Hide();
  return Hide();
}

Task<> UIRewardScreenCurrency::Hide() {
  co_await backgroundFader->Fade(true);
  // MoveText has left the multiplier on the amount at size 0; the next Show needs it back in place
  // and visible.
  wonText->Rectangle()->SetAnchoredPosition(_initialPosition);
  wonText->transform->SetLocalScale({1, 1, 1});
  co_await UIContentScreen::Hide();
  co_await backgroundFader->Fade(false);
  OnHidden();
}
