#pragma once

#include "game/progress/pass/WheelBases.h"
#include "game/progress/screens/UIRewardScreen2.h"
#include "game/progress/screens/UIScreenController.h"

// Shows what the wheel on the same object has won, on a screen of its own.
class RewardReceiveController : public Component {
 public:
  Ref<UIScreenController> uIScreenController;
  Ref<UIRewardScreen2> rewardScreen2;

 private:
  void OnCreate() override;
  void ShowReward(const OrvelPassRewardData* reward, int times);
};
