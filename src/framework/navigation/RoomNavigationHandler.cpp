#include "framework/navigation/RoomNavigationHandler.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/navigation/RoomSpawnPoint.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomSaver.h"
#include "framework/utility/Debug.h"

namespace Framework::Core {

void RoomNavigationHandler::OnCreate() {
  RoomUnlinkedHandler::OnCreate();
  if (roomManager) roomManager->OnRoomOpens += {this, &RoomNavigationHandler::RoomManager_OnRoomOpens};
}

void RoomNavigationHandler::RoomManager_OnRoomOpens(Room* from) {
  const RoomSpawnPoint* arrival = RoomSpawnPoint::Find(from);
  if (!arrival) return;
  const Room* room = roomManager->CurrentRoom();
  const float start = std::max(room->PartAt(arrival->transform->Position().x), 0.0f);
  roomManager->GameCameraController().MoveCameraToInitialPosition(room, start);
}

void RoomNavigationHandler::RoomManager_OnRoomInitialized() {
  for (Room* room : roomManager->Rooms) {
    if (!room) continue;
    room->RoomSaver().handledUnlinked.AddListener({this, &RoomNavigationHandler::HandleUnlinked},
                                                  RoomSpawningPriorities::NAVIGATION_PRIORITY);
  }
}

bool RoomNavigationHandler::HandleUnlinked(SceneObject* item, int, bool) {
  auto* marker = item->Get<GoToSpawnPoint>();
  if (!marker) return false;
  if (auto* body = item->Get<Rigidbody2D>()) body->bodyType = BodyType::Dynamic;
  if (!RoomSpawnPoint::TryToSpawn(marker)) {
    Debug::LogErrorCat(Class().name, "## No spawn point for ", item);
    return false;
  }
  DestroyNow(marker);
  return true;
}

// Of things that found another place.
void RoomNavigationHandler::RoomManager_OnRoomLoaded(Room* room) {
  if (!room->IsLoaded()) return;
  for (GoToSpawnPoint* marker : room->SaveScene()->All<GoToSpawnPoint>(Inactive::Include)) DestroyNow(marker);
}

}  // namespace Framework::Core
