/*
 * Connects a KidsNetKit to the ad classes of the game. Use() stores the kit and registers its
 * installer, which AdSystem runs later: it loads the configuration, starts the kit, waits until
 * that is ready and creates the enabled ads. Calls go from an ad straight to the kit, and the
 * answers come back as events that Listen() turns into load and show states.
 */
#include "market/advertising/networks/KidsNetAds.h"

#include "market/advertising/networks/NetworkConfiguration.h"

namespace {

PerGame<std::unique_ptr<KidsNetKit>> kidsNetKit;

// There is no check for null, so this is only for code that runs after Use() has stored a kit.
KidsNetKit& KidsNet() { return *KidsNetKit::Get(); }

}  // namespace

KidsNetKit* KidsNetKit::Get() { return kidsNetKit->get(); }

void KidsNetKit::Use(std::unique_ptr<KidsNetKit> kit) {
  *kidsNetKit = std::move(kit);
  AdSystem::Instance().Register(AdNetworkNames::KidsNet, std::make_unique<KidsNetAdSystemInstaller>());
}

Task<std::vector<std::shared_ptr<IAd>>> KidsNetAdSystemInstaller::InitializeAsync(CancellationToken token) {
  const KidsNetAdsConfig* config = co_await LoadNetworkConfiguration<KidsNetAdsConfig>();
  // A cancellation during the loading of the configuration ends here, before the kit is started.
  token.ThrowIfCancelled();
  KidsNet().Start(config->_developerId, config->_securityToken);
  const auto isReady = [] { return KidsNet().IsInitialized(); };
  co_await When(isReady);
  co_return CreateAds(*config);
}

std::vector<std::shared_ptr<IAd>> KidsNetAdSystemInstaller::CreateAds(const KidsNetAdsConfig& config) {
  std::vector<std::shared_ptr<IAd>> ads;
  // A kind that is switched off gets no object and so no loader. SetActive() cannot bring it back
  // later.
  if (config._enableRewarded) ads.push_back(std::make_shared<KidsNetRewardedAd>());
  if (config._enableBanner) ads.push_back(std::make_shared<KidsNetBannerAd>(config._bannerPosition));
  if (config._enableInterstitial) ads.push_back(std::make_shared<KidsNetInterstitialAd>());
  return ads;
}

// --- strip ---

KidsNetBannerAd::KidsNetBannerAd(KidsNetKit::BannerPosition position)
    : IBannerAd({.name = "Ads.Core.KidsNetBannerAd",
                 .alreadyLoading = "Banner already loading!",
                 .notReady = "Banner ad not yet ready!"}),
      _bannerPosition(position) {
  // The kit has one set of events for each kind, not for each ad, so two banner objects would both
  // react to the same answer.
  KidsNetKit::Answers& kit = KidsNet().banner;
  Listen(kit.loaded, {"{0} AdReady", AdLoadState::Loaded});
  // No state follows, because Show() has already marked the banner as visible.
  Listen(kit.shown, {"{0} AdShown ({1})"});
  Listen(kit.closed, {"{0} AdClosed", AdLoadState::None, AdShowState::Closed});
  Listen(kit.failedToLoad, {"{0} AdFailedToLoad", AdLoadState::FailedToLoad});
  // Closed and not FailedToShow, since IBannerAd::SetShowState() reacts to Closed alone. Otherwise
  // a banner that never appeared would still count as visible.
  Listen(kit.failedToShow, {"{0} AdNoOffer", AdLoadState::None, AdShowState::Closed});
}

void KidsNetBannerAd::Load() { KidsNet().LoadBanner(_bannerPosition); }
void KidsNetBannerAd::Display() { KidsNet().ShowBanner(); }
void KidsNetBannerAd::TakeAway() { KidsNet().HideBanner(); }

// --- page ---

KidsNetInterstitialAd::KidsNetInterstitialAd()
    : IInterstitialAd({.name = "Ads.Core.KidsNetInterstitialAd",
                       .alreadyLoading = "{0} Interstitial already loading!",
                       .requested = "{0} Interstitial ad state {1}",
                       .notReady = "{0} Interstitial ad not yet ready!"}) {
  KidsNetKit::Answers& kit = KidsNet().interstitial;
  Listen(kit.loaded, {"{0} AdReady ({1})", AdLoadState::Loaded});
  Listen(kit.shown, {"{0} AdOpen ({1})", {}, AdShowState::Showing});
  // None lets LoadAdSystem ask for the next page. Closed ends the wait in IFullScreenAd::Show(),
  // and the page counts as watched because the state is not FailedToShow.
  Listen(kit.closed, {"{0} AdClose ({1})", AdLoadState::None, AdShowState::Closed});
  // The show state matters only while a show is open. At other times SetShowState() ignores it, so
  // a failed load in the background does no harm to it.
  Listen(kit.failedToLoad, {"{0} AdLoadFail ({1})", AdLoadState::FailedToLoad, AdShowState::FailedToShow});
  Listen(kit.failedToShow, {"{0} AdNoOffer ({1})", AdLoadState::None, AdShowState::FailedToShow});
  kit.closed += {this, &KidsNetInterstitialAd::Load};
}

void KidsNetInterstitialAd::Load() { KidsNet().LoadInterstitial(); }
// This only asks the kit. The state stays at Opening until the shown answer makes it Showing, and
// the wait lasts until an answer leaves both.
void KidsNetInterstitialAd::Open() { KidsNet().ShowInterstitial(); }

// --- film ---

KidsNetRewardedAd::KidsNetRewardedAd()
    : IRewardedAd({.name = "Ads.Core.KidsNetRewardedAd",
                   .alreadyLoading = "{0} Rewarded already loading!",
                   .notReady = "{0} Rewarded ad not yet ready!"}) {
  KidsNetKit::Answers& kit = KidsNet().rewarded;
  Listen(kit.loaded, {"{0} AdReady", AdLoadState::Loaded});
  Listen(kit.shown, {"{0} AdOpen", {}, AdShowState::Showing});
  // Without a reward before it, this leaves the state at Closed, and WasWatched() answers false.
  Listen(kit.closed, {"{0} AdClose", AdLoadState::None, AdShowState::Closed});
  Listen(kit.failedToLoad, {"{0} AdLoadFail", AdLoadState::FailedToLoad, AdShowState::FailedToShow});
  Listen(kit.failedToShow, {"{0} AdNoOffer", AdLoadState::None, AdShowState::FailedToShow});
  // The order decides the reward. From Showing this moves to Shown, which is no longer open, so
  // the Closed that follows is ignored and WasWatched() answers true. After Closed, Shown would be
  // ignored instead and the answer would be false.
  Listen(kit.rewardReceived, {"{0} AdDone", AdLoadState::None, AdShowState::Shown});  // before it is closed
  kit.closed += {this, &KidsNetRewardedAd::Load};
}

// The result comes later as loaded or failedToLoad, and IAd::RequestAsync() waits for the state
// they set.
void KidsNetRewardedAd::Load() { KidsNet().LoadRewarded(); }
void KidsNetRewardedAd::Open() { KidsNet().ShowRewarded(); }
