/*
 * Shows the pass, and a screen that holds one card for each prize of a track until it is hidden.
 */
#include "game/progress/pass/UIOrvelPassScreens.h"

Task<> UIOrvelPassScreen::Show() {
  ShowContent(true);
  return UIScreen::Show();
}

void UIOrvelPassRewardScreen::SetRewards(const OrvelPassRewardDataHolder* track) {
  for (const auto& reward : track->Rewards) {
    _cards.Add(notificationPopup, popupHolder, reward.OrvelPassRewardData->Icon)->PlayParticle();
  }
}

Task<> UIOrvelPassRewardScreen::Hide() {
  co_await UIContentScreen::Hide();
  // Only after the wait, so the cards stay while the screen closes.
  if (tryButton) tryButton->onClick.RemoveAll();
  _cards.DestroyAll();
}
