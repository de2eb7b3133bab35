/*
 * Shifts each received thing sideways until the first socket found below it is level with this
 * one.
 */
#include "town/places/SocketLiquidItemOffset.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/space/TransformExtensions.h"

void SocketLiquidItemOffset::OnStart() {
  _socket = Get<Socket>();
  if (_socket) _socket->onReceivedHandlerBase += {this, &SocketLiquidItemOffset::SetDraggableOffset};
}

void SocketLiquidItemOffset::SetDraggableOffset(SocketHandlerBase* handler) {
  const auto* opening = handler->object->GetBelow<Socket>();
  if (!opening) return;
  // A jug at 5 with its opening at 5.3, in a socket at 5, goes to 5 + 5 - 5.3 = 4.7.
  SetXPosition(handler, GetXPosition(handler) + GetXPosition(_socket) - GetXPosition(opening));
}
