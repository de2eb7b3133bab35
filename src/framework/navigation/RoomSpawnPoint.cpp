#include "framework/navigation/RoomSpawnPoint.h"

namespace Framework::Core {

bool RoomSpawnPoint::TryToSpawn(GoToSpawnPoint* marker) {
  if (!marker->spawnFromRoom) return false;
  for (RoomSpawnPoint* point : *spawnPoints) {
    if (!point->originalRoom) continue;
    if (point->originalRoom->RoomIdentifier() != marker->spawnFromRoom->RoomIdentifier()) continue;
    point->Spawn(marker);
    return true;
  }
  return false;
}

void RoomSpawnPoint::Spawn(GoToSpawnPoint* marker) {
  marker->transform->SetPosition(transform->Position());
  auto* item = marker->Get<Draggable>();
  if (item && beginFall) item->BeginFall();
  OnItemSpawned(item);
  ItemSpawned.Invoke(marker->transform);
}

}  // namespace Framework::Core
