#include "framework/navigation/RoomNavigationHandler.h"

#include "framework/navigation/RoomMistakes.h"
#include "framework/rooms/MainCameraController.h"

void RoomNavigationHandler::OnCreate() {
  RoomUnlinkedHandler::OnCreate();
  if (roomManager) roomManager->OnRoomOpens += {this, &RoomNavigationHandler::MarkArrivals};
}

void RoomNavigationHandler::HandleLoadedRoom(Room* room) {
  RemoveMarkers<GoToSpawnPoint>(room);
  if (_checked.insert(room).second) TellMistakes(*room);
}

void RoomNavigationHandler::MarkArrivals(Room* from) {
  const RoomSpawnPoint* arrival = RoomSpawnPoint::Find(from);
  if (!arrival) return;
  const Room* room = roomManager->CurrentRoom();
  const float start = std::max(room->PartAt(arrival->transform->Position().x), 0.0f);
  roomManager->GameCameraController().MoveCameraToInitialPosition(room, start);
}
