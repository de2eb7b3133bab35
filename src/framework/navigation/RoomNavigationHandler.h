#pragma once

#include "framework/navigation/RoomUnlinkedHandler.h"

namespace Framework::Core {

// Shows the child the door that it has come through, and puts down what it has carried.
class RoomNavigationHandler : public RoomUnlinkedHandler {
 protected:
  void OnCreate() override;

 private:
  void RoomManager_OnRoomOpens(Room* from);
  void RoomManager_OnRoomInitialized() override;
  void RoomManager_OnRoomLoaded(Room* room) override;
  bool HandleUnlinked(SceneObject* item, int identifier, bool isHome);
};

}  // namespace Framework::Core
