/*
 * Gives draggable things that touch it a push and tells the event for its trigger type. Only
 * contacts of the chosen type count, and none while the component is off. Things to be ignored,
 * and colliders without a Draggable, get no push but are still told of.
 */
#include "town/places/TriggerZone.h"

#include "engine/maths/Lists.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/rooms/RoomManager.h"
#include "town/places/LettingGo.h"
#include "town/things/DraggableStackable.h"

// Whoever was left in it stands there when the room opens, and does not come.
void TriggerZone::OnTriggerEnter(const ContactReport& contact) {
  if (!Find<RoomManager>()->IsLoadingRoom()) Meet(contact, TriggerType::Enter);
}

void TriggerZone::Meet(const ContactReport& contact, TriggerType type) {
  if (!IsEnabled() || type != triggerType) return;
  auto* item = contact.collider->Get<Draggable>();
  if (item && !ShouldIgnoreDraggable(item)) Throw(item, {forceX, forceY}, Push::Impulse);
  (type == TriggerType::Enter ? triggerEnter : triggerStay).Invoke(contact.collider->transform);
}

bool TriggerZone::ShouldIgnoreDraggable(const Draggable* item) const {
  const auto* handler = item->Get<DraggableSocketHandler>();
  // What a hand, a socket or a stack holds must not be pushed out of it.
  const auto* stackable = item->Get<DraggableStackableBase>();
  if (item->IsInHand() || (handler && handler->InSocket()) || (stackable && stackable->IsInStack()))
    return true;
  // A thing without a key tag cannot be on the list, so it is pushed.
  return item->keyTag && Contains(draggablesToIgnore, item->keyTag);
}
