#include "backstage/RoomsToSee.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "framework/navigation/RoomNavigator.h"

std::vector<RoomNavigator*> DoorsHere() {
  const auto* rooms = Find<RoomManager>();
  std::vector<RoomNavigator*> doors;
  Scenes::GetAll(doors, Inactive::Include);
  std::erase_if(doors, [rooms](const RoomNavigator* door) {
    return !door->goToRoom || door->goToRoom == rooms->CurrentRoom() ||
           !rooms->FindRoom(door->goToRoom->name);
  });
  return doors;
}

RoomsToSee::RoomsToSee() {
  const auto* rooms = Find<RoomManager>();
  Enter(rooms->FindRoom(Room::RoomTypes::MainMenu));
  Enter(rooms->CurrentRoom());
}

bool RoomsToSee::Enter(const Room* room) { return _seen.insert(room).second; }

Room* RoomsToSee::Next() const {
  for (Room* room : Find<RoomManager>()->Rooms) {
    if (room && !_seen.contains(room)) return room;
  }
  return nullptr;
}

RoomNavigator* RoomsToSee::Door() const {
  auto doors = DoorsHere();
  std::erase_if(doors, [](const RoomNavigator* door) {
    const auto* collider = door->Get<Collider2D>();
    return collider && !collider->IsEnabled();
  });
  for (RoomNavigator* door : doors) {
    if (!_seen.contains(door->goToRoom)) return door;
  }
  return doors.empty() ? nullptr : Random::Pick(doors);
}
