/*
 * Binds the kids network to the common ad classes: settings, an installer that creates ads from
 * them, and one class for each kind of ad. The overrides are private because the base classes call
 * them, Load() from RequestAsync() and the others from showing and hiding.
 */
#pragma once

#include "engine/objects/DataAsset.h"
#include "market/advertising/ads/AdSystem.h"
#include "market/advertising/networks/KidsNetKit.h"

// How the game uses the kids network. The publisher's id and token stand in content alone.
class KidsNetAdsConfig : public DataAsset {
 public:
  static constexpr char ResourcesConfigName[] = "KidsNetAdsConfiguration";

  NOT_STORED std::string _developerId, _securityToken;
  // CreateAds() reads the three switches once, so a later change does not reach ads that exist
  // already.
  NOT_STORED bool _enableBanner = true;
  NOT_STORED bool _enableInterstitial = true;
  NOT_STORED bool _enableRewarded = true;
  NOT_STORED KidsNetKit::BannerPosition _bannerPosition = KidsNetKit::BannerPosition::TopCentre;
};

class KidsNetAdSystemInstaller : public IInitializeAdSystem {
 public:
  Task<std::vector<std::shared_ptr<IAd>>> InitializeAsync(CancellationToken token) override;
  // Needs a kit in place, because the constructors of the ads subscribe to its events.
  static std::vector<std::shared_ptr<IAd>> CreateAds(const KidsNetAdsConfig& config);
};

class KidsNetBannerAd : public IBannerAd {
 public:
  explicit KidsNetBannerAd(KidsNetKit::BannerPosition position);

 private:
  void Load() override;
  void Display() override;
  void TakeAway() override;

  // Goes to the kit with each load, not with the show, so it has to be known from the start.
  const KidsNetKit::BannerPosition _bannerPosition;
};

class KidsNetInterstitialAd : public IInterstitialAd {
 public:
  KidsNetInterstitialAd();

 private:
  void Load() override;
  void Open() override;
};

class KidsNetRewardedAd : public IRewardedAd {
 public:
  KidsNetRewardedAd();

 private:
  void Load() override;
  void Open() override;
};
