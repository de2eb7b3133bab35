/*
 * Adds the handlers to events of the room manager; if none is found, nothing is registered and no
 * error is given.
 */
#include "framework/rooms/BeforeSave.h"

#include "framework/rooms/RoomManager.h"

void BeforeSave(const Handler<void(Room*)>& rest) {
  if (auto* rooms = Find<RoomManager>()) rooms->OnRoomBeforeSave += rest;
}

void BeforeSave(const Handler<void(Room*)>& rest, const Handler<void()>& goOn) {
  BeforeSave(rest);
  if (auto* rooms = Find<RoomManager>()) rooms->OnSimpleUnfocusFocus += goOn;
}
