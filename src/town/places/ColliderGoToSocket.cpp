/*
 * Lets what lands lie for a short wait, then offers it to the socket together with zone and drag
 * data. A refusal sends it through the collider it landed on.
 */
#include "town/places/ColliderGoToSocket.h"

#include "engine/physics/ContactReport.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/ZoneEventData.h"
#include "town/places/LettingGo.h"

void ColliderGoToSocket::OnContactBegin(const ContactReport& contact) {
  if (auto* handler = contact.object->Get<SocketHandlerBase>()) Start(HandOn(handler, contact.own));
}

Routine ColliderGoToSocket::HandOn(Ref<SocketHandlerBase> handler, Ref<Collider2D> landedOn) {
  co_await Seconds(waitAmountBeforeLettingItemGo);
  auto* item = handler ? handler->Get<Draggable>() : nullptr;
  // Asked after the wait, not before: meanwhile the thing may have been destroyed, picked up or
  // received by a socket, and then it is left alone.
  if (!item || item->IsInHand() || handler->InSocket() || !socketToGoTo) co_return;
  ZoneEventData zone = ZoneEventData::CreateZoneEventData(socketToGoTo->zone);
  DraggableEventData drop{item, {}, {}};
  if (socketToGoTo->TryToReceive(handler, &zone, &drop)) co_return;
  const Vector3 down = item->transform->DirectionToWorld({0, -moveDownByThisAmount, 0});
  LetThrough(item, landedOn, down.XY());
}
