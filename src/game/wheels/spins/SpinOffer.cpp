/*
 * Tries a free spin first, then Hearts where there are no advertisements, else an advertisement.
 * Only the last way adds a spin here; with Hearts, true means just that CanBuySpin agreed, and
 * nothing has been paid yet.
 */
#include "game/wheels/spins/SpinOffer.h"

#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/progress/rewards/NotificationPopupController.h"

// The strings are taken by value because they are used again after the co_await, when the caller's
// own may be gone.
Task<bool> FindSpin(Ref<Component>, std::string wheel, std::string adSource) {
  auto* features = Find<NewFeaturesManager>();
  if (FreeSpins::HasFreeSpin(wheel)) co_return true;
  if (!features->HasAds()) {
    const bool canPay = FreeSpins::CanBuySpin();
    if (!canPay && !NewFeaturesManager::HasInternet()) features->ShowNoInternetPopupWindow();
    co_return canPay;
  }
  const bool wasWatched = co_await features->DidWatchAd();
  if (!wasWatched) co_return false;
  AnalyticsEventPipe().InvokeCustomEvent("showad_rewarded", "ad_source", adSource);
  FreeSpins::AddFreeSpin(wheel);
  co_return true;
}
