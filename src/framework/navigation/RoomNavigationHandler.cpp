#include "framework/navigation/RoomNavigationHandler.h"

#include "framework/navigation/RoomNavigator.h"
#include "framework/rooms/MainCameraController.h"

namespace {

// The home button leads to the main menu alone.
void TellMissingDoor(const Room& room) {
  const auto leadsOn = [&](const RoomNavigator* door) {
    const Room* behind = door->goToRoom;
    return behind && behind != &room && behind->IsInhabited();
  };
  if (!room.IsInhabited() || std::ranges::any_of(Scenes::All<RoomNavigator>(Inactive::Include), leadsOn))
    return;
  Log::Warning(room.SaveHierarchy.GetScenePath() + ": no door leads out of this room");
}

}  // namespace

void RoomNavigationHandler::OnCreate() {
  RoomUnlinkedHandler::OnCreate();
  if (roomManager) roomManager->OnRoomOpens += {this, &RoomNavigationHandler::MarkArrivals};
}

void RoomNavigationHandler::MarkArrivals(Room* from) {
  TellMissingDoor(*roomManager->CurrentRoom());
  const RoomSpawnPoint* arrival = RoomSpawnPoint::Find(from);
  if (!arrival) return;
  const Room* room = roomManager->CurrentRoom();
  const float start = std::max(room->PartAt(arrival->transform->Position().x), 0.0f);
  roomManager->GameCameraController().MoveCameraToInitialPosition(room, start);
}
