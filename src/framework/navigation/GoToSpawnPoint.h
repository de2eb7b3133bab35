#pragma once

#include "framework/rooms/Room.h"

// On a thing that is carried through a door, until it has arrived.
class GoToSpawnPoint : public Component {
 public:
  Ref<Room> spawnFromRoom;  // that it has left
};
