/*
 * Passes the events of a Draggable and a DraggableSocketHandler above this object on to the hooks
 * of the subscriber. OnCreate finds both and subscribes once; from then on each event runs through
 * Hear, which decides whether the hook is called.
 */
#include "framework/interaction/DraggableEventSubscriber.h"

#include "framework/interaction/Draggable.h"

Draggable* DraggableEventSubscriber::Owner() {
  // Looked up again at each call until one is found, then kept. Inactive objects count too.
  if (!_owner) _owner = object->GetAbove<Draggable>(Inactive::Include);
  return _owner;
}

DraggableSocketHandler* DraggableEventSubscriber::Handler() {
  if (!_handler) _handler = object->GetAbove<DraggableSocketHandler>(Inactive::Include);
  return _handler;
}

// The hook alone determines Args; type_identity_t keeps the passed values out of the deduction, so
// they may convert.
template <class... Args>
void DraggableEventSubscriber::Hear(void (DraggableEventSubscriber::*hook)(Args...),
                                    std::type_identity_t<Args>... args) {
  // A disabled subscriber misses events, except for one when forceNextEvent is set.
  if (!IsEnabled() && !forceNextEvent) return;
  (this->*hook)(args...);
  // Cleared only after the hook, which can still see it set. An enabled subscriber uses it up as
  // well.
  forceNextEvent = false;
}

template <class... Told, class... Args>
void DraggableEventSubscriber::Subscribe(Event<Told...>& event,
                                         void (DraggableEventSubscriber::*hook)(Args...)) {
  event += {this, [this, hook](Args... args) { Hear(hook, args...); }};
}

void DraggableEventSubscriber::OnCreate() {
  using Self = DraggableEventSubscriber;
  // The call also fills _handler, which the lines below use directly.
  if (Handler()) {
    Subscribe(_handler->onOverSocketEnter, &Self::OnSocketEnter);
    Subscribe(_handler->onOverSocketExit, &Self::OnSocketExit);
    Subscribe(_handler->onReceivingBySocket, &Self::OnSocketReceiving);
    Subscribe(_handler->onReceivedBySocket, &Self::OnSocketReceived);
    Subscribe(_handler->onRemovedFromSocket, &Self::OnSocketRemove);
    Subscribe(_handler->onSnappedToSocket, &Self::OnSnappedToSocket);
    Subscribe(_handler->onBeforeRecevingTry, &Self::OnTryBeforeReceiving);
    Subscribe(_handler->onAfterRecevingTry, &Self::OnTryAfterReceiving);
  }
  // Comes after the socket part, so that without a Draggable the socket events are still heard.
  if (!Owner()) return;
  Subscribe(_owner->onPointerDown, &Self::OnPointerDown);
  Subscribe(_owner->onPointerUp, &Self::OnPointerUp);
  Subscribe(_owner->onPointerTap, &Self::OnPointerTap);
  Subscribe(_owner->onPointerHold, &Self::OnPointerHold);
  Subscribe(_owner->onPointerDrag, &Self::OnPointerDrag);
  Subscribe(_owner->onPointerMoved, &Self::OnPointerMoved);
  Subscribe(_owner->onZoneEnter, &Self::OnZoneEnter);
  Subscribe(_owner->onZoneExit, &Self::OnZoneExit);
  Subscribe(_owner->onZoneStay, &Self::OnZoneStay);
  Subscribe(_owner->onZoneDrag, &Self::OnZoneDrag);
  Subscribe(_owner->onZoneDrop, &Self::OnZoneDrop);
  Subscribe(_owner->OnPlacedOnGround, &Self::OnGroundPlaced);
  Subscribe(_owner->OnDroppedInAir, &Self::OnDroppedInAir);
  Subscribe(_owner->OnBeginFall, &Self::OnBegunFall);
  Subscribe(_owner->OnFellDown, &Self::OnGroundDropped);
}
