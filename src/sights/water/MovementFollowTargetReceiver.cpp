#include "sights/water/MovementFollowTargetReceiver.h"

void MovementFollowTargetReceiver::OnStart() {
  socket = object->GetBelow<Socket>(Inactive::Include);
  if (!socket) return;
  socket->onEnteringOverSocket += {this, &MovementFollowTargetReceiver::Socket_onEnteringOverSocket};
  socket->onExitingFromSocket += {this, &MovementFollowTargetReceiver::StopFollowTarget};
}

void MovementFollowTargetReceiver::StartFollowTarget(Transform* target) {
  if (!repeatFollowOrder) return FollowTarget(target);
  Start(FollowTargetLoop(target));
}

Routine MovementFollowTargetReceiver::FollowTargetLoop(Ref<Transform> target) {
  while (target) {
    co_await Seconds(followOrderIntervall);
    FollowTarget(target);
    co_await NextFrame();
  }
}

void MovementFollowTargetReceiver::FollowTarget(Transform* target) {
  if (!target) return;
  const Vector3 place =
      goToConstantOffset ? Vector3(goToConstantOffsetWorld) : target->Position() + followOffset;
  for (FishMovement* fish : items) {
    if (fish) fish->MoveTo(place, 0);
  }
}
