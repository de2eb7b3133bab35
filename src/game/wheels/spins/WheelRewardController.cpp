/*
 * Turns the angle at which the wheel beside it stops into a reward. GivePrize finds the field,
 * claims its reward rewardMultiplier times, reporting each claim, and then raises OnReceiveReward
 * once with the multiplier. ChangePrize can put another reward on a field before that.
 */
#include "game/wheels/spins/WheelRewardController.h"

#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/wheels/spins/WheelController.h"
#include "game/wheels/spins/WheelZones.h"

void WheelRewardController::WheelPrize::CheckContent() const {
  OrvelPassRewardData::RefuseToy(rewardData);
  CheckField(Angle);
}

void WheelRewardController::OnCreate() {
  if (auto* wheel = Get<WheelController>()) {
    wheel->OnWheelSpinEnd += {this, &WheelRewardController::GivePrize};
  }
}

void WheelRewardController::ChangePrize(int index, OrvelPassRewardData* data) {
  if (auto* prize = At(wheelPrizeZones, index)) prize->rewardData = data;
}

void WheelRewardController::GivePrize(float angle) {
  const WheelPrize* prize = FieldAt(wheelPrizeZones, angle);
  // An angle between fields or a field without a reward gives nothing, and listeners hear nothing.
  // With fields 0 to 45 and 45 to 90, an angle of 45 belongs to the second.
  if (!prize || !prize->rewardData) return;
  for (int i = 0; i < rewardMultiplier; ++i) {
    prize->rewardData->Claim();
    ReportCurrencies(_analytics, prize->rewardData, rewardSource.c_str());
  }
  OnReceiveReward(prize->rewardData, rewardMultiplier);
}
