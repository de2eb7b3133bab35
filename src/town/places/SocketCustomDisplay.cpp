/*
 * Tracks with availableItemsCount what a socket may still give, and hides its content by
 * deactivating the objects. A press goes through GiveItem, and Spawn does without one; both take a
 * thing out by GenerateSocketItem, and the removal event runs the animator. On the way back
 * NoteHeldOver hears the socket's question before Receive hears of the arrival, so Receive can
 * tell a drop from a respawn. It then pushes the thing out, or keeps it and hides it at the end of
 * the frame.
 */
#include "town/places/SocketCustomDisplay.h"

#include "engine/maths/Lists.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"

void SocketCustomDisplay::OnStart() {
  if (!socket) return Debug::LogWarningCat(Class().name, " missing Socket on ", Name(), " object.");
  _animator = Get<ActionSpriteAnimator>();
  if (!_animator) _animator = Get<ActionSceneObjectAnimator>();
  if (_animator) _animator->Display(-1, 0);
  socket->onReceivedHandlerBase += {this, &SocketCustomDisplay::Receive};
  socket->onRemovedHandlerBase += {this, &SocketCustomDisplay::TellGenerated};
  socket->shouldReceiveSocketHandler += {this, &SocketCustomDisplay::NoteHeldOver};
  _clickable = Get<Clickable>();
  if (_clickable) _clickable->onPointerDown += {this, &SocketCustomDisplay::GiveItem};
  HideContent();
}

void SocketCustomDisplay::HideContent() {
  const std::vector<SocketHandlerBase*> content = GuestsOf(*socket);
  for (const SocketHandlerBase* handler : content) handler->object->SetActive(false);
  // Counted only while the number is negative; a later start keeps it, as some things may be out
  // at the time.
  if (initialItemsCount < 0) initialItemsCount = availableItemsCount = Count(content);
}

// --- giving ---

bool SocketCustomDisplay::CanSpawn() const { return socket && socket->Count() > 0; }

SocketHandlerBase* SocketCustomDisplay::GenerateSocketItem() {
  if (!socket || availableItemsCount < 1) return nullptr;
  const auto which = spawnRandom ? Socket::RemoveItemOptions::Random : Socket::RemoveItemOptions::Last;
  // Lowered before the removal, so that those who hear of it within that call find the new number.
  --availableItemsCount;
  SocketHandlerBase* handler = socket->TryToRemove(which, true, false, false);
  if (!handler) ++availableItemsCount;  // it may not go
  return handler;
}

Draggable* SocketCustomDisplay::GenerateDraggable() {
  const SocketHandlerBase* handler = GenerateSocketItem();
  return handler ? handler->Get<Draggable>() : nullptr;
}

void SocketCustomDisplay::GiveItem(DownInputData pointer) {
  if (!IsEnabled()) return;
  if (Draggable* item = GenerateDraggable()) {
    item->object->SetActive(true);
    if (generateAtPointer && !generateAtTransform) {
      // Right under the finger: anywhere else the first frame would look like a drag, and a tap would never
      // be one.
      const Vector2 finger = pointer.worldPosition;
      PutIntoHand(this, item, {finger.x, finger.y, item->transform->Position().z});
    } else {
      PutDown(item);
    }
  }
  TellIfEmpty();
}

SocketHandlerBase* SocketCustomDisplay::Spawn() {
  if (!IsEnabled()) return nullptr;
  SocketHandlerBase* handler = GenerateSocketItem();
  if (handler) {
    handler->object->SetActive(true);
    PutDown(handler->Get<Draggable>());
  }
  TellIfEmpty();
  return handler;
}

// Whatever leaves a socket in front of it falls already.
void SocketCustomDisplay::PutDown(Draggable* item) {
  // The pointer wins: with generateAtPointer on, nothing is hung there.
  const bool hangs = generateAtTransform && !generateAtPointer;
  if (hangs) item->transform->SetParent(generateAtTransform);
  if (beginFallAfter) return item->BeginFall();
  if (!hangs) return;
  item->EndFall();
  item->Rest();
}

void SocketCustomDisplay::TellIfEmpty() {
  // Goes by what lies in the socket, not by availableItemsCount. A press on an empty box gives
  // nothing, but tells this again.
  if (CanSpawn()) return;
  Tell(OnSocketEmpty, socketEmpty);
}

void SocketCustomDisplay::TellGenerated(SocketHandlerBase*) {
  // Pushing out a refused thing is a removal too, but nothing has been given.
  if (!IsEnabled() || _isPushingOut) return;
  if (_animator) _animator->Execute();
  Tell(OnItemGenerated, itemGenerated);
}

// --- taking back ---

// Never refuses. Only here it can be seen whether a finger brings the thing.
bool SocketCustomDisplay::NoteHeldOver(SocketHandlerBase* handler, ZoneEventData* zone,
                                       DraggableEventData* event) {
  // An older note goes first: the thing stands in the list at most once, and a question without
  // zone and drag data clears it.
  std::erase(_heldOver, Ref<SocketHandlerBase>(handler));
  if (zone || event) _heldOver.push_back(handler);
  return true;
}

bool SocketCustomDisplay::Accepts(bool wasDropped) const {
  return shouldReceive == ShouldReceiveOptions::All ||
         shouldReceive == (wasDropped ? ShouldReceiveOptions::ByDrop : ShouldReceiveOptions::ByRespawn);
}

void SocketCustomDisplay::Receive(SocketHandlerBase* handler) {
  if (!IsEnabled()) return;
  // Erasing uses up the note, so it counts for this arrival only.
  const bool wasDropped = std::erase(_heldOver, Ref<SocketHandlerBase>(handler)) > 0;
  std::erase(_heldOver, nullptr);
  if (!Accepts(wasDropped)) {
    _isPushingOut = true;
    socket->TryToRemove(handler, true, false);
    _isPushingOut = false;
    return;
  }
  if (!refillWhenAllDestroyed) ++availableItemsCount;
  Start(Vanish(handler));

  const int count = Count(GuestsOf(*socket));
  // With refillWhenAllDestroyed a box of 3 that has given all stays at 0 while the first two come
  // back; the third makes the count 3, and 3 can be given again. If only one was out, 2 are still
  // available, and its return does not count as full.
  const bool isFull = count == initialItemsCount && availableItemsCount < 1;
  ShowReturn(wasDropped, isFull);
  Tell(OnItemReceived, itemReceived);
  if (!isFull) return;
  availableItemsCount = count;
  Tell(OnSocketFull, socketFull);
}

// Whoever put it there may still want to do something with it.
Routine SocketCustomDisplay::Vanish(Ref<SocketHandlerBase> handler) {
  co_await EndOfFrame();
  // Within that frame it may have been taken out again, and then it must not be hidden.
  if (handler && handler->CurrentSocket == socket) handler->object->SetActive(false);
}

void SocketCustomDisplay::ShowReturn(bool wasDropped, bool isFull) {
  if (!_animator) return;
  if (wasDropped) {
    _animator->Revert();
  } else if (!refillWhenAllDestroyed) {
    // One step back for each thing that returns without a finger: from index 2 to 1.
    _animator->Display(_animator->currentIndex - 1, 0);
  } else if (isFull) {
    _animator->Display(0, 1);
  }
}
