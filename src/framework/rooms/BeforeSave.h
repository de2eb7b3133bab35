#pragma once

#include "engine/objects/Handler.h"

class Room;

// For what does not come to rest by itself: a ride that takes a minute, a menu that stands open.
//
//   void Machine::OnStart() { BeforeSave({this, &Machine::Rest}, {this, &Machine::GoOn}); }
//
// The first is called before each save of the room, when all that takes a moment is over (see
// engine/time/Rest.h). The child may play on afterwards, since the app was only put away: then the second one
// is called, if there is any.
void BeforeSave(const Handler<void(Room*)>& rest);
void BeforeSave(const Handler<void(Room*)>& rest, const Handler<void()>& goOn);
