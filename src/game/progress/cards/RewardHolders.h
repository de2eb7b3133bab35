#pragma once

#include "engine/objects/SceneObject.h"
#include "game/progress/cards/OrvelPassRewardData.h"

// How far the player is from a prize of the pass. Saves have the numbers.
struct RewardState {
  enum class RewardStates { UNREACHED = 0, REACHED = 1, CLAIMED = 2 };
  enum class RewardAccessibility { LOCKED = 0, UNLOCKED = 1 };
};

// One of the two rows of the pass, level by level, as it begins. How far the player has got on it,
// NewFeaturesManager::Level tells.
class OrvelPassRewardDataHolder : public DataAsset {
 public:
  struct Reward {
    ::RewardState::RewardStates RewardState = ::RewardState::RewardStates::UNREACHED;
    ::RewardState::RewardAccessibility RewardAccessState = ::RewardState::RewardAccessibility::LOCKED;
    Ref<::OrvelPassRewardData> OrvelPassRewardData;

    void CheckContent() const { ::OrvelPassRewardData::RefuseToy(OrvelPassRewardData); }
  };

  Ref<SceneObject> RewardHolder;  // template of a RewardBox
  std::vector<Reward> Rewards;
};

// What the bags of the gift store hold.
class GiftRewardDataHolder : public DataAsset {
 public:
  enum class BagColor { RED = 0, GREEN = 1, BLUE = 2, PURPLE = 3, YELLOW = 4 };
  struct GiftRewards {
    Ref<OrvelPassRewardData> Reward;
    bool isClaimed = false;  // at the start; see NewFeaturesManager::IsBagClaimed
    GiftRewardDataHolder::BagColor BagColor = GiftRewardDataHolder::BagColor::BLUE;
  };

  std::vector<GiftRewards> Rewards;
};

// Kept for files, as the next one.
class RewardDataHolder : public DataAsset {
 public:
  std::vector<Ref<OrvelPassRewardData>> Rewards;
};

class RewardHolder : public DataAsset {
 public:
  std::vector<Ref<OrvelPassRewardData>> rewards;
};
