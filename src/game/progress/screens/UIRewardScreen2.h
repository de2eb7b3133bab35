#pragma once

#include "engine/controls/LinearLayoutBase.h"
#include "game/progress/rewards/NotificationPopup.h"
#include "game/progress/screens/UIScreen.h"

// Shows what a wheel of the pass has given: once, or as copies that slide apart.
class UIRewardScreen2 : public UIContentScreen {
 public:
  Ref<SceneObject> vipIcon;
  Ref<HorizontalLayoutGroup> holder;
  std::vector<Ref<NotificationPopup>> notificaitonPopups;  // the copies
  Ref<Button> closeButton;

  void SetRewad(Sprite* sprite, const std::string& text, const Handler<void()>& onClick,
                int showRewardsAmouint);
  void SetCloseButton(const Handler<void()>& action);

  Task<> Show() override;
  Task<> Hide() override;

 private:
  void OnCreate() override;
  void ShowPopups();
  void ExpandRewards();
  void Stack();

  int _showRewardsAmount = 1;
  Vector3 _initialPosition;  // of the holder
};
