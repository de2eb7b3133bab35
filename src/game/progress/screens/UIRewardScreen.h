#pragma once

#include "game/progress/cards/OrvelPassRewardData.h"
#include "game/progress/screens/PrizeCards.h"
#include "game/progress/screens/UIScreen.h"

// Shows what a page or an album has given. Each card leads to where its prize can be tried.
class UIRewardScreen : public UIContentScreen {
 public:
  Ref<NotificationPopup> notificationPopupButton, notificationPopup;  // templates, with and without a button
  Ref<Transform> popupHolder, secondPopupHolder;                      // two rows
  MAYBE Ref<SceneObject> ClotheRewardImageNotification;               // kept for files

  void SetRewards(const OrvelPassRewardData* rewardData);  // adds a prize, before the screen is shown
  void ForceSetSizeNotificationPopupButton();

  Task<> Hide() override;

 private:
  void ShowSparks();

  PrizeCards _cards;

 public:
  // Kept for files.
  KEPT_BEFORE(notificationPopupButton) MAYBE Ref<Button> tryButton;
};
