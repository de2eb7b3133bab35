#include "town/components/EventDelayerCopier.h"

#include "engine/objects/Copy.h"
#include "framework/utility/Debug.h"

namespace {

Component* FindBelow(const SceneObject* thing, const ValueType* type) {
  return type && type->record ? thing->GetBelow(*type->record) : nullptr;
}

}  // namespace

void EventDelayerCopier::CopyDelay(Transform* thing) {
  if (!thing) thing = target;
  if (!thing || !delayer) return;
  const Component* found = FindBelow(thing->object, searchComponent);
  if (!found) return Debug::LogWarningCat(Class().name, " found nothing to copy to on ", thing);

  auto* copy = static_cast<EventDelayer*>(found->object->Add(delayer->Class()));
  CopyFields(copy, delayer);
  if (copy->modules.empty()) return;
  EventDelayer::Module& first = copy->modules.front();
  first.component = copy;
  std::vector<FrameworkEventListener>& listeners = first.events.listeners;
  for (std::size_t i = 0; i < std::min(listeners.size(), components.size()); ++i) {
    listeners[i].targetObject = FindBelow(copy->object, components[i]);
  }
  copy->StartDelay(0);
}
