#include "framework/navigation/RoomClonesHandler.h"

#include "engine/drawing/Camera.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/LostWires.h"
#include "framework/rooms/ClonesHandler.h"

void RoomClonesHandler::OnCreate() {
  RoomUnlinkedHandler::OnCreate();
  if (!roomManager) return;
  // Saved together, before the room was there, two copies would be equally new.
  Handler<void(Room*)> handle{this, [] { ClonesHandler::HandleClones(); }};
  handle.order = -1;
  roomManager->OnRoomBeforeSave += handle;
}

void RoomClonesHandler::HandleLoadedRoom(Room*) {
  ClonesHandler::HandleClones();
  LostWires::Mend();
}

bool RoomClonesHandler::HandleUnlinked(SceneObject* item, int, bool) {
  auto* marker = item->Get<CloneRespawnDummy>();
  if (!marker || !item->Get<Draggable>()) return false;
  DestroyNow(marker);
  item->transform->SetPosition({Camera::Main()->transform->Position().x, 0, 0});
  return true;
}
