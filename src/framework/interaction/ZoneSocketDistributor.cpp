/*
 * Gives an item dropped on the zone to one of the sockets below it. OnStart() collects them; a
 * drop first asks the item's present socket to let go if it is one of them, then goes through the
 * sockets by distance, in list order or at random until one takes it. When none does, nothing more
 * happens here.
 */
#include "framework/interaction/ZoneSocketDistributor.h"

#include "engine/maths/Lists.h"
#include "engine/time/Random.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/ZoneEventData.h"

namespace {

constexpr float kFarthest = 100;  // world units

// Who refuses it at once hears of no attempt.
bool Offer(Socket* socket, SocketHandlerBase* handler, ZoneEventData* zone, DraggableEventData* event) {
  // A reason not to take it goes to Refuse(), and the caller moves on to the next socket.
  const Refusal why = socket->WhyNot(handler, zone, event);
  if (!why) return socket->TryToReceive(handler, zone, event);
  socket->Refuse(handler, why);
  return false;
}

}  // namespace

void ZoneSocketDistributor::OnStart() {
  // Sockets added below it after the first start don't enter the list by themselves.
  if (firstStart) return;
  const auto found = object->AllBelow<Socket>(Inactive::Include);
  sockets.assign(found.begin(), found.end());
  firstStart = true;
}

void ZoneSocketDistributor::OnDraggableDrop(ZoneEventData* zone, DraggableEventData* event) {
  auto* handler = event->draggable->Get<SocketHandlerBase>();
  if (!IsEnabled() || !handler) return;
  // Removed before the choice, so that its old socket is offered the item like the others.
  if (handler->InSocket() && Contains(sockets, handler->CurrentSocket))
    handler->CurrentSocket->TryToRemove(handler, false, false);
  if (distributeSettings == DistributeSettings::FirstFree) return AddToFirstSocket(handler, zone, event);
  if (distributeSettings == DistributeSettings::Random) return AddToRandomSocket(handler, zone, event);
  AddToClosestSocket(handler, zone, event);
}

void ZoneSocketDistributor::AddToFirstSocket(SocketHandlerBase* handler, ZoneEventData* zone,
                                             DraggableEventData* event) {
  for (Socket* socket : Existing(sockets)) {
    if (Offer(socket, handler, zone, event)) return;
  }
}

void ZoneSocketDistributor::AddToRandomSocket(SocketHandlerBase* handler, ZoneEventData* zone,
                                              DraggableEventData* event) {
  // A copy, since each one drawn is erased: no entry is tried twice, and the loop ends when none
  // is left.
  std::vector<Ref<Socket>> untried = sockets;
  while (!untried.empty()) {
    const auto next = untried.begin() + Random::Range(0, Count(untried));
    if (*next && (*next)->TryToReceive(handler, zone, event)) return;
    untried.erase(next);
  }
}

void ZoneSocketDistributor::AddToClosestSocket(SocketHandlerBase* handler, ZoneEventData* zone,
                                               DraggableEventData* event) {
  const Vector3 item = handler->transform->Position();
  std::vector<Ref<Socket>> untried = sockets;
  // Missing sockets must go before the sort, which dereferences each. One at exactly kFarthest is
  // left out too.
  std::erase_if(untried, [&](Socket* socket) {
    return !socket || Distance(socket->transform->Position(), item) >= kFarthest;
  });
  // With distances 3, 1 and 3 the order is second, first, third, since equal ones keep their place
  // in the list.
  std::ranges::stable_sort(
      untried, {}, [&](const Ref<Socket>& socket) { return Distance(socket->transform->Position(), item); });
  for (Socket* socket : Existing(untried)) {
    if (Offer(socket, handler, zone, event)) return;
  }
}
