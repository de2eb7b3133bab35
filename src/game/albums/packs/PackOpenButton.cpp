#include "game/albums/packs/PackOpenButton.h"

#include "framework/rooms/CurrencyManager.h"
#include "game/albums/packs/PackOpenController.h"
#include "game/progress/rewards/NewFeaturesManager.h"

namespace {

constexpr int kSpinHearts = 100;
constexpr int kOfflineWindow = 3;  // of the NotificationPopupController

}  // namespace

void PackOpenButton::OnCreate() {
  if (button) button->onClick += {this, &PackOpenButton::ButtonPressed};
}

Task<> PackOpenButton::ButtonPressed() {
  if (_isGathering) co_return;
  const bool hasFreeSpin = canWatchAdd && NewFeaturesManager::HasFreeSpin("Sticker");
  if (!hasFreeSpin && (!canWatchAdd || NewFeaturesManager::HasInternet())) {
    _isGathering = true;
    if (auto* table = object->GetAbove<PackOpenController>()) co_await table->GatherCards();
    _isGathering = false;
  } else if (!hasFreeSpin && Find<CurrencyManager>()->GetHearts() < kSpinHearts) {
    if (auto* popups = NotificationPopupController::Instance()) popups->ShowWindowPopup(kOfflineWindow);
    co_return;
  }
  onPressed();
}
