#pragma once

#include "framework/rooms/Room.h"
#include "market/advertising/places/BlackBorderUiBehaviour.h"

// Keeps a band along the upper edge free for the strip, whether there is one or not. In some rooms there is
// no band.
class BlackBorderBehaviour : public Component {
 public:
  MAYBE Ref<BlackBorderUiBehaviour> blackBorderUi;
  std::vector<Ref<Room>> _ignoreRooms;

  void DisableBlackBorder() {
    if (blackBorderUi) blackBorderUi->DisableUIBlackBorder();
  }
  bool IsBlackborderActiveInRoom(const Room* room) const;

 private:
  void OnStart() override;
  void OnEnable() override { UpdateStatus(); }
  void UpdateStatus();
};
