#pragma once

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/identity/KeyTag.h"

namespace Framework::Actions {

using Utility::FrameworkEvent;
using Utility::FrameworkEventTransform;

// Tells whether a thing that is held over the zone beside it has a certain key tag among its values.
class KeyTagDetector : public Component {
 public:
  Ref<Core::KeyTag> keyTag;
  bool checkInChildren = false;
  FrameworkEventTransform onKeyTagFound;  // with what has it
  FrameworkEvent onKeyTagNotFound;        // after every check, also when it was found

 private:
  void OnStart() override;
  void Enter(Core::ZoneEventData* zone, Core::DraggableEventData* event);
  Routine CheckDraggable(Ref<Core::Draggable> item);
};

}  // namespace Framework::Actions
