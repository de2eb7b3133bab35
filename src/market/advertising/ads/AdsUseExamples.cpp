/*
 * Connects four buttons to the ads and shows each button only while its action is possible.
 * RefreshState() does the showing, called by the event of AdSystem and by the banner methods.
 * Banners are taken from AdSystem directly and remembered in _bannerAd, while interstitials and
 * rewarded ads go through FreemiumAds.
 */
#include "market/advertising/ads/AdsUseExamples.h"

#include "framework/utility/Debug.h"
#include "market/advertising/ads/AdSystem.h"
#include "market/advertising/ads/FreemiumAds.h"

void AdsUseExamples::OnStart() {
  _showRewardedAdButton->onClick += {this, &AdsUseExamples::ShowRewarded};
  _showInterstitialButton->onClick += {this, &AdsUseExamples::ShowInterstitial};
  _showBannerButton->onClick += {this, &AdsUseExamples::ShowBanner};
  _hideBannerButton->onClick += {this, &AdsUseExamples::HideBanner};
  AdSystem::Instance().RefreshState += {this, &AdsUseExamples::RefreshState};
  // The event tells only of later changes, so the first state has to be worked out here.
  RefreshState();
}

// A banner that nobody hides stays on the screen for ever.
void AdsUseExamples::OnDestroy() {
  if (_bannerAd) _bannerAd->Hide();
}

void AdsUseExamples::RefreshState() {
  const AdSystem& ads = AdSystem::Instance();
  _showRewardedAdButton->object->SetActive(ads.TryGetLoaded<IRewardedAd>());
  _showInterstitialButton->object->SetActive(ads.TryGetLoaded<IInterstitialAd>());
  _showBannerButton->object->SetActive(!_bannerAd && ads.TryGetLoaded<IBannerAd>());
  _hideBannerButton->object->SetActive(_bannerAd);
}

void AdsUseExamples::ShowBanner() {
  // The old banner goes first, or its pointer would be overwritten while it is still on the
  // screen.
  HideBanner();
  auto* banner = AdSystem::Instance().TryGetLoaded<IBannerAd>();
  if (banner && banner->Show()) _bannerAd = banner;
  RefreshState();
}

void AdsUseExamples::HideBanner() {
  if (IBannerAd* banner = std::exchange(_bannerAd, nullptr)) banner->Hide();
  RefreshState();
}

Task<> AdsUseExamples::ShowInterstitial() {
  _showInterstitialButton->interactable = false;
  co_await FreemiumAds::WatchInterstitialAd();
  // Reached after a failed show too, because WatchInterstitialAd() turns standard exceptions into
  // false.
  _showInterstitialButton->interactable = true;
}

Task<> AdsUseExamples::ShowRewarded() {
  _showRewardedAdButton->interactable = false;
  const bool isEarned = co_await FreemiumAds::WatchRewardedAd();
  Debug::LogInfo(isEarned);
  _showRewardedAdButton->interactable = true;
}
