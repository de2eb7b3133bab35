/*
 * Declares the strip, page and film that stand between the game's ad interfaces and the
 * MediationKit. Their overrides are private, so the game reaches them through the base classes,
 * and what the kit answers arrives through events.
 */
#pragma once

#include "market/advertising/ads/IAd.h"
#include "market/advertising/networks/MediationKitAdsConfig.h"

class MediationKitBannerAd : public IBannerAd {
 public:
  explicit MediationKitBannerAd(const MediationKitAdsConfig& config);

 private:
  void Load() override;
  void Display() override;
  void TakeAway() override;
  void BannerLoaded();
  Task<> HideFirst();
  MediationKit::BannerSize CustomSize() const;

  const MediationKit::BannerSize _bannerSize;
  const MediationKit::BannerPosition _bannerPosition;
  const MediationKitCustomBannerSize _customBannerSize;
  const bool _adaptiveBannerKit;
  // True until the kit has loaded its first strip.
  bool _firstEntry = true;
};

class MediationKitInterstitialAd : public IInterstitialAd {
 public:
  MediationKitInterstitialAd();

 private:
  bool IsAtHand() override;
  void Load() override;
  void Open() override;
};

class MediationKitRewardedAd : public IRewardedAd {
 public:
  MediationKitRewardedAd();

  // The kit loads them by itself: answers what there is.
  Task<AdLoadState> RequestAsync(CancellationToken) override { co_return LoadState(); }

 private:
  void Load() override {}
  void Open() override;
  Task<bool> WasWatched() override;

  // Set by the kit's reward event, cleared before each film opens, and read by WasWatched.
  bool _success = false;
};
