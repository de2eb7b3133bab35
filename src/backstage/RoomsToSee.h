#pragma once

#include <set>

#include "framework/rooms/Room.h"

namespace Framework::Core {
class RoomNavigator;
}

// All doors of the present room that lead elsewhere, hidden ones too.
std::vector<Framework::Core::RoomNavigator*> DoorsHere();

// The rooms in which a walk through the town has not been yet, and the way there.
class RUNTIME RoomsToSee {
 public:
  RoomsToSee();  // where it begins is seen, and so is the main menu

  bool Enter(const Room* room);  // whether it is a new one
  int SeenCount() const { return int(_seen.size()); }
  Room* Next() const;           // the first one, or nullptr
  RoomNavigator* Door() const;  // to a new room if there is one, or else any; nullptr for none

 private:
  std::set<const Room*> _seen;
};
