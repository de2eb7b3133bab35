#include "framework/rooms/ShareableClone.h"

#include "engine/device/Device.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/Room.h"

using namespace Framework::Core;

void ShareableClone::OnCreate() {
  _bundleId = Device::Get().app;
  BeforeSave({this, &ShareableClone::RoomManager_OnRoomBeforeSave});
}

// People who stand in the main menu for show would always be the newest.
void ShareableClone::RoomManager_OnRoomBeforeSave(Room* room) {
  if (room->RoomType != Room::RoomTypes::MainMenu) UpdateLastSaved();
}
