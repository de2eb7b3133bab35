/*
 * Turns a thing held over the socket into orders for creatures: a single one, or one after each
 * interval until the thing leaves the socket or is gone. The derived class chooses the interval
 * and carries out the order in FollowTarget.
 */
#include "sights/water/FollowReceiverBase.h"

#include "framework/interaction/Socket.h"

FollowReceiverBase::~FollowReceiverBase() = default;

void FollowReceiverBase::OnStart() {
  auto* socket = object->GetBelow<Socket>(Inactive::Include);
  if (!socket) return;
  socket->onEnteringOverSocket += {this, &FollowReceiverBase::FollowHeldItem};
  socket->onExitingFromSocket += {this, &FollowReceiverBase::StopFollowTarget};
}

void FollowReceiverBase::StartFollowTarget(Transform* target) {
  if (!OrderInterval()) return FollowTarget(target);
  Start(FollowTargetLoop(target));
}

Routine FollowReceiverBase::FollowTargetLoop(Ref<Transform> target) {
  while (target) {
    co_await Seconds(OrderInterval().value_or(0));
    // The target may have gone during the wait, so FollowTarget has to cope with null.
    FollowTarget(target);
    // Even with an interval of 0 there is at most one order a frame.
    co_await NextFrame();
  }
}
