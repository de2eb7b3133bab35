#pragma once

#include <set>

#include "engine/maths/Lists.h"
#include "framework/rooms/Room.h"

class RoomNavigator;

// All doors of the present room that lead elsewhere, hidden ones too.
std::vector<RoomNavigator*> DoorsHere();

// The rooms in which a walk through the town has not been yet, and the way there.
class RUNTIME RoomsToSee {
 public:
  explicit RoomsToSee(bool usesDoors);  // where it begins is seen, and so is the main menu

  int SeenCount() const { return Count(_seen); }
  Room* Next() const;  // the first one, or nullptr
  // To a new room if there is one, or else any. nullptr when doors have not led to a new one for long.
  RoomNavigator* Door() const;

  // `wanted` is the room that it was to be, or nullptr for whatever lies behind a door.
  void Enter(const Room* room, const Room* wanted);

 private:
  std::set<const Room*> _seen, _closed;
  const Room* _missed = nullptr;
  int _doorsLeft = 0;  // to try before the next new room
  const bool _usesDoors;
};
