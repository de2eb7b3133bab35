#pragma once

#include "engine/time/PerGame.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/navigation/GoToSpawnPoint.h"

class Draggable;

// Beside the door that leads to another room: where things appear that were carried in from there, and where
// the room opens for whoever comes from there.
class RoomSpawnPoint : public Component {
 public:
  Ref<Room> originalRoom;  // behind the door
  bool beginFall = true;
  FrameworkEventTransform ItemSpawned;

  Event<Draggable*> OnItemSpawned;

  // In the present room. nullptr when no door leads there.
  static RoomSpawnPoint* Find(const Room* originalRoom);
  // False when no door of the present room leads to where the thing comes from.
  static bool TryToSpawn(GoToSpawnPoint* marker);

 protected:
  void OnCreate() override { spawnPoints->push_back(this); }
  void OnDestroy() override { std::erase(*spawnPoints, Ref<RoomSpawnPoint>(this)); }
  virtual void Spawn(GoToSpawnPoint* marker);

 private:
  static inline PerGame<std::vector<Ref<RoomSpawnPoint>>> spawnPoints;

  std::size_t _arrivals = 0;
};
