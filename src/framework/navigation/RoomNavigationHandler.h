#pragma once

#include <set>

#include "framework/navigation/RoomSpawnPoint.h"
#include "framework/navigation/RoomUnlinkedHandler.h"

// Shows the child the door that it has come through, and puts down what it has carried.
class RoomNavigationHandler : public RoomUnlinkedHandler {
 protected:
  void OnCreate() override;

 private:
  void MarkArrivals(Room* from);
  int Priority() const override { return RoomSpawningPriorities::NAVIGATION_PRIORITY; }
  bool HandleUnlinked(SceneObject* item, int, bool) override {
    return PutDown(item, &RoomSpawnPoint::TryToSpawn);
  }
  void HandleLoadedRoom(Room* room) override;

  std::set<const Room*> _checked;  // what is wrong with a room is told once
};
