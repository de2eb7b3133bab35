#include "framework/navigation/RoomRespawnHandler.h"

#include "framework/interaction/Draggable.h"
#include "framework/navigation/RoomClonesHandler.h"

bool RoomRespawnHandler::HandleUnlinked(SceneObject* item, int, bool isHome) {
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

void RoomRespawnHandler::HandleLoadedRoom(Room* room) {
  if (!room->IsLoaded()) return;
  for (Draggable* item : room->SaveScene()->All<Draggable>(Inactive::Include)) {
    if (!item->object->IsActive()) item->TryToRespawn(false);
  }
}
