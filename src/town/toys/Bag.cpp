/*
 * Wires a draggable to the socket below it: taps and drags switch the lid, and the socket asks
 * ShouldReceive before it takes an item. Receiving then prepares the rotation and may throw out a
 * nested bag, and Received turns the item if needed. Drops that find the socket full make the
 * contents jump. After each arrival or removal UpdateTrashPermission works out again whether the
 * bag itself may go into the bin.
 */
#include "town/toys/Bag.h"

#include <algorithm>

#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/ReceiveData.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/interaction/SocketPositionHandler.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

constexpr float kTurn = 90;            // degrees
constexpr float kTurnDuration = 0.1f;  // seconds
constexpr float kJumpHeight = 0.2f;    // world units
constexpr float kJumpDuration = 0.4f;  // seconds, for all of them
constexpr int kNumberOfJumps = 2;

Vector2 SizeOf(const SocketHandlerBase* item) { return CalculateBoundsFromRenderers(item).Size().XY(); }

}  // namespace

void Bag::OnStart() {
  auto* draggable = Get<Draggable>();
  // Inactive ones count too, as SetOpen deactivates the socket's object when hideItemsWhenClosed
  // is set.
  _socket = object->GetBelow<Socket>(Inactive::Include);
  if (!draggable || !_socket) {
    Debug::LogErrorCat("You need a Draggable and a Socket for the Bag to function on ", Name(), "!");
    return SetEnabled(false);
  }
  draggable->onPointerTap += {this, &Bag::OpenOrClose};
  draggable->onPointerDrag += {this, &Bag::Moved};
  _socket->shouldReceiveSocketHandler += {this, &Bag::ShouldReceive};
  _socket->onReceivingWithPreviews += {this, &Bag::Receiving};
  _socket->onReceivedWithPreviews += {this, &Bag::Received};
  _socket->onRemovedHandlerBase += {this, &Bag::UpdateTrashPermission};
  if (_socket->zone) _socket->zone->onDraggableDrop += {this, &Bag::Dropped};
}

// --- the lid ---

void Bag::Moved() {
  // Without the IsOpen test the closing sound would start again with every drag event.
  if (autoCloseWhenMoved && IsOpen()) CloseBag();
}

void Bag::SetOpen(bool isOpen) {
  if (lidOpen) lidOpen->SetActive(isOpen);
  if (lidClosed) lidClosed->SetActive(!isOpen);
  PlaySound(isOpen ? openSound : closeSound);
  if (hideItemsWhenClosed) _socket->object->SetActive(isOpen);
}

void Bag::PlaySound(AudioClip* clip) const { SoundManager::Play(clip, {.target = transform}); }

// --- what fits ---

bool Bag::ShouldTurn(Vector2 size) const {
  return forceVerticalItems == ForceVerticalItem::Always ||
         (forceVerticalItems == ForceVerticalItem::Dynamic && size.x > size.y);
}

bool Bag::CheckForSize(Vector2 socketBounds, Vector2 handlerBounds) const {
  if (ShouldTurn(handlerBounds)) std::swap(handlerBounds.x, handlerBounds.y);
  return handlerBounds.x <= socketBounds.x && handlerBounds.y <= socketBounds.y;
}

bool Bag::ShouldReceive(Handler* item, ZoneEventData* place) const {
  if (!IsOpen()) return false;
  if (shrinkFactor != 0) return true;
  // Called without a place, it builds one from the socket's own zone.
  const ZoneEventData own = place ? *place : ZoneEventData::CreateZoneEventData(_socket->zone);
  const Collider2D* inside = SocketPositionHandler::GetReceivingCollider(_socket, own);
  return inside && CheckForSize(inside->WorldBounds().Size().XY(), SizeOf(item));
}

// --- what is in it ---

// The socket has had its turn: what it did not take is one too many.
void Bag::Dropped(ZoneEventData*, DraggableEventData* item) {
  // Below the limit a refusal has another reason than lack of room. At the limit the item may
  // itself have just taken the last place, which the next test sorts out.
  if (_socket->Count() < _socket->maxAcceptedItems) return;
  if (_socket->HasElement(item->draggable->Get<SocketHandlerBase>())) return;
  DoLocalJumpAnimation();
  PlaySound(fullAudio);
}

void Bag::DoLocalJumpAnimation() {
  for (const SocketHandlerBase* item : Existing(_socket->elements)) {
    // The target is the item's own position, so it lands where it was.
    Tweens::Jump(item->transform, item->transform->LocalPosition(), kJumpHeight, kNumberOfJumps,
                 kJumpDuration);
  }
}

void Bag::Receiving(Handler* item, ReceiveData* data) {
  // The socket must not snap the rotation, as Received gives the item a quarter turn of its own.
  if (ShouldTurn(SizeOf(item))) data->snapRotation = false;
  if (!_socket->HasTag(socketTagsToDiscard)) return;
  if (const Bag* inner = _socket->object->GetBelow<Bag>()) {
    inner->Get<DraggableSocketHandler>()->DiscardFromCurrentSocket(true);
  }
}

void Bag::Received(Handler* item) {
  if (ShouldTurn(SizeOf(item))) Tweens::RotateLocal(item->transform, {0, 0, kTurn}, kTurnDuration);
  UpdateTrashPermission();
}

void Bag::UpdateTrashPermission() {
  auto* own = Get<DraggableSocketHandler>();
  if (!own) return;
  const SocketTag* trash = SocketTagValues::SANITARY_TRASHCAN();
  // An empty bag passes, since all_of is true for no guests.
  const bool isAllowed = std::ranges::all_of(
      GuestsOf({_socket}), [trash](SocketHandlerBase* item) { return item->HasTag(trash, false); });
  for (SocketHandlerTagData& kind : own->tagData) {
    if (SocketTag::AreEqual(kind.tag, trash)) kind.enabled = isAllowed;
  }
}
