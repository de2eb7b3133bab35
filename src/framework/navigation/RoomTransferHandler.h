#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

namespace Framework::Core {

// Hands what was sent from other rooms to the receivers of this one.
class RoomTransferHandler : public RoomUnlinkedHandler {
 private:
  void RoomManager_OnRoomInitialized() override;
  void RoomManager_OnRoomLoaded(Room* room) override;
  bool HandleUnlinked(SceneObject* item, int identifier, bool isHome);
};

}  // namespace Framework::Core
