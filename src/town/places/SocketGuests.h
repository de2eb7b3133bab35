#pragma once

#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

// Copies that only show where a thing would go lie in sockets too, and sockets tell of them. They are no
// guests: whoever counts, hides or consumes what comes to a socket hears of the things themselves.
namespace Framework::Core {

// socket->onReceivedHandlerBase += OfGuests(this, &Bin::Swallow);
template <class T>
Socket::SocketHandlerBaseDelegate::Entry OfGuests(T* listener, void (T::*method)(SocketHandlerBase*)) {
  return {listener, [listener, method](Socket*, SocketHandlerBase* handler) {
            if (handler->takesRoom) (listener->*method)(handler);
          }};
}

// For those who need not know which one it is.
template <class T>
Socket::SocketHandlerBaseDelegate::Entry OfGuests(T* listener, void (T::*method)()) {
  return {listener, [listener, method](Socket*, const SocketHandlerBase* handler) {
            if (handler->takesRoom) (listener->*method)();
          }};
}

// The oldest first.
inline std::vector<SocketHandlerBase*> GuestsOf(const Socket& socket) {
  std::vector<SocketHandlerBase*> guests;
  for (SocketHandlerBase* handler : socket.elements) {
    if (handler && handler->takesRoom) guests.push_back(handler);
  }
  return guests;
}

}  // namespace Framework::Core
