#include "market/advertising/places/RewardedAdHandler.h"

// As long as no network has any, nobody has watched one.
Task<bool> RewardedAdHandler::WatchRewardedAd() { co_return false; }
