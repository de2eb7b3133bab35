/*
 * Chooses where an automatic walk through the rooms goes next and remembers how it went. A caller
 * asks Next for a room or Door for a way out of the present one, goes there, and then reports to
 * Enter where it arrived. Enter keeps the seen rooms, the closed ones and the count of tries that
 * the other two read, so it has to follow each move.
 */
#include "backstage/RoomsToSee.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "framework/navigation/RoomNavigator.h"
#include "framework/utility/Debug.h"

namespace {

constexpr int kDoorsInVain = 10;  // that lead to no new room, one after the other

// By whoever shows the door and what it stands in.
bool CanBeOpened(const RoomNavigator* door) {
  const auto* collider = door->Get<Collider2D>();
  const Transform* frame = door->transform->Parent();
  const Transform* wall = frame ? frame->Parent() : nullptr;
  return (!collider || collider->IsEnabled()) && (!wall || wall->object->IsActiveInHierarchy());
}

}  // namespace

std::vector<RoomNavigator*> DoorsHere() {
  const auto* rooms = Find<RoomManager>();
  std::vector<RoomNavigator*> doors = Scenes::All<RoomNavigator>(Inactive::Include);
  std::erase_if(doors, [rooms](const RoomNavigator* door) {
    return !door->goToRoom || door->goToRoom == rooms->CurrentRoom() ||
           !rooms->FindRoom(door->goToRoom->name);
  });
  return doors;
}

RoomsToSee::RoomsToSee(bool usesDoors) : _usesDoors(usesDoors) {
  const auto* rooms = Find<RoomManager>();
  Enter(rooms->FindRoom(Room::RoomTypes::MainMenu), nullptr);
  Enter(rooms->CurrentRoom(), nullptr);
  // The second Enter has already used up a try if the present room is the main menu, so the count
  // is set back to 10.
  _doorsLeft = kDoorsInVain;
}

Room* RoomsToSee::Next() const {
  for (Room* room : Find<RoomManager>()->Rooms) {
    if (room && !_seen.contains(room) && !_closed.contains(room)) return room;
  }
  return nullptr;
}

RoomNavigator* RoomsToSee::Door() const {
  if (!_usesDoors || _doorsLeft <= 0) return nullptr;
  auto doors = DoorsHere();
  std::erase_if(doors, [](const RoomNavigator* door) { return !CanBeOpened(door); });
  for (RoomNavigator* door : doors) {
    if (!_seen.contains(door->goToRoom)) return door;
  }
  // With no unseen room behind a door, a known one may still lead on to something new.
  return doors.empty() ? nullptr : Random::Pick(doors);
}

void RoomsToSee::Enter(const Room* room, const Room* wanted) {
  const bool isNew = _seen.insert(room).second;
  // Ten entries in a row into known rooms bring this to 0, and Door then gives up; one new room
  // starts the count again.
  _doorsLeft = isNew ? kDoorsInVain : _doorsLeft - 1;
  if (!wanted || wanted == room) return;
  // Missed once: the room before may just have sent the walk back.
  if (std::exchange(_missed, wanted) != wanted) return;
  // Closing takes a room out of Next; Door may still lead to it.
  Debug::LogErrorCat("The walk does not get into ", wanted->name);
  _closed.insert(wanted);
}
