/*
 * Shows ads found through AdSystem and turns every standard failure into a false answer. The state
 * shared by the functions is the banner last shown and the latest task of each full-screen kind.
 * Both Watch functions go the same way: refuse while a show of their kind runs, find a loaded ad,
 * store its task, and wait for it.
 */
#include "market/advertising/ads/FreemiumAds.h"

#include "framework/utility/Debug.h"
#include "market/advertising/ads/AdSystem.h"

namespace {

struct Shown {
  IBannerAd* banner = nullptr;
  // A finished task stays here until the next show replaces it, which is why IsRunning() asks for
  // IsOver() as well.
  std::optional<Task<bool>> interstitial, rewarded;
};
PerGame<Shown> shown;

bool IsRunning(const std::optional<Task<bool>>& show) { return show && !show->IsOver(); }

// The first one that can be shown. Without one, a warning.
template <class T>
T* FindReady(const char* notReady) {
  T* ad = nullptr;
  if (!FreemiumAds::IsAdSystemReady()) {
    // Replaces the caller's text, so that the log names the earlier cause.
    notReady = "AdSystem not yet ready!";
  } else {
    ad = AdSystem::Instance().TryGetLoaded<T>();
  }
  if (!ad) Debug::LogWarning(notReady);
  return ad;
}

}  // namespace

bool FreemiumAds::IsAdSystemReady() {
  return AdSystem::Instance().InitState == AdSystem::InitializeState::Initialized;
}

// --- strips ---

bool FreemiumAds::IsBannerReady() { return AdSystem::Instance().TryGetLoaded<IBannerAd>(); }

bool FreemiumAds::ShowBannerAd() {
  auto* banner = FindReady<IBannerAd>("Banner ad not yet ready");
  // A banner closed by its kit is no longer visible, so it does not block the next one although
  // its pointer is still kept.
  if (!banner || (shown->banner && shown->banner->IsVisible())) return false;
  shown->banner = banner;
  return banner->Show();
}

void FreemiumAds::HideBannerAd() {
  if (IBannerAd* banner = std::exchange(shown->banner, nullptr)) banner->Hide();
}

// --- what fills the screen ---

bool FreemiumAds::IsInterstitialReady() {
  return !IsRunning(shown->interstitial) && AdSystem::Instance().TryGetLoaded<IInterstitialAd>();
}

Task<bool> FreemiumAds::WatchInterstitialAd() {
  if (IsRunning(shown->interstitial)) co_return false;
  auto* ad = FindReady<IInterstitialAd>("Interstitial ad not yet ready!");
  if (!ad) co_return false;
  // Stored before the wait, so that a second call made meanwhile finds it running and answers
  // false.
  shown->interstitial = ad->ShowAsync();
  try {
    if (co_await *shown->interstitial) co_return true;
    Debug::LogWarning("Interstitial ad canceled.");
  } catch (const std::exception& error) {
    Debug::LogWarningCat("Could not show interstitial ad. Exception: ", error);
  }
  co_return false;
}

bool FreemiumAds::IsRewardedReady() {
  return !IsRunning(shown->rewarded) && AdSystem::Instance().TryGetLoaded<IRewardedAd>();
}

Task<bool> FreemiumAds::WatchRewardedAd() {
  if (IsRunning(shown->rewarded)) co_return false;
  auto* ad = FindReady<IRewardedAd>("Rewarded ad not yet ready!");
  if (!ad) co_return false;
  shown->rewarded = ad->ShowAsync();
  constexpr const char* kFailed = "Rewarded ad. Something went wrong. Exception: {0}";
  try {
    if (co_await *shown->rewarded) co_return true;
    Debug::LogWarning("Rewarded ad canceled. Not getting reward");
  } catch (const OperationCancelled& error) {
    Debug::LogWarningFormat(kFailed, error);
  } catch (const std::exception& error) {
    Debug::LogErrorFormat(kFailed, error);
  }
  co_return false;
}
