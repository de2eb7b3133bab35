/*
 * Moves the listed things out of the current room into the one named by goToRoom, and can take the
 * player there too. Both do nothing when no such room is found.
 */
#include "sights/travel/TransferDraggableWithSpawnPoint.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/navigation/GoToSpawnPoint.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/RoomSaver.h"

void TransferDraggableWithSpawnPoint::TransferDraggablesInRoom() {
  if (!LeadsSomewhere()) return;
  // The list is emptied before the first thing goes, so a second call has nothing left to send.
  for (Draggable* draggable : Existing(std::exchange(draggables, {}))) TransferDraggableInRoom(draggable);
}

void TransferDraggableWithSpawnPoint::GoToRoom() {
  if (LeadsSomewhere()) Find<RoomManager>()->SaveUnloadAndGoToRoom(goToRoom, RoomManager::kOwnStart);
}

bool TransferDraggableWithSpawnPoint::LeadsSomewhere() const {
  return Find<RoomManager>()->FindRoom(goToRoom);
}

void TransferDraggableWithSpawnPoint::TransferDraggableInRoom(Draggable* draggable) {
  // It leaves its socket first, while it is still a thing of this room.
  if (auto* handler = draggable->Get<DraggableSocketHandler>()) handler->DiscardFromCurrentSocket(true);
  Room* from = CurrentRoom();
  draggable->object->GetOrAdd<GoToSpawnPoint>()->spawnFromRoom = from;
  from->RoomSaver().MoveSceneObjectToRoom(draggable->object, goToRoom);
}
