/*
 * Turns the count of hide handles into a strip that is shown or hidden. Changes of the count and
 * refreshes of AdSystem both lead to ShowOrHide, while the behaviours made here only take and
 * release handles.
 */
#include "market/advertising/places/BannerAdHandler.h"

#include "market/advertising/ads/AdSystem.h"
#include "market/advertising/ads/FreemiumAds.h"
#include "market/advertising/places/BannerAdBehaviour.h"
#include "market/advertising/places/BannerAdDraggableBehaviour.h"

BannerAdHandler::BannerAdHandler() = default;
// Defined here because the unique_ptr needs the complete BannerAdBehaviour to delete it.
BannerAdHandler::~BannerAdHandler() = default;

void BannerAdHandler::OnStart() {
  // Comes before the behaviour, whose constructor already takes a handle and so changes the count.
  _hideHandle->Counter().CountChanged += {this, &BannerAdHandler::ShowOrHide};
  AdSystem::Instance().RefreshState += {this, &BannerAdHandler::ShowOrHide};
  _inGameBehaviour = std::make_unique<BannerAdBehaviour>(this, _ignoreRooms);
  if (_maxYPos > 0) BannerAdDraggableBehaviour::Create(this, _maxYPos);
}

// The strip belongs to no scene: without this it would stay.
void BannerAdHandler::OnDestroy() { FreemiumAds::HideBannerAd(); }

bool BannerAdHandler::CanShow() const {
  return AdHandler::CanShow() && _hideHandle->Counter().RefCount() == 0;
}

void BannerAdHandler::ShowOrHide() {
  if (!CanShow()) {
    FreemiumAds::HideBannerAd();
  } else if (FreemiumAds::IsBannerReady()) {
    FreemiumAds::ShowBannerAd();
  }
}
