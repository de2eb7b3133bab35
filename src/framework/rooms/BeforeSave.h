#pragma once

#include "engine/objects/Handler.h"
#include "framework/utility/Framework.h"

namespace Framework::Core {
class Room;
}

// For what does not come to rest by itself: a ride that takes a minute, a menu that stands open.
//
//   void Machine::OnStart() { BeforeSave({this, &Machine::Rest}); }
//
// Called before each save of the room, when all that takes a moment is over (see engine/time/Rest.h). The
// child may play on afterwards: the app was only put away.
void BeforeSave(const Handler<void(Framework::Core::Room*)>& rest);
