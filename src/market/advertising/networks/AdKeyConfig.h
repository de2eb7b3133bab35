#pragma once

#include <cstdint>

#include "engine/objects/DataAsset.h"

// By which numbers a network knows the game's ads.
class AdKeyConfig : public DataAsset {
 public:
  struct AdUnitKey {
    std::int64_t Android = 0, Ios = 0, Huawei = 0;
  };
  NOT_STORED AdUnitKey _rewarded, _interstitial, _banner;
};
