/*
 * Hands pictures and the actions that go with them to the shared NotificationPopupController.
 * SetRewad has to come before Show, which waits for the base screen and then starts the cards with
 * the stored handler; without one it starts none.
 */
#include "game/wheels/spins/UIRewardScreenRoboWheel.h"

#include "game/progress/rewards/NotificationPopupController.h"

void UIRewardScreenRoboWheel::SetRewad(const std::vector<Ref<Sprite>>& prizes,
                                       const Handler<void()>& onClick) {
  auto* popups = NotificationPopupController::Instance();
  popups->ClearSprites();
  for (Sprite* prize : prizes) popups->AddToList(prize);
  _onShowEndCall = onClick;
  // The button outlives a single prize. Without RemoveAll each call would add one more handler,
  // and one tap would run them all.
  closeButton->onClick.RemoveAll();
  closeButton->onClick += onClick;
}

void UIRewardScreenRoboWheel::GainFuel() {
  NotificationPopupController::Instance()->AddAction({gainFuelRewards.Get(), &UIGainRewards::StartFlying});
}
void UIRewardScreenRoboWheel::GainHeart() {
  NotificationPopupController::Instance()->AddAction({gainHeartRewards.Get(), &UIGainRewards::StartFlying});
}

Task<> UIRewardScreenRoboWheel::Show() {
  co_await UIContentScreen::Show();
  if (_onShowEndCall) NotificationPopupController::Instance()->StartShowPrizes(*_onShowEndCall);
}
