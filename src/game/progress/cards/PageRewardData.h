#pragma once

#include "framework/identity/ShareableTag.h"
#include "framework/rooms/Room.h"
#include "game/progress/cards/OrvelPassRewardData.h"

// What a full page of an album gives.
class PageRewardData : public DataAsset {
 public:
  enum class RewardType { DRAGGABLE = 0, SKIN = 1, CLAIM = 2 };
  struct Reward {
    Ref<Sprite> icon;
    std::string skinName;
    std::vector<Ref<SkinTag>> skinTags;
    int skinIndex = 0;
  };

  RewardType reawrdType = RewardType::DRAGGABLE;
  MAYBE Ref<Room> roomAsset;
  std::vector<Reward> Rewards;
  MAYBE Ref<OrvelPassRewardData> rewardData;
};
