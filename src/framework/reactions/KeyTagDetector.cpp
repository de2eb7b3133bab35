/*
 * Waits for draggables to enter the zone on the same object and starts a routine for each, which
 * looks through their key tag holders at the end of the frame. Without a zone it never checks.
 */
#include "framework/reactions/KeyTagDetector.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Zone.h"

void KeyTagDetector::OnStart() {
  if (auto* zone = Get<Zone>()) zone->onDraggableEnter += {this, &KeyTagDetector::Enter};
}

void KeyTagDetector::Enter(ZoneEventData*, DraggableEventData* event) {
  Start(CheckDraggable(event->draggable));
}

// Others may still give it the tag, or take it, in this frame.
Routine KeyTagDetector::CheckDraggable(Ref<Draggable> item) {
  co_await EndOfFrame();
  // The item may be gone by now; then neither event is sent.
  if (!item) co_return;
  const auto holders = checkInChildren ? item->object->AllBelow<DataHolderKeyTag>()
                                       : std::vector<DataHolderKeyTag*>{item->Get<DataHolderKeyTag>()};
  for (DataHolderKeyTag* holder : holders) {
    // An item without a holder of its own puts a null into the list.
    if (!holder || !holder->ValueExists(keyTag)) continue;
    onKeyTagFound.Invoke(holder->transform);
    break;
  }
  onKeyTagNotFound.Invoke();
}
