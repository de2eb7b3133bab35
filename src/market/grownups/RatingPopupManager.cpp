/*
 * Lets the store ask for a rating after a daily gift is collected. The gift manager's event leads
 * to a check of the gift index, and an index above 0 starts a task that requests the review, waits
 * and then launches it. A non-empty string from either store call means failure: the first ends
 * the task, the second is only logged.
 */
#include "market/grownups/RatingPopupManager.h"

#include "engine/device/Device.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"

namespace {

constexpr int kLollipop = 21;  // the last version whose store cannot ask
constexpr float kPause = 5;    // seconds, in which the child looks at the present

}  // namespace

void RatingPopupManager::OnStart() {
  _dailyGiftManager = Find<DailyGiftManagerBase>();
  if (_dailyGiftManager) _dailyGiftManager->OnCollected += {this, &RatingPopupManager::AskAfterFirstGift};
}

void RatingPopupManager::AskAfterFirstGift() {
  const bool canShow = _dailyGiftManager->GiftIndex() > 0;
  Debug::LogFormat("{0} Trying to show rating popup", Class().name);
  Debug::LogFormat("{0} Can show {1}", Class().name, canShow);
  if (canShow) RequestRatingWindow();
}

Task<> RatingPopupManager::RequestRatingWindow() {
  if (Device::Get().platformVersion <= kLollipop) {
    Debug::LogInfo("[RatingPopup] Ignoring. Android version not supported.");
    co_return;
  }
  // Asked before the pause, so a refusal ends the task without waiting.
  const std::string refusal = co_await Device::Get().RequestReview();
  if (!refusal.empty()) {
    Debug::LogWarningFormat("[RatingPopup] Could not show rating window. ({0}).", refusal);
    co_return;
  }
  co_await Delay(kPause);
  const std::string failure = co_await Device::Get().LaunchReview();
  if (!failure.empty()) Debug::LogWarningFormat("Could not show rating window. ({0})", failure);
}
