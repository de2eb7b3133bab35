#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

class Draggable;

// Brings back what was removed: in another room, or here when the child left before its time was over.
class RoomRespawnHandler : public RoomUnlinkedHandler {
 private:
  int Priority() const override { return RoomSpawningPriorities::RESPAWN_PRIORITY; }
  void HandleLoadedRoom(Room* room) override;
  bool HandleUnlinked(SceneObject* item, int identifier, bool isHome) override;
  Routine Respawn(Ref<Draggable> item);
};
