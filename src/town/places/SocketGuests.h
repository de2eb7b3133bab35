#pragma once

#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

// Copies that only show where a thing would go lie in sockets too, and sockets tell of them. They are no
// guests: whoever counts, hides or consumes what comes to a socket hears of the things themselves.
namespace Framework::Core {

// socket->onReceivedHandlerBase += OfGuests(this, &Bin::Swallow);
template <class T, std::invocable<SocketHandlerBase*> Call>
Socket::SocketHandlerBaseDelegate::Entry OfGuests(T* listener, Call call) {
  return {listener, [call](Socket*, SocketHandlerBase* handler) {
            if (handler->takesRoom) call(handler);
          }};
}
template <class T>
Socket::SocketHandlerBaseDelegate::Entry OfGuests(T* listener, void (T::*method)(SocketHandlerBase*)) {
  return OfGuests(listener, [=](SocketHandlerBase* handler) { (listener->*method)(handler); });
}
// For those who need not know which one it is.
template <class T>
Socket::SocketHandlerBaseDelegate::Entry OfGuests(T* listener, void (T::*method)()) {
  return OfGuests(listener, [=](const SocketHandlerBase*) { (listener->*method)(); });
}

// The oldest first. Places may be missing: GuestsOf({handRight, handLeft}).
inline std::vector<SocketHandlerBase*> GuestsOf(std::initializer_list<const Socket*> places) {
  std::vector<SocketHandlerBase*> guests;
  for (const Socket* place : places) {
    if (!place) continue;
    for (SocketHandlerBase* handler : place->elements) {
      if (handler && handler->takesRoom) guests.push_back(handler);
    }
  }
  return guests;
}
inline std::vector<SocketHandlerBase*> GuestsOf(const Socket& socket) { return GuestsOf({&socket}); }

}  // namespace Framework::Core
