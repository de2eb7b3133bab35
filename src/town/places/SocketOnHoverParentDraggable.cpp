/*
 * Makes dragged things with a fitting key tag children of this object while they hover over its
 * socket, and lets them go when they leave. CarryAlong runs on entering and on staying, LetGo on
 * exiting. _hoveringDraggables remembers who is already riding, so that DraggableBecameChild is
 * told once per ride although staying is reported again and again.
 */
#include "town/places/SocketOnHoverParentDraggable.h"

#include "engine/maths/Lists.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"

void SocketOnHoverParentDraggable::OnStart() {
  auto* socket = Get<Socket>();
  if (!socket) {
    return Debug::LogWarning(
        "In order to work, SocketOnHoverParentDraggable needs to be next to a Socket component", object);
  }
  socket->onEnteringOverSocket += {this, &SocketOnHoverParentDraggable::CarryAlong};
  // A thing may not have been dragged yet when it enters; staying gives it another chance.
  socket->onStayingOverSocket += {this, &SocketOnHoverParentDraggable::CarryAlong};
  socket->onExitingFromSocket += {this, &SocketOnHoverParentDraggable::LetGo};
}

bool SocketOnHoverParentDraggable::KeyTagMatches(const KeyTag* tag) const {
  return tag && tag->IsAmong(keyTags);
}

Draggable* SocketOnHoverParentDraggable::RiderIn(const SocketHandlerBase* handler) const {
  auto* item = handler->Get<Draggable>();
  return item && KeyTagMatches(item->keyTag) ? item : nullptr;
}

// One that is only touched where it lies stays there; it may be dragged a moment later.
void SocketOnHoverParentDraggable::CarryAlong(SocketHandlerBase* handler) {
  Draggable* item = RiderIn(handler);
  if (!item || !item->WasDragged()) return;
  // Stands before the check of the list, so a rider that got another parent meanwhile is fetched
  // back.
  if (item->transform->Parent() != transform) item->transform->SetParent(transform);
  if (Contains(_hoveringDraggables, Ref<Draggable>(item))) return;
  _hoveringDraggables.push_back(item);
  DraggableBecameChild.Invoke(item->transform);
}

void SocketOnHoverParentDraggable::LetGo(SocketHandlerBase* handler) {
  if (Draggable* item = RiderIn(handler)) RemoveDraggableFromChilds(item);
}

void SocketOnHoverParentDraggable::RemoveDraggableFromChilds(Draggable* item) {
  const auto* handler = item->Get<SocketHandlerBase>();
  const bool isHeld = handler && handler->InSocket();  // somebody has put it there meanwhile
  // The parent is cleared only if it is still this object. A thing that lies in a socket by now
  // keeps the place it has there.
  if (!isHeld && item->transform->Parent() == transform) item->transform->SetParent(nullptr);
  std::erase(_hoveringDraggables, Ref<Draggable>(item));
  DraggableLeft.Invoke(item->transform);
}

void SocketOnHoverParentDraggable::UnParentCurrentDraggables() {
  // Destroyed things must go first, since the loop uses each entry. It ends because every call
  // erases the one at the front.
  std::erase(_hoveringDraggables, nullptr);
  while (!_hoveringDraggables.empty()) RemoveDraggableFromChilds(_hoveringDraggables.front());
}
