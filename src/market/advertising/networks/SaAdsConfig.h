/*
 * Holds what the game can set for the kids-safe network. SaAdsConfig is the asset that the
 * installer loads; it says which ads to make, holds one group of settings for each kind, and
 * refers to the asset with the placements. Each group writes itself to its format through Apply.
 */
#pragma once

#include "engine/objects/Ref.h"
#include "market/advertising/networks/AdKeyConfig.h"
#include "market/advertising/networks/KidsSafeKit.h"

struct SaBannerAdsConfig {
  // The order is that of the size table behind Apply, which uses the value as an index.
  enum class SABannerSize { Size300X50, Size320X50, Size728X90, Size300X250 };
  KidsSafeKit::BannerPosition _position = KidsSafeKit::BannerPosition::Top;
  SABannerSize _size = SABannerSize::Size300X50;
  bool _parentalGate = false;

  void Apply(KidsSafeKit::Banner& banner) const;
};

struct SaInterstitialAdsConfig {
  bool _enableBackButton = false;
  bool _parentalGate = false;

  void Apply(KidsSafeKit::Interstitials& interstitials) const;
};

struct SaRewardedAdsConfig {
  bool _enableBackButton = false;
  bool _enableCloseButton = false;  // which warns that there will be no reward
  bool _enableCloseAtEnd = false;
  bool _parentalGate = false;
  // Independent of _enableCloseButton: each is passed to the kit by itself.
  bool _enableCloseButtonNoDelay = false;

  void Apply(KidsSafeKit::Videos& videos) const;
};

// How the game uses the kids-safe network.
class SaAdsConfig : public DataAsset {
 public:
  // The name under which LoadNetworkConfiguration looks for the asset.
  static constexpr char ResourcesConfigName[] = "KidsSafeAdsConfiguration";

  NOT_STORED bool _enableBanner = true;
  NOT_STORED bool _enableInterstitial = true;
  NOT_STORED bool _enableRewarded = true;
  NOT_STORED SaBannerAdsConfig _bannerConfig;
  NOT_STORED SaInterstitialAdsConfig _interstitialConfig;
  NOT_STORED SaRewardedAdsConfig _rewardedConfig;
  NOT_STORED Ref<AdKeyConfig> _keyConfig;
};
