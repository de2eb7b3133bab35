#include "framework/navigation/RoomSpawnPoint.h"

#include <array>

#include "engine/maths/Maths.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/ShareableClone.h"

namespace {

// World units from the door, for as many things as a hand has fingers. Further off they could lie behind
// something.
constexpr std::array kBeside{0.0f, 1.2f, -1.2f, 0.6f, -0.6f};
constexpr float kFromWall = 0.6f;

}  // namespace

RoomSpawnPoint* RoomSpawnPoint::Find(const Room* originalRoom) {
  if (!originalRoom) return nullptr;
  for (RoomSpawnPoint* point : *spawnPoints) {
    if (point->originalRoom && point->originalRoom->RoomIdentifier() == originalRoom->RoomIdentifier())
      return point;
  }
  return nullptr;
}

bool RoomSpawnPoint::TryToSpawn(GoToSpawnPoint* marker) {
  RoomSpawnPoint* point = Find(marker->spawnFromRoom);
  if (point) point->Spawn(marker);
  return point;
}

// Who comes with both hands full finds one thing beside the other.
void RoomSpawnPoint::Spawn(GoToSpawnPoint* marker) {
  Vector3 place = transform->Position() + Vector3{kBeside[_arrivals++ % kBeside.size()], 0, 0};
  auto* item = marker->Get<Draggable>();
  const Room* room = item && item->RoomManager() ? item->RoomManager()->CurrentRoom() : nullptr;
  if (room) place.x = Clamp(place.x, room->LeftLimit + kFromWall, room->RightLimit - kFromWall);
  marker->transform->SetPosition(place);
  if (item && beginFall) item->BeginFall();
  // Whoever has a copy in this room, the child has brought this one.
  for (ShareableClone* carried : marker->object->AllBelow<ShareableClone>(Inactive::Include)) {
    carried->UpdateLastSaved();
  }
  OnItemSpawned(item);
  ItemSpawned.Invoke(marker->transform);
}
