/*
 * Frees the item's socket, hangs the item under the machine, then destroys it, for good if no
 * original parent is recorded for it.
 */
#include "town/things/UseUp.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketHandlerBase.h"

void UseUp(Draggable* item, const Component* machine, bool scaleDown) {
  if (!item) return;
  if (auto* handler = item->Get<SocketHandlerBase>()) handler->DiscardFromCurrentSocket(false);
  item->transform->SetParent(machine->transform);
  const bool hasHome = item->originalParent.HasIdentifier();
  item->DestroyMe(!hasHome, scaleDown, true);
}
