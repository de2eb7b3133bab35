#pragma once

#include "market/advertising/places/BannerAdHandler.h"

// Keeps the strip away from loading screens, from the phone, and from rooms that have no place for it.
class BannerAdBehaviour {
 public:
  BannerAdBehaviour(BannerAdHandler* handler, std::vector<Ref<Room>> ignoreRooms);

 private:
  void LoadingScreenChanged(bool isVisible);
  void PhoneChanged(bool isVisible);
  void HideOrTryToShow();

  BannerAdHandler* const _handler;
  const std::vector<Ref<Room>> _ignoreRooms;
  RefCounter::Handle _hideHandle;
  bool _isLoadingScreenVisible = true;  // the game begins behind it
  bool _isPhoneVisible = false;
};
