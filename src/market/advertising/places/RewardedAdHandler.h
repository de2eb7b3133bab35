#pragma once

#include "engine/objects/Task.h"

// Shows a film for which the player gets something. So far nobody has films to show: none is ever watched.
class RewardedAdHandler : public Component {
 public:
  virtual Task<bool> WatchRewardedAd();  // whether it was watched to its end
};
