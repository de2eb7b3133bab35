/*
 * Wraps the kit's strip, page and film as ads of the game. The constructors subscribe to the kit's
 * events and translate them into load and show states, while the overridden methods pass the
 * game's wishes on to the kit. All three ads reach it through Kit(), which dereferences without a
 * check, so they may be made only after a kit has been handed in. The strip also works out its
 * size, and the film keeps track of its reward apart from its states.
 */
#include "market/advertising/networks/MediationKitAds.h"

#include <cmath>

#include "engine/device/Device.h"
#include "framework/utility/Debug.h"
#include "market/advertising/networks/AdSystemUtils.h"

namespace {

// In the order of MediationKitAdsConfig::BannerSizes, whose value is the index here: RECTANGLE is
// 2 in both.
constexpr const char* kSizeNames[] = {"BANNER", "LARGE", "RECTANGLE", "SMART"};
constexpr int kLeastPercentage = 11, kMostPercentage = 100;
// In the units of AdSystemUtils, unless it says pixels.
constexpr int kBannerHeight = 50, kLargeHeight = 90, kRectangleHeight = 250;
constexpr int kWideBanner = 728;
constexpr int kTabletWidth = 720;  // pixels
constexpr int kEdges = 2;          // above and below a strip

// SMART depends on the screen: a width of 1080 pixels gives 90, while exactly 720 still gives 50.
int HeightOf(const MediationKit::BannerSize& size) {
  if (size.description == "LARGE") return kLargeHeight;
  if (size.description == "RECTANGLE") return kRectangleHeight;
  const bool isTablet = Device::Get().screenWidth > kTabletWidth;
  return size.description == "SMART" && isTablet ? kLargeHeight : kBannerHeight;
}

MediationKit& Kit() { return *MediationKit::Get(); }

}  // namespace

// --- strip ---

MediationKitBannerAd::MediationKitBannerAd(const MediationKitAdsConfig& config)
    : IBannerAd({.name = "Ads.Core.MediationKitBannerAd",
                 .alreadyLoading = "Banner already loading!",
                 .notReady = "Banner ad not yet ready!"}),
      _bannerSize{.description = kSizeNames[int(config._bannerSizes)]},
      _bannerPosition(config._bannerPosition),
      _customBannerSize(config._customBannerSize),
      _adaptiveBannerKit(config._shouldUseBannerKitAdaptiveBanner) {
  Kit().onBannerLoaded += {this, &MediationKitBannerAd::BannerLoaded};
  Kit().onBannerFailedToLoad +=
      {this, [this](const std::string& description, int code) {
         Debug::LogWarningFormat("Banner ad: failed to load.Description: {0} Code:{1}", description, code);
         SetLoadState(AdLoadState::FailedToLoad);
       }};
}

void MediationKitBannerAd::Load() {
  MediationKit::BannerSize size = _customBannerSize.ShouldUseCustomSize ? CustomSize() : _bannerSize;
  // The height includes the edges: a BANNER takes 50 + 2 = 52 units, which are then turned into
  // pixels.
  SizeInPixels = AdSystemUtils::GetPixelsHeight(HeightOf(size) + kEdges);
  size.isAdaptive = _adaptiveBannerKit;
  Kit().LoadBanner(size, _bannerPosition);
}

MediationKit::BannerSize MediationKitBannerAd::CustomSize() const {
  const int percentage = _customBannerSize.PercentageWidth;
  // Both limits are accepted themselves; 10 or 101 falls back to SMART.
  if (percentage < kLeastPercentage || percentage > kMostPercentage) {
    Debug::LogWarningFormat("{0} Custom Banner Size Percentage unacceptable,Trying to use Base Smart Size",
                            Name());
    return {.description = "SMART"};
  }
  // Pixels divided by DPI are inches, and the units per inch turn those into the screen's width in
  // units.
  const int screen = int(
      std::floor(float(Device::Get().screenWidth) * AdSystemUtils::kUnitsPerInch / AdSystemUtils::GetDPI()));
  const int width = int(std::floor(float(percentage * screen) / 100));
  // The percentage only chooses between two sizes. On a screen of 1000 units, 70 percent is 700
  // and gives BANNER, while 80 percent is 800 and gives 728 by 90.
  if (width < kWideBanner) return {.description = "BANNER"};
  return {.description = {}, .width = kWideBanner, .height = kLargeHeight};
}

// The kit shows the first strip by itself, so that one is hidden again unless it is wanted.
void MediationKitBannerAd::BannerLoaded() {
  SetLoadState(AdLoadState::Loaded);
  // The exchange clears the flag on the first load whether or not the strip is wanted, so later
  // loads hide nothing here.
  if (std::exchange(_firstEntry, false) && !IsVisible()) HideFirst();
}

Task<> MediationKitBannerAd::HideFirst() {
  co_await Delay(0);
  // Asked again after the wait, because the game may have come to want the strip in the meantime.
  if (!IsVisible()) Kit().HideBanner();
}

void MediationKitBannerAd::Display() { Kit().DisplayBanner(); }
void MediationKitBannerAd::TakeAway() { Kit().HideBanner(); }

// --- page ---

MediationKitInterstitialAd::MediationKitInterstitialAd()
    : IInterstitialAd({.name = "Ads.Core.MediationKitInterstitialAd",
                       .alreadyLoading = "Interstitial already loading!",
                       .requested = "Interstitial ad state {1}",
                       .notReady = "Interstitial ad not yet ready!",
                       .alreadyShowing = "Already showing a interstitial!"}) {
  Listen(Kit().onInterstitialReady, {.load = AdLoadState::Loaded});
  Listen(Kit().onInterstitialFailedToLoad, {.load = AdLoadState::FailedToLoad});
  Listen(Kit().onInterstitialFailedToShow, {.show = AdShowState::FailedToShow});
  Listen(Kit().onInterstitialShown, {.show = AdShowState::Showing});
  Listen(Kit().onInterstitialClosed, {"Interstitial ad: closed", {}, AdShowState::Closed});
  // When a page closes, the next one is asked for straight away; the answer comes through the
  // ready or failed event above.
  Kit().onInterstitialClosed += {this, &MediationKitInterstitialAd::Load};
}

bool MediationKitInterstitialAd::IsAtHand() { return Kit().IsInterstitialReady(); }
void MediationKitInterstitialAd::Load() { Kit().LoadInterstitial(); }
void MediationKitInterstitialAd::Open() { Kit().ShowInterstitial(); }

// --- film ---

MediationKitRewardedAd::MediationKitRewardedAd()
    : IRewardedAd({.name = "Ads.Core.MediationKitRewardedAd",
                   .notReady = "Rewarded ad not yet ready!",
                   .alreadyShowing = "Already showing a Rewarded!"}) {
  Listen(Kit().onRewardedOpened, {"[MediationKitRewardedAd] AdOpened...", {}, AdShowState::Showing});
  Listen(Kit().onRewardedAvailable, {.load = AdLoadState::Loaded});
  Listen(Kit().onRewardedUnavailable, {.load = AdLoadState::FailedToLoad});
  Listen(Kit().onRewardedClosed, {"[MediationKitRewardedAd] AdClosed...", {}, AdShowState::Closed});
  Listen(Kit().onRewardedFailedToShow, {.show = AdShowState::FailedToShow});
  // Only notes the reward. It changes no state, and WasWatched waits for it.
  Kit().onRewarded += {this, [this] { _success = true; }};
  // A film may have been available before this ad began to listen, and its event would then have
  // been missed.
  if (Kit().IsRewardedVideoAvailable()) SetLoadState(AdLoadState::Loaded);
}

// The reward for an earlier film may have come too late, and must not count for this one.
void MediationKitRewardedAd::Open() {
  _success = false;
  Kit().ShowRewardedVideo();
}

// The kit may tell of the reward after the film has closed.
Task<bool> MediationKitRewardedAd::WasWatched() {
  CancellationSource patience;
  // CancelAfter is given seconds here: 1500 milliseconds would become 1.5.
  patience.CancelAfter(AdSystemUtils::WaitRewardMilliseconds / 1000.0f);
  const auto isRewarded = [this] { return _success; };
  try {
    // Running out of patience ends the wait with an exception. It is swallowed, so that a reward
    // which never comes gives false and not an error.
    co_await When(isRewarded, patience);
  } catch (const OperationCancelled&) {
  }
  co_return _success;
}
