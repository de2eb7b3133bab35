#include "framework/navigation/RoomRespawnHandler.h"

#include "framework/interaction/Draggable.h"
#include "framework/navigation/RoomClonesHandler.h"
#include "framework/rooms/RoomSaver.h"

namespace Framework::Core {

void RoomRespawnHandler::RoomManager_OnRoomInitialized() {
  for (Room* room : roomManager->Rooms) {
    if (!room) continue;
    room->RoomSaver().handledUnlinked.AddListener({this, &RoomRespawnHandler::HandleThisRoomUnlinkedObjects},
                                                  RoomSpawningPriorities::RESPAWN_PRIORITY);
  }
}

bool RoomRespawnHandler::HandleThisRoomUnlinkedObjects(SceneObject* item, int, bool isHome) {
  if (item->Get<CloneRespawnDummy>()) return false;  // RoomClonesHandler puts it down
  auto* draggable = item->Get<Draggable>();
  if (isHome && draggable) Start(Respawn(draggable));
  return isHome;
}

// By then the room is complete, and its holders can take it.
Routine RoomRespawnHandler::Respawn(Ref<Draggable> item) {
  co_await EndOfFrame();
  if (item) item->TryToRespawn(true);
}

void RoomRespawnHandler::RoomManager_OnRoomLoaded(Room* room) {
  if (!room->IsLoaded()) return;
  for (Draggable* item : room->SaveScene()->All<Draggable>(Inactive::Include)) {
    if (!item->object->IsActive()) item->TryToRespawn(false);
  }
}

}  // namespace Framework::Core
