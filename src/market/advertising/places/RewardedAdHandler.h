#pragma once

#include "engine/objects/Task.h"
#include "market/advertising/places/AdHandler.h"

// Shows a film for which the player gets something.
class RewardedAdHandler : public AdHandler {
 public:
  bool IsRewardedAdReady() const;
  virtual Task<bool> WatchRewardedAd();  // whether the reward was earned
};
