#include "framework/navigation/RoomTransferHandler.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/navigation/RoomItemTransfer.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/utility/Debug.h"

namespace Framework::Core {

void RoomTransferHandler::RoomManager_OnRoomInitialized() {
  for (Room* room : roomManager->Rooms) {
    if (!room) continue;
    room->RoomSaver().handledUnlinked.AddListener({this, &RoomTransferHandler::HandleUnlinked},
                                                  RoomSpawningPriorities::TRASFER_PRIORITY);
  }
}

bool RoomTransferHandler::HandleUnlinked(SceneObject* item, int, bool) {
  auto* holder = item->Get<RoomItemTransferTagHolder>();
  if (!holder) return false;
  if (auto* body = item->Get<Rigidbody2D>()) body->bodyType = BodyType::Dynamic;
  if (!RoomItemReceiver::TryToSpawn(holder)) {
    Debug::LogErrorCat(Class().name, "## No spawn point for ", item);
    return false;
  }
  DestroyNow(holder);
  return true;
}

// Of things that found another place.
void RoomTransferHandler::RoomManager_OnRoomLoaded(Room* room) {
  if (!room->IsLoaded()) return;
  std::vector<RoomItemTransferTagHolder*> holders;
  room->SaveScene()->GetAll(holders, Inactive::Include);
  for (RoomItemTransferTagHolder* holder : holders) DestroyNow(holder);
}

}  // namespace Framework::Core
