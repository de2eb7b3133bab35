/*
 * Sends its fish to a fixed place in the world, or to the target's position plus an offset.
 */
#include "sights/water/MovementFollowTargetReceiver.h"

void MovementFollowTargetReceiver::FollowTarget(Transform* target) {
  if (!target) return;
  Send(items, goToConstantOffset ? Vector3(goToConstantOffsetWorld) : target->Position() + followOffset);
}
