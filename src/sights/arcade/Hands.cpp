/*
 * Moves its listeners from one set of hands to another, leaving the old ones first so that none is
 * heard twice.
 */
#include "sights/arcade/Hands.h"

void Hands::Listen(std::initializer_list<Socket*> hands) {
  Listen(false);
  _hands.assign(hands.begin(), hands.end());
  std::erase(_hands, nullptr);
  Listen(true);
}

void Hands::Listen(bool on) {
  for (Socket* hand : _hands) {
    // A hand may be gone since it was listed.
    if (!hand) continue;
    hand->onReceivedHandlerBase.Listen(on, _received);
    if (_removed) hand->onRemovedHandlerBase.Listen(on, *_removed);
  }
}
