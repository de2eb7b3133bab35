#pragma once

#include "engine/objects/Component.h"
#include "game/progress/cards/OrvelPassRewardData.h"

// Shows what a page of an album gives, as the rooms below the albums know it.
class NotificationPageGiftPopupBase : public Component {
 public:
  virtual void Setup(const std::vector<Ref<OrvelPassRewardData>>& pageRewardData) = 0;
  virtual void DoScaleUp() = 0;
};
