#pragma once

#include <vector>

#include "engine/objects/Task.h"
#include "framework/rooms/Room.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "market/advertising/ads/CustomAdPriority.h"
#include "market/advertising/places/AdHandler.h"

// Shows an advertisement that fills the screen after every fifth door. After four of them comes a page of our
// own, if the settings from the net ask for it.
class InterstitialAdHandler : public AdHandler {
 public:
  std::vector<Ref<Room>> _ignoreRooms;  // doors that lead there do not count
  Ref<CustomAdPriority> customAdPriority;

 private:
  void OnStart() override;
  void OnDisable() override;
  bool CanShow() const override;
  void CountDoor(Room* room);
  Task<> TryToShow();
  void ShowCustomAd();

  int _roomLoadCounter = 0;      // since the last attempt
  int _interstitialCounter = 0;  // watched since the last page of our own
  AnalyticsEventPipe _analyticsEventPipe;
};
