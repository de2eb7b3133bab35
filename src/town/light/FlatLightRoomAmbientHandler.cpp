/*
 * Whenever a room has loaded, sets the glow of the listed receivers from the saved darkness of the
 * room called roomName.
 */
#include "town/light/FlatLightRoomAmbientHandler.h"

#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"

void FlatLightRoomAmbientHandler::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &FlatLightRoomAmbientHandler::Darken};
  }
}

void FlatLightRoomAmbientHandler::Darken() {
  const auto* saves = Find<SaveManager>();
  for (FlatLightReceiver* receiver : Existing(flatLightReceivers)) {
    // A saved darkness of 0.25 gives a selfLight of 0.75.
    receiver->selfLight = 1 - saves->GetJsonRoomAmbient(roomName);
    receiver->Refresh();
  }
}
