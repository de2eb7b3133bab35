#pragma once

#include "game/progress/cards/RewardHolders.h"
#include "game/progress/screens/PrizeCards.h"
#include "game/progress/screens/UIScreen.h"

// The season pass.
class UIOrvelPassScreen : public UIContentScreen {
 public:
  Task<> Show() override;  // activates the content before designers' events run
};

// Shows all prizes of a track.
class UIOrvelPassRewardScreen : public UIContentScreen {
 public:
  MAYBE Ref<Button> tryButton;
  Ref<NotificationPopup> notificationPopup;  // template
  Ref<Transform> popupHolder;
  MAYBE Ref<SceneObject> ClotheRewardImageNotification;  // kept for files

  void SetRewards(const OrvelPassRewardDataHolder* track);

  Task<> Hide() override;

 private:
  PrizeCards _cards;
};
