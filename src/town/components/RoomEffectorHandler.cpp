#include "town/components/RoomEffectorHandler.h"

#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"

void RoomEffectorHandler::OnCreate() {
  const auto* runner = ManagerRunner::FindManagerRunner();
  if (auto* rooms = runner ? runner->GetManager<RoomManager>() : nullptr) {
    rooms->OnRoomLoaded += {this, &RoomEffectorHandler::OnRoomLoaded};
  }
}

void RoomEffectorHandler::OnRoomLoaded(Room* room) {
  if (leftEffector) leftEffector->SetPosition({room->LeftLimit, leftEffector->Position().y, 0});
  if (rightEffector) rightEffector->SetPosition({room->RightLimit, rightEffector->Position().y, 0});
}
