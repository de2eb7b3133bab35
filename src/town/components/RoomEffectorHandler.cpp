/*
 * Waits for each loaded room and moves the two transforms to its left and right limits. Their
 * height stays, their depth becomes 0.
 */
#include "town/components/RoomEffectorHandler.h"

#include "framework/rooms/RoomManager.h"

void RoomEffectorHandler::OnCreate() {
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &RoomEffectorHandler::StandAtTheEnds};
  }
}

void RoomEffectorHandler::StandAtTheEnds(Room* room) {
  if (leftEffector) leftEffector->SetPosition({room->LeftLimit, leftEffector->Position().y, 0});
  if (rightEffector) rightEffector->SetPosition({room->RightLimit, rightEffector->Position().y, 0});
}
