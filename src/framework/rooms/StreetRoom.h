#pragma once

#include "framework/rooms/Room.h"

class AppManager;
class RoomManager;

// The street that the games of the family share. Each has a stretch of it, and it is as long as the last one
// that is there.
class StreetRoom : public Room {
 public:
  struct RoomSettingOverride {
    int gameId = 0;                  // in the catalogue
    Vector2 roomLimits;              // from x to y, when the street ends with this game
    float cameraPositionInRoom = 0;  // the start of this game, in widths of that
  };
  std::vector<RoomSettingOverride> roomSettingOverrides;  // the nearest first

  void InitializeRoom(RoomManager* roomManager) override;

  // In widths of this game's stretch, so that a place means the same however long the street is.
  float PositionAt(float part) const override;
  float PartAt(float position) const override;

 private:
  void RoomBeforeLoad(Room* room);
  const RoomSettingOverride* OwnStretch() const;  // nullptr when this game has none

  Ref<AppManager> _appManager;
};
