/*
 * Passes the four over-socket events of the carrier above it on to each thing in the socket beside
 * it, with the same arguments. OnStart subscribes only if the component was enabled at creation
 * and both partners are found. Tell is one template for all four, with the handler's method as its
 * argument.
 */
#include "town/places/SocketEventTransmiter.h"

#include "framework/interaction/DraggableEventData.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/utility/Debug.h"

void SocketEventTransmiter::OnStart() {
  if (!_isUsed) return;
  auto* carrier = object->GetAbove<DraggableSocketHandler>(Inactive::Include);
  if (!carrier) return Debug::LogErrorCat(Description(), " Requires a DraggableSocketHandler!");
  _targetSocket = Get<Socket>();
  if (!_targetSocket) return Debug::LogErrorCat(Description(), " Requires a Socket!");
  using Transmitter = SocketEventTransmiter;
  carrier->onOverSocketEnter += {this, &Transmitter::Tell<&SocketHandlerBase::OnOverSocketEnter>};
  carrier->onOverSocketExit += {this, &Transmitter::Tell<&SocketHandlerBase::OnOverSocketExit>};
  carrier->onOverSocketDrag += {this, &Transmitter::Tell<&SocketHandlerBase::OnOverSocketDrag>};
  carrier->onOverSocketStay += {this, &Transmitter::Tell<&SocketHandlerBase::OnOverSocketStay>};
}

template <SocketEventTransmiter::Operation operation>
void SocketEventTransmiter::Tell(Socket* socket, ZoneEventData* zone, DraggableEventData* event) {
  // Asked at every event, so switching the component off later silences it too.
  if (!IsEnabled() || !_targetSocket) return;
  for (SocketHandlerBase* handler : Existing(std::vector(_targetSocket->elements))) {  // it may be eaten
    (handler->*operation)(socket, zone, event);
  }
}
