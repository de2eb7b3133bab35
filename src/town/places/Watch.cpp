/*
 * Moves a set of listeners from one list of sockets to another, unsubscribing from the old places
 * before the list is overwritten.
 */
#include "town/places/Watch.h"

void Watch::Over(const std::vector<Socket*>& places) {
  Listen(false);
  _places.assign(places.begin(), places.end());
  std::erase(_places, nullptr);
  Listen(true);
}

void Watch::Listen(bool on) {
  for (Socket* place : Existing(_places)) {
    place->onReceivedHandlerBase.Listen(on, _received);
    if (_removed) place->onRemovedHandlerBase.Listen(on, *_removed);
  }
}
