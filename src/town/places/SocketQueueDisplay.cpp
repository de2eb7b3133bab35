/*
 * Keeps the things in the socket at size 0 and not simulated, apart from the one that is shown. An
 * arrival shows one at once through ShowFirst; a removal starts the delay through ShowNext, after
 * which ShowNextInQueue chooses by the queue type. _showInvokeCalled is stored while a delay is
 * running, so OnCreate can start it again, at its full length.
 */
#include "town/places/SocketQueueDisplay.h"

#include "engine/maths/Lists.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"

namespace {

// Ends what else changes its size: a thing that was let go grows for a moment.
void SetSize(Draggable* item, float size) { item->TransformScale({size, size}, 0)->Kill(true); }

}  // namespace

void SocketQueueDisplay::OnCreate() {
  Socket::OnCreate();
  onReceivedHandlerBase += {this, &SocketQueueDisplay::ShowFirst};
  onRemovedHandlerBase += {this, &SocketQueueDisplay::ShowNext};
  if (_showInvokeCalled) StartShowProcess();
}

Draggable* SocketQueueDisplay::ShowNextInQueue(bool enableColliders) {
  const std::vector<SocketHandlerBase*> guests = GuestsOf(*this);
  _showInvokeCalled = false;
  if (guests.empty()) return nullptr;
  // Guests come oldest first: of three, LIFO takes index 2 and FIFO index 0.
  std::size_t index = type == QueueType::LIFO ? guests.size() - 1 : 0;
  if (type == QueueType::Random) index = Random::Range(0, ::Count(guests));
  auto* item = guests[index]->Get<Draggable>();
  SetSize(item, 1);
  SetSimulated(guests[index], enableColliders);
  _lastEnabledItem = item;
  Tell(onQueueItemBecameVisible, queueItemBecameVisible, item);
  return item;
}

void SocketQueueDisplay::HideQueueItems() {
  for (const SocketHandlerBase* guest : GuestsOf(*this)) {
    SetSimulated(guest, false);
    SetSize(guest->Get<Draggable>(), 0);
  }
}

void SocketQueueDisplay::StartShowProcess() {
  HideQueueItems();
  // Drops a delay that is still running, so that a second removal starts the time anew and does
  // not add another call.
  CancelInvoke<SocketQueueDisplay>(&SocketQueueDisplay::ShowNextInQueue);
  Invoke<SocketQueueDisplay>(&SocketQueueDisplay::ShowNextInQueue, nextItemDelay);
  _showInvokeCalled = true;
}

void SocketQueueDisplay::ShowFirst(SocketHandlerBase* handler) {
  if (!autoShowHide) return;
  HideQueueItems();
  ShowNextInQueue(true);
  // Something is visible already, so the delayed call is no longer wanted.
  CancelInvoke<SocketQueueDisplay>(&SocketQueueDisplay::ShowNextInQueue);
  auto* item = handler->Get<Draggable>();
  // Removed before it is added, or a thing that comes in twice would be listened to twice.
  item->onRespawned -= {this, &SocketQueueDisplay::HideAgain};
  item->onRespawned += {this, &SocketQueueDisplay::HideAgain};
}

// What comes back to where it belongs grows, whether it is its turn or not.
void SocketQueueDisplay::HideAgain(Draggable* item) {
  const auto* handler = item->Get<SocketHandlerBase>();
  if (handler->CurrentSocket != this || item == _lastEnabledItem) return;
  SetSimulated(handler, false);
  SetSize(item, 0);
}

void SocketQueueDisplay::ShowNext(SocketHandlerBase* handler) {
  auto* item = handler->Get<Draggable>();
  // The thing may have been hidden, so it gets back its size and, unless it is in a hand or
  // respawning, its simulation.
  if (!item->IsInHand() && !item->isRespawning) SetSimulated(handler, true);
  SetSize(item, 1);
  if (autoShowHide) StartShowProcess();
  if (!GuestsOf(*this).empty()) return;
  Tell(onQueueEmpty, queueEmpty);
}
