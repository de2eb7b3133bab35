#pragma once

#include "game/progress/cards/OrvelPassRewardData.h"
#include "game/progress/rewards/NotificationPopup.h"
#include "game/progress/screens/UIScreen.h"

// Shows all that the gift store has given. Each card leads to where its prize is opened or tried.
class UIManualRewardScreen : public UIContentScreen {
 public:
  std::vector<Ref<NotificationPopup>> notificationPopups;  // one for each prize that there may be

  void SetRewards(const std::vector<Ref<OrvelPassRewardData>>& rewards);
  void CloseButton();

 private:
  void SetReward(NotificationPopup* card, const OrvelPassRewardData* reward);
};
