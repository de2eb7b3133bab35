/*
 * Counts the rooms that the player goes to, and tries to show an ad at the fifth. CountDoor paces
 * the attempts with _roomLoadCounter; TryToShow uses _interstitialCounter to choose between an ad
 * of the network and a page of our own.
 */
#include "market/advertising/places/InterstitialAdHandler.h"

#include "engine/maths/Lists.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/Debug.h"
#include "market/advertising/ads/FreemiumAds.h"
#include "town/gifts/DailyGiftManager.h"

namespace {

constexpr int kDoors = 5;  // from page to page
constexpr int kPages = 4;  // from one of our own to the next

}  // namespace

void InterstitialAdHandler::OnStart() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &InterstitialAdHandler::CountDoor};
}

void InterstitialAdHandler::OnDisable() {
  _analyticsEventPipe.Dispose();
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded -= {this, &InterstitialAdHandler::CountDoor};
}

bool InterstitialAdHandler::CanShow() const {
  const auto* gifts = Find<DailyGiftManager>();
  // A missing DailyGiftManager keeps ads away just as a waiting gift does.
  return AdHandler::CanShow() && ManagerRunner::FindManagerRunner()->DoNotInterrupt.RefCount() == 0 &&
         gifts && !gifts->ShouldReceiveGift();
}

void InterstitialAdHandler::CountDoor(Room* room) {
  if (!*RoomNavigator::NavigationHasBeenMade || Contains(_ignoreRooms, room)) return;
  *RoomNavigator::NavigationHasBeenMade = false;
  ++_roomLoadCounter;
  // If CanShow refuses at the fifth door, the count runs on and the next chance comes at the
  // tenth.
  if (_roomLoadCounter % kDoors == 0 && CanShow()) TryToShow();
}

Task<> InterstitialAdHandler::TryToShow() {
  Debug::LogFormat("{0} Showing interstitial. Room load counter: {1}", Class().name, _roomLoadCounter);
  // Reset before anything is awaited or found missing, so an attempt without a ready ad also costs
  // five doors.
  _roomLoadCounter = 0;
  // The first test is needed because 0 % 4 is 0, which would make a page due before any ad was
  // watched.
  const bool isDue = _interstitialCounter > 0 && _interstitialCounter % kPages == 0;
  // If a page is due but not asked for, the network's ad is tried instead. Once watched, it takes
  // the counter to 5, and the next page is due at 8.
  if (isDue && customAdPriority->ForceShowCustomAds) {
    ShowCustomAd();
  } else if (FreemiumAds::IsInterstitialReady() && co_await FreemiumAds::WatchInterstitialAd()) {
    ++_interstitialCounter;
    _analyticsEventPipe.InvokeCustomEvent("showad_interstitial");
  }
}

void InterstitialAdHandler::ShowCustomAd() {
  Scenes::Load("CustomeAdsScene", Scenes::Mode::Added)->onDone +=
      {this, [this] { _interstitialCounter = 0; }};
}
