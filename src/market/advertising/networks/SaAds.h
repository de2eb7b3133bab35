/*
 * Declares the installer of the kids-safe kit and its three kinds of ads. SaAd is a layer between
 * a general ad interface and one format of the kit: it adds the placement number, sends loading
 * and playing to the format, and hears its answers. The concrete ads mostly map Open or Display to
 * Play.
 */
#pragma once

#include "market/advertising/ads/AdSystem.h"
#include "market/advertising/networks/SaAdsConfig.h"

class SaAdSystemInstaller : public IInitializeAdSystem {
 public:
  bool ShouldUse() override;
  Task<std::vector<std::shared_ptr<IAd>>> InitializeAsync(CancellationToken token) override;
  static std::vector<std::shared_ptr<IAd>> CreateAds(const SaAdsConfig& config);
};

// An ad of the kids-safe kit, which knows it by its placement.
template <class Kind>
class SaAd : public Kind {
 public:
  const int PlacementId;

 protected:
  SaAd(const IAd::Texts& texts, int placementId, KidsSafeKit::Format& format);
  void Load() override { _format.Load(PlacementId); }
  void Play() { _format.Play(PlacementId); }
  virtual void HearKit(KidsSafeKit::Answer answer);

 private:
  // Not owned: the format must live for as long as the ad uses it.
  KidsSafeKit::Format& _format;
};

class SaBannerAd : public SaAd<IBannerAd> {
 public:
  SaBannerAd(int placementId, const SaBannerAdsConfig& config);

 private:
  // Takes the banner ready made, because the base needs a reference to it before _bannerAd exists.
  SaBannerAd(int placementId, std::unique_ptr<KidsSafeKit::Banner> banner);
  void Display() override { Play(); }
  void TakeAway() override { _bannerAd->Close(); }
  void HearKit(KidsSafeKit::Answer answer) override;

  const std::unique_ptr<KidsSafeKit::Banner> _bannerAd;
};

class SaInterstitialAd : public SaAd<IInterstitialAd> {
 public:
  SaInterstitialAd(int placementId, const SaInterstitialAdsConfig& config);

 private:
  bool IsAtHand() override;
  void Open() override { Play(); }
};

class SaRewardedAd : public SaAd<IRewardedAd> {
 public:
  SaRewardedAd(int placementId, const SaRewardedAdsConfig& config);
  // A film that is still showing cannot be started a second time.
  bool CanBeDisplayed() const override { return IRewardedAd::CanBeDisplayed() && !IsShowing(); }

 private:
  void Open() override { Play(); }
};
