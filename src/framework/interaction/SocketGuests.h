#pragma once

#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

// What lies in some places, without the copies that only show where a thing would go. The oldest first.
// Places may be missing: GuestsOf({handRight, handLeft}).
inline std::vector<SocketHandlerBase*> GuestsOf(std::initializer_list<const Socket*> places) {
  std::vector<SocketHandlerBase*> guests;
  for (const Socket* place : places) {
    if (!place) continue;
    for (SocketHandlerBase* handler : Existing(place->elements)) {
      if (handler->takesRoom) guests.push_back(handler);
    }
  }
  return guests;
}
inline std::vector<SocketHandlerBase*> GuestsOf(const Socket& socket) { return GuestsOf({&socket}); }
