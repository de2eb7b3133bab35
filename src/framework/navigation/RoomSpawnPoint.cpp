#include "framework/navigation/RoomSpawnPoint.h"

#include "engine/maths/Maths.h"
#include "framework/rooms/RoomManager.h"

namespace Framework::Core {
namespace {

constexpr float kBeside = 1.2f;  // world units from one thing to the next

}  // namespace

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

// Who comes with both hands full finds one thing beside the other.
void RoomSpawnPoint::Spawn(GoToSpawnPoint* marker) {
  const int steps = (_arrivals + 1) / 2 * (_arrivals % 2 ? 1 : -1);
  ++_arrivals;
  Vector3 place = transform->Position() + Vector3{kBeside * float(steps), 0, 0};
  auto* item = marker->Get<Draggable>();
  const Room* room = item && item->RoomManager() ? item->RoomManager()->CurrentRoom() : nullptr;
  if (room) place.x = Clamp(place.x, room->LeftLimit + kBeside / 2, room->RightLimit - kBeside / 2);
  marker->transform->SetPosition(place);
  if (item && beginFall) item->BeginFall();
  OnItemSpawned(item);
  ItemSpawned.Invoke(marker->transform);
}

}  // namespace Framework::Core
