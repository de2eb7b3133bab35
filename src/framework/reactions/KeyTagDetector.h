#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/identity/KeyTag.h"

class Draggable;
struct DraggableEventData;
struct ZoneEventData;

// Tells whether a thing that is held over the zone beside it has a certain key tag among its values.
class KeyTagDetector : public Component {
 public:
  Ref<KeyTag> keyTag;
  bool checkInChildren = false;
  FrameworkEventTransform onKeyTagFound;  // with what has it
  FrameworkEvent onKeyTagNotFound;        // after every check, also when it was found

 private:
  void OnStart() override;
  void Enter(ZoneEventData* zone, DraggableEventData* event);
  Routine CheckDraggable(Ref<Draggable> item);
};
