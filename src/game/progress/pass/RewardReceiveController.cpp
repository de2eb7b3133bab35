/*
 * Listens to the wheel beside it and, for each prize, fills the reward screen before showing it.
 * Both handlers given to that screen lead back to the wheel.
 */
#include "game/progress/pass/RewardReceiveController.h"

void RewardReceiveController::OnCreate() {
  if (auto* wheel = Get<WheelRewardControllerBase>()) {
    wheel->OnReceiveReward += {this, &RewardReceiveController::ShowReward};
  }
}

void RewardReceiveController::ShowReward(const OrvelPassRewardData* reward, int times) {
  const Handler<void()> goBack{uIScreenController.Get(), &UIScreenController::ShowOrvelPassWheel};
  rewardScreen2->SetRewad(reward->Icon, reward->ammount, goBack, times);
  rewardScreen2->SetCloseButton(goBack);
  uIScreenController->ShowOrvelPassRewardScreen();
}
