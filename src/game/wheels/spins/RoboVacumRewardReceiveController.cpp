/*
 * Draws prizes for the robot's wheel and presents what a spin has won. At creation it shuffles the
 * minigame prizes and lays them on the chosen fields, reward and picture alike. Later the wheel's
 * OnReceiveReward leads to ShowReward, which fills the reward screen first and then opens it, at
 * once or after a celebration.
 */
#include "game/wheels/spins/RoboVacumRewardReceiveController.h"

#include "framework/utility/ListExtensions.h"
#include "game/progress/rewards/OrvelPassRewards.h"
#include "game/wheels/spins/WheelRewardController.h"

namespace {

constexpr float kCelebration = 3;  // seconds

}  // namespace

// Each entry must be a field that the wheel has: with 8 fields 0 to 7 pass, and 8 throws. Without
// a wheel on the same object there is nothing to compare with, so nothing is refused.
void RoboVacumRewardReceiveController::CheckContent() const {
  const auto* wheel = Get<WheelRewardController>();
  for (const int field : indexToChange) {
    if (!wheel || At(wheel->wheelPrizeZones, field)) continue;
    throw std::invalid_argument("the wheel has no field " + std::to_string(field) + ": there are " +
                                std::to_string(wheel->wheelPrizeZones.size()) + ", counted from 0");
  }
}

void RoboVacumRewardReceiveController::OnCreate() {
  if (auto* wheel = Get<WheelRewardController>()) {
    wheel->OnReceiveReward += {this, &RoboVacumRewardReceiveController::ShowReward};
    ChangeWheelRewardsForMinigames(*wheel);
  }
}

// There may be fewer prizes, fields or pictures than of the others: the shortest list counts.
void RoboVacumRewardReceiveController::ChangeWheelRewardsForMinigames(WheelRewardController& wheel) {
  // Shuffling first and then taking from the front draws without repetition: of 5 prizes for 3
  // fields, three different entries are used.
  Shuffle(minigameRewards);
  const std::size_t count =
      std::min({minigameRewards.size(), indexToChange.size(), minigameRewardSprites.size()});
  // One index ties the lists together, so their order matters. If indexToChange is {2, 5}, the
  // second picture must be the one on field 5, or the wheel would show another prize than it
  // gives.
  for (std::size_t i = 0; i < count; ++i) {
    wheel.ChangePrize(indexToChange[i], minigameRewards[i].miniGameRewardData);
    minigameRewardSprites[i]->sprite = minigameRewards[i].TextureOnWheel;
  }
}

void RoboVacumRewardReceiveController::ShowReward(const OrvelPassRewardData* reward) {
  _analytics.InvokeCustomEvent("vacuum_roulette_spinned", "reward_name", reward->name);
  rewardScreen2->SetRewad(Pictures(*reward), {uIScreenController.Get(), &UIScreenController::ShowRoboWheel});
  if (Contains(specialRewards, reward)) {
    LoadRewardScreen();
  } else {
    uIScreenController->ShowRoboWheelRewardScreen();
  }
}

Task<> RoboVacumRewardReceiveController::LoadRewardScreen() {
  uIScreenController->transition->whiteScreen->isTouchable = true;  // nobody spins the wheel again meanwhile
  ps->Play();
  // ShowReward does not wait for this task. The screen has its pictures by then, and only its
  // opening is put off by these 3 seconds.
  co_await Delay(kCelebration);
  ps->Stop();
  uIScreenController->ShowRoboWheelRewardScreen();
}

// Hearts and Fuel fly to where they are counted as soon as their card is closed.
std::vector<Ref<Sprite>> RoboVacumRewardReceiveController::Pictures(const OrvelPassRewardData& reward) {
  const auto* several = As<const OrvelPassRewardMultipleReward>(&reward);
  if (!several) return {reward.Icon};
  std::vector<Ref<Sprite>> pictures;
  for (const OrvelPassRewardData* one : several->Rewards) {
    pictures.push_back(one->Icon);
    const auto* currencies = As<const OrvelPassCurrencyRewardData>(one);
    // The picture is already in the list here, so a prize without currencies still gets its card.
    // Of several currencies only the first counts: Fuel followed by Heart makes only Fuel fly.
    if (!currencies || currencies->currencyRewards.empty()) continue;
    const auto type = currencies->currencyRewards.front().currenyType;
    if (type == CurrencyManager::CurrenyType::Heart) rewardScreen2->GainHeart();
    if (type == CurrencyManager::CurrenyType::Fuel) rewardScreen2->GainFuel();
  }
  return pictures;
}
