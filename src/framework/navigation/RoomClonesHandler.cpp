#include "framework/navigation/RoomClonesHandler.h"

#include "engine/drawing/Camera.h"
#include "framework/interaction/Draggable.h"
#include "framework/navigation/LostWires.h"
#include "framework/rooms/ClonesHandler.h"
#include "framework/rooms/RoomSaver.h"

namespace Framework::Core {

void RoomClonesHandler::RoomManager_OnRoomInitialized() {
  // Saved together, before the room was there, two copies would be equally new.
  Handler<void(Room*)> handle{this, [] { ClonesHandler::HandleClones(); }};
  handle.order = -1;
  roomManager->OnRoomBeforeSave += handle;
  for (Room* room : roomManager->Rooms) {
    if (!room || room->RoomType != Room::RoomTypes::Entrance) continue;
    room->RoomSaver().handledUnlinked.AddListener({this, &RoomClonesHandler::HandleThisRoomUnlinkedObjects},
                                                  RoomSpawningPriorities::CLONES_PRIORITY);
  }
}

void RoomClonesHandler::RoomManager_OnRoomLoaded(Room*) {
  ClonesHandler::HandleClones();
  LostWires::Mend();
}

bool RoomClonesHandler::HandleThisRoomUnlinkedObjects(SceneObject* item, int, bool) {
  auto* marker = item->Get<CloneRespawnDummy>();
  if (!marker || !item->Get<Draggable>()) return false;
  DestroyNow(marker);
  item->transform->SetPosition({Camera::Main()->transform->Position().x, 0, 0});
  return true;
}

}  // namespace Framework::Core
