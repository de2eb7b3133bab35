#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

namespace Framework::Core {

class Draggable;

// Brings back what was removed: in another room, or here when the child left before its time was over.
class RoomRespawnHandler : public RoomUnlinkedHandler {
 private:
  void RoomManager_OnRoomInitialized() override;
  void RoomManager_OnRoomLoaded(Room* room) override;
  bool HandleThisRoomUnlinkedObjects(SceneObject* item, int identifier, bool isHome);
  Routine Respawn(Ref<Draggable> item);
};

}  // namespace Framework::Core
