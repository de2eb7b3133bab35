/*
 * Switches the band on or off to suit the present room, whenever a room is loaded and when the
 * component starts or is enabled.
 */
#include "market/advertising/places/BlackBorderBehaviour.h"

#include "engine/maths/Lists.h"
#include "framework/rooms/RoomManager.h"

void BlackBorderBehaviour::OnStart() {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomLoaded += {this, &BlackBorderBehaviour::UpdateStatus};
  UpdateStatus();
}

bool BlackBorderBehaviour::IsBlackborderActiveInRoom(const Room* room) const {
  return !Contains(_ignoreRooms, room);
}

void BlackBorderBehaviour::UpdateStatus() {
  const Room* room = CurrentRoom();
  // Without a room the band stays as it is until the next update.
  if (!room || !blackBorderUi) return;
  if (IsBlackborderActiveInRoom(room)) {
    blackBorderUi->EnableUIBlackBorder();
  } else {
    blackBorderUi->DisableUIBlackBorder();
  }
}
