/*
 * Catches things that spawn in this room with the transfer suffix in their name, holds them in one
 * socket and later moves them to a second. OnCreate ties both steps to events: a spawn runs
 * PutBehindDoor, the end of the hatch's animation runs LoadTrolley.
 */
#include "sights/travel/DraggableTransferOut.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/navigation/RoomSpawnPoint.h"
#include "sights/travel/DraggableTransferIn.h"

void DraggableTransferOut::OnCreate() {
  if (const SceneObject* points = roomSpawnPointReference.SceneObject()) {
    for (auto* point : points->AllBelow<RoomSpawnPoint>(Inactive::Include)) {
      point->OnItemSpawned += {this, &DraggableTransferOut::PutBehindDoor};
    }
  }
  if (actionSpriteAnimator) {
    actionSpriteAnimator->OnAnimationExecuteEnd += {this, &DraggableTransferOut::LoadTrolley};
  }
}

void DraggableTransferOut::PutBehindDoor(Draggable* draggable) {
  std::string& itsName = draggable->object->name;
  const std::size_t end = itsName.find(DraggableTransferIn::TransferSufix);
  if (end == std::string::npos) return;  // carried here by hand
  // Cuts the suffix and whatever follows it: in "Ball_DraggableTransfered" find gives 4, and
  // resize(4) leaves "Ball".
  itsName.resize(end);
  behindDoorSocket->TryToReceive(draggable->transform);
}

// What finds no room on the trolley falls down in front of it.
void DraggableTransferOut::LoadTrolley() {
  for (SocketHandlerBase* item : GuestsOf(*behindDoorSocket)) {
    behindDoorSocket->TryToRemove(item, false, false);
    if (!trolleySocket->TryToReceive(item)) item->DropInFront(trolleySocket->zone);
  }
}
