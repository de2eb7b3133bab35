#pragma once

#include "engine/objects/Task.h"

// What the game shows its ads with. Whatever goes wrong, the answer is false. When something may have
// changed, AdSystem::RefreshState tells.
namespace FreemiumAds {

bool IsAdSystemReady();

bool IsBannerReady();
bool ShowBannerAd();  // one at a time
void HideBannerAd();

bool IsInterstitialReady();
Task<bool> WatchInterstitialAd();

bool IsRewardedReady();
Task<bool> WatchRewardedAd();  // whether the player has earned the reward

}  // namespace FreemiumAds
