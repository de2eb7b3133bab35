#pragma once

#include "engine/controls/Button.h"
#include "game/progress/rewards/NotificationPopup.h"
#include "game/progress/screens/UIScreen.h"
#include "game/progress/widgets/UIGainRewards.h"

// Shows what the robot's wheel has given, card by card.
class UIRewardScreenRoboWheel : public UIContentScreen {
 public:
  Ref<Button> closeButton;
  Ref<UIGainRewards> gainFuelRewards, gainHeartRewards;  // they fly when the card of such a prize is closed

  void SetRewad(const std::vector<Ref<Sprite>>& prizes,
                const Handler<void()>& onClick);  // before it is shown
  void GainFuel();
  void GainHeart();

  Task<> Show() override;

 private:
  std::optional<Handler<void()>> _onShowEndCall;

 public:
  // Kept for files.
  KEPT_BEFORE(closeButton) std::vector<Ref<NotificationPopup>> notificaitonPopups;
};
