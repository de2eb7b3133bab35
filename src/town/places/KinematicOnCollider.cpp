/*
 * Switches kinematicWhenDown on for what lands, lists it and brings it to rest at the end of the
 * frame; the next press switches the flag off and takes it off the list. Things in a socket or a
 * stack are left out, and so are those that have the flag already.
 */
#include "town/places/KinematicOnCollider.h"

#include "engine/physics/ContactReport.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "town/things/DraggableStackable.h"

void KinematicOnCollider::OnStart() {
  for (Draggable* item : Existing(draggables)) {
    item->onPointerDown += {this, &KinematicOnCollider::ResetKinematicWhenDown};
  }
}

void KinematicOnCollider::OnContactBegin(const ContactReport& contact) {
  auto* item = contact.object->Get<Draggable>();
  const auto* handler = contact.object->Get<DraggableSocketHandler>();
  if (!item || !handler || item->kinematicWhenDown || handler->InSocket()) return;
  const auto* stackable = item->Get<DraggableStackableBase>();
  if (stackable && stackable->IsInStack()) return;

  item->kinematicWhenDown = true;
  item->onPointerDown += {this, &KinematicOnCollider::ResetKinematicWhenDown};
  draggables.push_back(item);
  Start(Hold(item));
}

// It may have heard of its landing before, and roll already.
Routine KinematicOnCollider::Hold(Ref<Draggable> item) {
  co_await EndOfFrame();
  // A press within the frame has cleared the flag, and then it must not be stopped any more.
  if (item && item->kinematicWhenDown && !item->IsInHand()) item->Rest();
}

void KinematicOnCollider::ResetKinematicWhenDown(DownInputData touch) {
  auto* item = dynamic_cast<Draggable*>(touch.target.Get());
  if (!item) return;
  item->kinematicWhenDown = false;
  item->onPointerDown -= {this, &KinematicOnCollider::ResetKinematicWhenDown};
  // Entries whose thing has been destroyed go with it.
  std::erase_if(draggables, [item](const Ref<Draggable>& held) { return !held || held == item; });
}
