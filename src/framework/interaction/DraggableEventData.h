#pragma once

#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"

class Draggable;
class Zone;

// What zones and sockets learn about the item above them. It is valid until the event is over: whoever keeps
// it copies it. Code that receives an item without a finger makes one of its own: DraggableEventData{item}.
struct DraggableEventData {
  Ref<Draggable> draggable;
  Vector2 worldPointerPosition;
  Vector2 worldPointerDelta;  // of a drag step, else 0
  // Whose place gets the item when it is let go now, and who uses it in the hand, as a mouth does. Others
  // that lie under it, too, show nothing.
  Ref<Zone> taker = nullptr, user = nullptr;
};
