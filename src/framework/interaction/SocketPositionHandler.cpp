/*
 * Computes where an item's pivot goes, measured from the snap point of a socket. The item and the
 * receiving collider are measured once, then Place() turns the mode of each axis into a
 * coordinate, x before y, and the offsets come last. Axes are passed as pointers to members of
 * Vector2, so the same code serves both. Two helpers pick colliders under the item from those of
 * the socket and its zone.
 */
#include "framework/interaction/SocketPositionHandler.h"

#include "engine/maths/Lists.h"
#include "engine/maths/Maths.h"
#include "engine/objects/Layers.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketBase.h"
#include "framework/interaction/Zone.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/LayerMaskNames.h"

namespace SocketPositionHandler {
namespace {

using Axis = float Vector2::*;
using Mode = ReceiveData::SnapAxisMode;

// What decides about the place, as seen from the item's pivot where that is no size.
struct Measures {
  Vector2 pivot;    // from the centre of the item
  Vector2 extents;  // half the item's size
  Vector2 base;     // how far its pivot lies right of and above the corner of its support collider
  bool hasBase = false;
  const Collider2D* collider = nullptr;
  Vector2 colliderExtents;
  bool isRound = false;

  Measures(const Draggable* draggable, const Collider2D* receivingCollider) : collider(receivingCollider) {
    const int unmeasured = Layers::Find(LayerMaskNames::L_OBJECT_WITH_SELF);
    const Bounds bounds = GetPhysicsBounds(
        draggable, [&](const Collider2D* part) { return part->object->layer != unmeasured; });
    pivot = (draggable->transform->Position() - bounds.center).XY();
    extents = bounds.extents.XY();
    if (const Collider2D* support = draggable->supportCollider) {
      // Its own size: the tray below a mug may still grow.
      const auto* box = As<const BoxCollider2D>(support);
      // With a half height of 0.5 and an offset of -1 the base is 1.5: the lower edge lies 1.5
      // below the pivot.
      base = (box ? box->Size() / 2 : support->WorldBounds().extents.XY()) - support->Offset();
      hasBase = true;
    }
    if (collider) {
      colliderExtents = collider->WorldBounds().extents.XY();
      isRound = &collider->Class() == &ClassOf<CircleCollider2D>::info;
    }
  }
};

bool IsColliderNull(const Measures& measures) {
  if (measures.collider) return false;
  Debug::LogWarning("You are trying to snap a draggable to a null receiving collider!");
  return true;
}

// Straight back to the rim of a round collider. When y is asked for, x is in its place already.
float PullInside(Vector2 position, Axis axis, float radius) {
  if (position.Length() < radius) return position.*axis;
  if (axis == &Vector2::x) return position.Normalized().x * radius;
  // From (6, 8) with radius 5, x became 3 in the call before; there the rim is at 4, so y becomes
  // 4. An x beyond the radius, left by another mode, gives a rim of 0 instead of the root of a
  // negative number.
  const float rim = std::sqrt(std::max(radius * radius - position.x * position.x, 0.0f));
  return std::clamp(position.y, -rim, rim);
}

float AlignToCollider(const Measures& m, Axis axis, float percent, bool keepInside) {
  const float item = m.extents.*axis, around = m.colliderExtents.*axis;
  // `center` is how far the item's centre lies left of or below the snap point. With a collider
  // centred there, half sizes of 1 in 3 give -2 at percent 0, so the right edges meet at 3, and 2
  // at percent 1, so the left edges meet at -3.
  float center = (around - item) + 2 * (item - around) * Clamp01(1 - percent);
  // Both corrections touch only an item larger than the collider. Along y, 3 in 2 gives 1 on
  // either side of 0.5: the item reaches from -4 to 2, so the upper edges meet.
  if (keepInside && percent < 0.5f && item + center > around) {
    center = axis == &Vector2::x ? around - item : item - around;
  } else if (keepInside && percent > 0.5f && center - item < -around) {
    center = item - around;
  }
  return m.pivot.*axis - center;
}

// `position` is where the item is.
float Place(const Measures& m, Axis axis, Mode mode, float percent, bool keepInside, Vector2 position) {
  const float here = position.*axis;
  // The upper bound counts for an item that is larger than what it shall be inside of.
  const auto limit = [&](float middle, float distance) {
    // std::clamp is undefined when the lower bound exceeds the upper one, as it does for a
    // negative distance.
    return here > middle + distance ? middle + distance : std::max(here, middle - distance);
  };
  switch (mode) {
    case Mode::None:
      return here;
    case Mode::PivotToSocket:
      return 0;
    case Mode::BaseToSocket:
      return m.hasBase ? m.base.*axis : here;
    case Mode::AlignToSocket:
      // Percent 0 puts the left or lower edge on the snap point, 0.5 the centre, 1 the right or
      // upper edge.
      return m.pivot.*axis - m.extents.*axis * (2 * Clamp01(percent) - 1);
    case Mode::AlignToCollider:
      return IsColliderNull(m) ? 0 : AlignToCollider(m, axis, percent, keepInside);
    case Mode::InsideCollider:
      if (IsColliderNull(m)) return here;
      if (m.isRound) return PullInside(position, axis, m.colliderExtents.x);
      return limit((m.pivot + m.collider->Offset()).*axis, (m.colliderExtents - m.extents).*axis);
    case Mode::BaseInsideCollider:
      if (IsColliderNull(m)) return here;
      if (m.isRound) return m.base.*axis + PullInside(position - m.base, axis, m.colliderExtents.x);
      return limit((m.base + m.collider->Offset()).*axis, m.colliderExtents.*axis);
  }
  return here;
}

}  // namespace

Collider2D* GetReceivingCollider(const SocketBase* socket, const ZoneEventData& zoneEventData) {
  // The socket's order decides, not that of the overlaps. The zone's collider comes back even if
  // the item doesn't touch it.
  for (Collider2D* collider : Existing(socket->colliders)) {
    if (Contains(zoneEventData.OverlapingColliders, collider)) return collider;
  }
  return zoneEventData.Zone ? zoneEventData.Zone->zoneCollider.Get() : nullptr;
}

void GetEligibleColliders(const SocketBase* socket, std::span<const Ref<Collider2D>> overlapping,
                          std::vector<Collider2D*>& eligible) {
  eligible.clear();
  const auto add = [&](const Ref<Collider2D>& collider) {
    if (collider && Contains(overlapping, collider)) eligible.push_back(collider);
  };
  for (const Ref<Collider2D>& collider : socket->colliders) add(collider);
  // The zone's collider only stands in for a socket that lists none, and it too has to lie under
  // the item.
  if (socket->colliders.empty() && socket->zone) add(socket->zone->zoneCollider);
}

Vector2 CalculateDraggablePositionInSocket(const Draggable* draggable, const ReceiveData& data,
                                           const Collider2D* receivingCollider) {
  const Measures measures(draggable, receivingCollider);
  Vector2 position = (draggable->transform->Position() - data.snapTransform->Position()).XY();
  position.x = Place(measures, &Vector2::x, data.snapAxisX, data.percentX, data.snapAxisOptionX, position);
  position.y = Place(measures, &Vector2::y, data.snapAxisY, data.percentY, data.snapAxisOptionY, position);
  // Added after both axes are placed, because y on a round collider depends on the x without its
  // offset. An axis with Mode::None gets no offset.
  if (data.snapAxisX != Mode::None) position.x += data.snapOffset.x;
  if (data.snapAxisY != Mode::None) position.y += data.snapOffset.y;
  return position;
}

}  // namespace SocketPositionHandler
