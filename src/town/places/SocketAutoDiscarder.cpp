/*
 * Empties the listed sockets before a save or on its own destruction, whichever is chosen, if the
 * flag is on. With resetOnStart each creation switches the flag on; a direct call of DiscardItems
 * does not ask for it.
 */
#include "town/places/SocketAutoDiscarder.h"

#include "framework/interaction/Socket.h"
#include "framework/rooms/BeforeSave.h"

void SocketAutoDiscarder::OnCreate() {
  BeforeSave({this, &SocketAutoDiscarder::DiscardBeforeSave});
  if (resetOnStart) ShouldDiscard(true);
}

void SocketAutoDiscarder::DiscardBeforeSave() {
  if (_shouldDiscard && discardOptions == DiscardOptions::BeforeSave) DiscardItems();
}

// When the whole room goes, the sockets may be gone already.
void SocketAutoDiscarder::OnDestroy() {
  if (_shouldDiscard && discardOptions == DiscardOptions::OnDestroyed) DiscardItems();
}

void SocketAutoDiscarder::DiscardItems() {
  for (Socket* socket : Existing(sockets)) socket->TryToRemoveAll(drop, false);
}
