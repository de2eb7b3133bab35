#include "framework/reactions/KeyTagDetector.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Zone.h"

namespace Framework::Actions {

void KeyTagDetector::OnStart() {
  if (auto* zone = Get<Core::Zone>()) zone->onDraggableEnter += {this, &KeyTagDetector::Enter};
}

void KeyTagDetector::Enter(Core::ZoneEventData*, Core::DraggableEventData* event) {
  Start(CheckDraggable(event->draggable));
}

// Others may still give it the tag, or take it, in this frame.
Routine KeyTagDetector::CheckDraggable(Ref<Core::Draggable> item) {
  co_await EndOfFrame();
  if (!item) co_return;
  const auto holders = checkInChildren ? item->object->AllBelow<DataHolderKeyTag>()
                                       : std::vector<DataHolderKeyTag*>{item->Get<DataHolderKeyTag>()};
  for (DataHolderKeyTag* holder : holders) {
    if (!holder || !holder->ValueExists(keyTag)) continue;
    onKeyTagFound.Invoke(holder->transform);
    break;
  }
  onKeyTagNotFound.Invoke();
}

}  // namespace Framework::Actions
