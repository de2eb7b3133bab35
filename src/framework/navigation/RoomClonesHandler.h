#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

namespace Framework::Core {

// On what a second copy of a character had in its hands when it was removed: that goes to the entrance.
class CloneRespawnDummy : public Component {};

// Puts it down there, in front of the child, and looks after each room load that nobody is there twice.
class RoomClonesHandler : public RoomUnlinkedHandler {
 private:
  void RoomManager_OnRoomInitialized() override;
  void RoomManager_OnRoomLoaded(Room* room) override;
  bool HandleThisRoomUnlinkedObjects(SceneObject* item, int identifier, bool isHome);
};

}  // namespace Framework::Core
