#include "framework/rooms/StreetRoom.h"

#include <algorithm>

#include "framework/rooms/RoomManager.h"
#include "framework/shell/AppManager.h"
#include "framework/shell/ManagerRunner.h"

namespace {

float Width(Vector2 limits) { return limits.y - limits.x; }

}  // namespace

void StreetRoom::InitializeRoom(RoomManager* roomManager) {
  Room::InitializeRoom(roomManager);
  roomManager->GetManagerRunner()->FillManager(_appManager);
  roomManager->OnBeforeRoomLoaded += {this, &StreetRoom::RoomBeforeLoad};
}

void StreetRoom::RoomBeforeLoad(Room* room) {
  if (room != this || !_appManager) return;
  const auto* own = OwnStretch();
  const float start = own ? PositionAt(own->cameraPositionInRoom) : 0;
  for (auto last = roomSettingOverrides.rbegin(); last != roomSettingOverrides.rend(); ++last) {
    if (!_appManager->IsAppPublished(last->gameId) && !_appManager->IsAppInstalled(last->gameId)) continue;
    LeftLimit = last->roomLimits.x;
    RightLimit = last->roomLimits.y;
    CameraPositionInRoom = (start - LeftLimit) / Width(last->roomLimits);
    return;
  }
}

const StreetRoom::RoomSettingOverride* StreetRoom::OwnStretch() const {
  const auto isOwn = [this](const auto& stretch) { return _appManager->IsActiveGame(stretch.gameId); };
  const auto own =
      _appManager ? std::ranges::find_if(roomSettingOverrides, isOwn) : roomSettingOverrides.end();
  return own == roomSettingOverrides.end() ? nullptr : &*own;
}

float StreetRoom::PositionAt(float part) const {
  const auto* own = OwnStretch();
  return own ? LeftLimit + Width(own->roomLimits) * part : Room::PositionAt(part);
}

float StreetRoom::PartAt(float position) const {
  const auto* own = OwnStretch();
  return own ? (position - own->roomLimits.x) / Width(own->roomLimits) : Room::PartAt(position);
}
