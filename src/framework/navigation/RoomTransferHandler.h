#pragma once

#include "framework/navigation/RoomItemTransfer.h"
#include "framework/navigation/RoomUnlinkedHandler.h"

// Hands what was sent from other rooms to the receivers of this one.
class RoomTransferHandler : public RoomUnlinkedHandler {
 private:
  int Priority() const override { return RoomSpawningPriorities::TRASFER_PRIORITY; }
  bool HandleUnlinked(SceneObject* item, int, bool) override {
    return PutDown(item, &RoomItemReceiver::TryToSpawn);
  }
  void HandleLoadedRoom(Room* room) override { RemoveMarkers<RoomItemTransferTagHolder>(room); }
};
