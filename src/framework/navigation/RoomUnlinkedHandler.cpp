#include "framework/navigation/RoomUnlinkedHandler.h"

#include "framework/utility/Debug.h"

namespace Framework::Core {

void RoomUnlinkedHandler::OnCreate() {
  roomManager = Find<Managers::RoomManager>();
  if (!roomManager) return Debug::LogError("No room manager!", this);
  roomManager->OnRoomsInitialized += {this, &RoomUnlinkedHandler::RoomManager_OnRoomInitialized};
  roomManager->OnRoomLoaded += {this, &RoomUnlinkedHandler::RoomManager_OnRoomLoaded};
}

}  // namespace Framework::Core
