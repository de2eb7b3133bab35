#include "framework/rooms/ShareableClone.h"

#include <algorithm>

#include "engine/device/Device.h"
#include "engine/time/PerGame.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/rooms/Room.h"

namespace {

PerGame<std::int64_t> lastOfAll;  // in ticks

}  // namespace

void ShareableClone::OnCreate() {
  _bundleId = Device::Get().app;
  *lastOfAll = std::max(*lastOfAll, _lastSaved);
  BeforeSave({this, &ShareableClone::RememberSave});
}

// People who stand in the main menu for show would always be the newest.
void ShareableClone::RememberSave(Room* room) {
  if (room->RoomType != Room::RoomTypes::MainMenu) UpdateLastSaved();
}

// A clock may have been set back since the other copies were saved.
void ShareableClone::UpdateLastSaved() {
  _lastSaved = *lastOfAll = std::max(Date::Utc().ticks, *lastOfAll + 1);
}
