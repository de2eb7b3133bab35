#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

// On what a second copy of a character had in its hands when it was removed: that goes to the entrance.
class CloneRespawnDummy : public Component {};

// Puts it down there, in front of the child, and looks after each room load that nobody is there twice.
class RoomClonesHandler : public RoomUnlinkedHandler {
 private:
  void OnCreate() override;
  int Priority() const override { return RoomSpawningPriorities::CLONES_PRIORITY; }
  bool IsFor(const Room* room) const override { return room->RoomType == Room::RoomTypes::Entrance; }
  void HandleLoadedRoom(Room* room) override;
  bool HandleUnlinked(SceneObject* item, int identifier, bool isHome) override;
};
