/*
 * Keeps the game's KidsSafeKit and wraps its three formats as ads. Use stores the kit and
 * registers the installer, which loads the configuration, starts the kit and makes the ads that
 * are switched on. Requests go from an ad to its format together with a placement number; answers
 * come back through onAnswer, where each ad picks out its own placement and HearKit turns the
 * answer into states. The strip changes that last step, because the kit shows it without being
 * asked.
 */
#include "market/advertising/networks/SaAds.h"

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"
#include "market/advertising/networks/NetworkConfiguration.h"

namespace {

constexpr int kOreo = 26;  // version of the platform

PerGame<std::unique_ptr<KidsSafeKit>> kidsSafeKit;

KidsSafeKit& KidsSafe() { return *KidsSafeKit::Get(); }

}  // namespace

KidsSafeKit* KidsSafeKit::Get() { return kidsSafeKit->get(); }

void KidsSafeKit::Use(std::unique_ptr<KidsSafeKit> kit) {
  *kidsSafeKit = std::move(kit);
  AdSystem::Instance().Register(AdNetworkNames::KidsSafeAds, std::make_unique<SaAdSystemInstaller>());
}

// The kit does not run on old systems.
bool SaAdSystemInstaller::ShouldUse() {
  const Device& device = Device::Get();
  // The version counts on Android alone; other platforms pass without a look at it.
  if (device.platform != Device::Platform::Android) return true;
  Debug::LogFormat("this is the sdk level {0}", device.platformVersion);
  // Version 26 itself is enough, 25 is not.
  return device.platformVersion >= kOreo;
}

Task<std::vector<std::shared_ptr<IAd>>> SaAdSystemInstaller::InitializeAsync(CancellationToken token) {
  const SaAdsConfig* config = co_await LoadNetworkConfiguration<SaAdsConfig>();
  // Loading the configuration may have taken a while, so a call that was cancelled meanwhile stops
  // here, before the kit is started.
  token.ThrowIfCancelled();
  KidsSafe().Initialize(Debug::IsDebugBuild());
  co_return CreateAds(*config);
}

std::vector<std::shared_ptr<IAd>> SaAdSystemInstaller::CreateAds(const SaAdsConfig& config) {
  // The configuration must refer to a key asset, even if only one kind of ad is switched on.
  const AdKeyConfig& keys = *config._keyConfig;
  std::vector<std::shared_ptr<IAd>> ads;
  if (config._enableRewarded)
    ads.push_back(std::make_shared<SaRewardedAd>(int(keys._rewarded.Android), config._rewardedConfig));
  if (config._enableBanner)
    ads.push_back(std::make_shared<SaBannerAd>(int(keys._banner.Android), config._bannerConfig));
  if (config._enableInterstitial)
    ads.push_back(
        std::make_shared<SaInterstitialAd>(int(keys._interstitial.Android), config._interstitialConfig));
  return ads;
}

// --- what all three have in common ---

template <class Kind>
SaAd<Kind>::SaAd(const IAd::Texts& texts, int placementId, KidsSafeKit::Format& format)
    : Kind(texts), PlacementId(placementId), _format(format) {
  // Pages share one format object, and so do films, so an ad also hears answers meant for others.
  // With placements 10 and 20 on the same format, an answer for 20 passes the ad of 10 by.
  format.onAnswer += {this, [this](int placement, KidsSafeKit::Answer answer) {
                        if (placement == PlacementId) HearKit(answer);
                      }};
}

template <class Kind>
void SaAd<Kind>::HearKit(KidsSafeKit::Answer answer) {
  // The answer's number is the index, so the rows must keep the order of KidsSafeKit::Answer:
  // Ended is 7 and finds "AdEnded". An ad that has ended or closed goes back to None and needs a
  // new load. The empty rows name no state.
  static constexpr IAd::Answer kAnswers[] = {
      {"{0} AdReady", AdLoadState::Loaded},
      {"{0} AdEmpty", AdLoadState::None, AdShowState::FailedToShow},
      {"{0} AdFailedToLoad", AdLoadState::FailedToLoad, AdShowState::FailedToShow},
      {"", AdLoadState::Loaded},  // already
      {"{0} AdShown", {}, AdShowState::Showing},
      {"{0} Failed to show", AdLoadState::None, AdShowState::FailedToShow},
      {},  // clicked
      {"{0} AdEnded", AdLoadState::None, AdShowState::Shown},
      {"{0} AdClosed", AdLoadState::None, AdShowState::Closed},
      {},  // paused
      {},  // playing
  };
  const auto index = std::size_t(answer);
  // Catches an answer that was added to the enum without a row here, which would otherwise read
  // past the table.
  if (index >= std::size(kAnswers)) return Debug::LogErrorFormat("Value unhandled {0}", int(answer));
  this->Hear(kAnswers[index]);
}

// --- strip ---

SaBannerAd::SaBannerAd(int placementId, std::unique_ptr<KidsSafeKit::Banner> banner)
    : SaAd({.name = "Ads.Core.SaBannerAd",
            .alreadyLoading = "{0} Banner already loading!",
            .notReady = "{0} Banner ad not yet ready"},
           placementId, *banner),
      _bannerAd(std::move(banner)) {}

SaBannerAd::SaBannerAd(int placementId, const SaBannerAdsConfig& config)
    : SaBannerAd(placementId, KidsSafe().CreateBanner()) {
  // The delegated constructor has already moved the banner into _bannerAd, so the settings go
  // through the member. The format reference in the base stays good, since the move changes the
  // owner and not the object.
  config.Apply(*_bannerAd);
}

// The kit shows each new banner by itself: that one is taken away until the game wants it. The kit's "closed"
// only answers that, and changes nothing.
void SaBannerAd::HearKit(KidsSafeKit::Answer answer) {
  if (answer == KidsSafeKit::Answer::Closed) return;
  SaAd::HearKit(answer);
  // AlreadyLoaded sets the Loaded state as well, but ends here, so it takes no strip away.
  if (answer != KidsSafeKit::Answer::Loaded) return;
  IsVisible() ? Hide() : TakeAway();
}

// --- page ---

SaInterstitialAd::SaInterstitialAd(int placementId, const SaInterstitialAdsConfig& config)
    : SaAd({.name = "Ads.Core.SaInterstitialAd",
            .alreadyLoading = "{0} Interstitial already loading.",
            .notReady = "{0} Interstitial ad not yet ready!"},
           placementId, KidsSafe().AllInterstitials()) {
  // The setters take no placement, so the settings count for all pages of the kit and not for this
  // one alone.
  config.Apply(KidsSafe().AllInterstitials());
}

bool SaInterstitialAd::IsAtHand() { return KidsSafe().AllInterstitials().HasAdAvailable(PlacementId); }

// --- film ---

SaRewardedAd::SaRewardedAd(int placementId, const SaRewardedAdsConfig& config)
    : SaAd({.name = "Ads.Core.SaRewardedAd",
            .alreadyLoading = "{0} Rewarded already loading!",
            .notReady = "{0} Rewarded ad not yet ready!",
            .alreadyShowing = "Already showing a Rewarded!"},
           placementId, KidsSafe().AllVideos()) {
  config.Apply(KidsSafe().AllVideos());
}
