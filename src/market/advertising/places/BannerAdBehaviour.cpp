/*
 * Takes a hide handle from the BannerAdHandler while the loading screen or the phone is visible,
 * or the room is an ignored one. The events set two flags, and HideOrTryToShow then judges all
 * three conditions anew.
 */
#include "market/advertising/places/BannerAdBehaviour.h"

#include "engine/maths/Lists.h"
#include "framework/rooms/RoomManager.h"
#include "town/phone/PhoneSystemManager.h"
#include "town/phone/PhoneUI.h"

BannerAdBehaviour::BannerAdBehaviour(BannerAdHandler* handler, std::vector<Ref<Room>> ignoreRooms)
    : _handler(handler), _ignoreRooms(std::move(ignoreRooms)) {
  if (auto* rooms = Find<RoomManager>()) {
    // The subscriptions are made in the name of the handler, which owns this object.
    rooms->OnLoadingScreenShow += {handler, [this] { LoadingScreenChanged(true); }};
    rooms->OnLoadingScreenHide += {handler, [this] { LoadingScreenChanged(false); }};
  }
  const auto* phones = Find<PhoneSystemManager>();
  if (PhoneUI* phone = phones ? phones->phoneUI.Get() : nullptr) {
    phone->OnShown += {handler, [this] { PhoneChanged(true); }};
    phone->OnHid += {handler, [this] { PhoneChanged(false); }};
  }
  HideOrTryToShow();
}

void BannerAdBehaviour::LoadingScreenChanged(bool isVisible) {
  _isLoadingScreenVisible = isVisible;
  HideOrTryToShow();
}

void BannerAdBehaviour::PhoneChanged(bool isVisible) {
  _isPhoneVisible = isVisible;
  HideOrTryToShow();
}

void BannerAdBehaviour::HideOrTryToShow() {
  if (_isLoadingScreenVisible || _isPhoneVisible || Contains(_ignoreRooms, CurrentRoom())) {
    // A new handle is taken before the old one is replaced, so with one already held the count
    // goes from 1 to 2 and back, and does not touch 0.
    _hideHandle = _handler->GetHideCounterHandle();
  } else {
    _hideHandle.Dispose();
  }
}
