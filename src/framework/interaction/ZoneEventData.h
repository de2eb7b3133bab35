#pragma once

#include <vector>

#include "engine/maths/Quaternion.h"
#include "engine/maths/Vector.h"
#include "engine/objects/Ref.h"
#include "engine/time/Time.h"

class Collider2D;
class Zone;

// A zone and the item above it. It is valid until the event is over: whoever keeps it copies it. Code that
// puts an item into a place without a finger makes one of its own.
struct ZoneEventData {
  double EnterTime = 0;  // game time, in seconds
  Vector3 EnterDraggableWorldPosition;
  Quaternion EnterDraggableRotation;
  std::vector<Ref<Collider2D>> OverlapingColliders;  // all triggers under the item, not only this zone's
  Ref<::Zone> Zone;

  double StayTime() const { return Time::Now() - EnterTime; }

  // For code that puts an item into a place without a finger. Without colliders it lies over the zone's own.
  static ZoneEventData CreateZoneEventData(::Zone* zone,
                                           std::vector<Ref<Collider2D>> overlappingColliders = {});
};
