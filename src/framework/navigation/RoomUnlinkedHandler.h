#pragma once

#include "framework/rooms/RoomManager.h"

namespace Framework::Core {

// Who is asked first about a thing that has come into a room from elsewhere.
struct RoomSpawningPriorities {
  static constexpr int NAVIGATION_PRIORITY = 0;
  static constexpr int TRASFER_PRIORITY = 1;
  static constexpr int RESPAWN_PRIORITY = 2;
  static constexpr int CLONES_PRIORITY = 3;
};

// Knows the place of things that come into a room from elsewhere. It stands in the main scene, behind the
// managers.
class RoomUnlinkedHandler : public Component {
 protected:
  void OnCreate() override;

  // Registers with the rooms' savers.
  virtual void RoomManager_OnRoomInitialized() = 0;
  virtual void RoomManager_OnRoomLoaded(Room*) {}

  Ref<Managers::RoomManager> roomManager;
};

}  // namespace Framework::Core
