#include "game/albums/packs/PackOpenButton.h"

#include "game/albums/packs/PackOpenController.h"
#include "game/progress/rewards/FreeSpins.h"
#include "game/progress/rewards/NewFeaturesManager.h"

void PackOpenButton::OnCreate() { button->onClick += {this, &PackOpenButton::GatherOrBuy}; }

Task<> PackOpenButton::GatherOrBuy() {
  if (_isGathering) co_return;
  const bool hasFreeSpin = canWatchAdd && FreeSpins::HasFreeSpin("Sticker");
  if (!hasFreeSpin && (!canWatchAdd || NewFeaturesManager::HasInternet())) {
    _isGathering = true;
    if (auto* table = object->GetAbove<PackOpenController>()) co_await table->GatherCards();
    _isGathering = false;
    if (!object->IsActiveInHierarchy()) co_return;  // the child has gone somewhere else
  } else if (!hasFreeSpin && !FreeSpins::CanBuySpin()) {
    Find<NewFeaturesManager>()->ShowNoInternetPopupWindow();
    co_return;
  }
  onPressed();
}
