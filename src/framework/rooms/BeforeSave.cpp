#include "framework/rooms/BeforeSave.h"

#include "framework/rooms/RoomManager.h"

void BeforeSave(const Handler<void(Framework::Core::Room*)>& rest) {
  if (auto* rooms = Find<Framework::Core::Managers::RoomManager>()) rooms->OnRoomBeforeSave += rest;
}
