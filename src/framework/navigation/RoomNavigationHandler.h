#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

namespace Framework::Core {

// Puts down what the child has carried through a door.
class RoomNavigationHandler : public RoomUnlinkedHandler {
 private:
  void RoomManager_OnRoomInitialized() override;
  void RoomManager_OnRoomLoaded(Room* room) override;
  bool HandleUnlinked(SceneObject* item, int identifier, bool isHome);
};

}  // namespace Framework::Core
