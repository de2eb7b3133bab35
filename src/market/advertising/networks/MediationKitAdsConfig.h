#pragma once

#include "engine/objects/DataAsset.h"
#include "market/advertising/networks/MediationKit.h"

// A part of the screen's width for the strip, in place of one of the kit's own sizes.
struct MediationKitCustomBannerSize {
  bool ShouldUseCustomSize = false;
  int PercentageWidth = 0;
};

// What one of the networks behind the kit wants to know.
struct MediationKitMediationNetwork {
  struct MediationNetworkFlag {
    std::string Type, Key;
    std::string Value;  // whether the app is for children, unless set
  };
  std::string _name;
  std::vector<MediationNetworkFlag> _flags;

  void Integrate(MediationKit& kit, bool isChildDirected) const;
};

// How the game uses the mediation kit. Its keys stand in content alone.
class MediationKitAdsConfig : public DataAsset {
 public:
  static constexpr char ResourcesConfigName[] = "MediationKitAdsConfiguration";
  enum class BannerSizes { BANNER, LARGE, RECTANGLE, SMART };

  NOT_STORED bool _isChildDirected = true;
  NOT_STORED bool _enableBanner = true;
  NOT_STORED bool _enableInterstitial = true;
  NOT_STORED bool _enableRewarded = true;
  NOT_STORED MediationKitCustomBannerSize _customBannerSize;
  NOT_STORED BannerSizes _bannerSizes = BannerSizes::BANNER;
  NOT_STORED MediationKit::BannerPosition _bannerPosition = MediationKit::BannerPosition::None;
  NOT_STORED bool _shouldUseBannerKitAdaptiveBanner = false;
  NOT_STORED std::string _androidKey, _iosKey, _amazonKey;
  NOT_STORED std::vector<MediationKitMediationNetwork> _mediationNetworks;

  const std::string& Key() const;  // of this device's platform
};
