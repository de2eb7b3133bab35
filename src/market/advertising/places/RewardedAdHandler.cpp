/*
 * Passes rewarded films on to FreemiumAds; without a ready one the answer is false at once.
 */
#include "market/advertising/places/RewardedAdHandler.h"

#include "market/advertising/ads/FreemiumAds.h"

bool RewardedAdHandler::IsRewardedAdReady() const { return FreemiumAds::IsRewardedReady(); }

Task<bool> RewardedAdHandler::WatchRewardedAd() {
  co_return IsRewardedAdReady() && co_await FreemiumAds::WatchRewardedAd();
}
