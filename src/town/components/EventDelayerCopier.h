#pragma once

#include "framework/utility/SerializableType.h"
#include "town/components/EventDelayer.h"

// Gives a thing a wait of its own: it puts a copy of a delayer onto it and starts that.
class EventDelayerCopier : public Component {
 public:
  MAYBE Ref<EventDelayer> delayer;
  MAYBE Ref<Transform> target;       // the thing, unless the call says another one
  SerializableType searchComponent;  // the copy goes where that is, on the thing or below
  // What each listener of the first module calls there: the first component of that type.
  std::vector<SerializableType> components;

  void CopyDelay() { CopyDelay(nullptr); }
  void CopyDelay(Transform* thing);
};
