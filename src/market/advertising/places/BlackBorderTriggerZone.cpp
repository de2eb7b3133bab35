/*
 * Limits the position of a Draggable on each hold event while it is inside the zone. Limit is
 * attached when the thing enters and detached when it leaves.
 */
#include "market/advertising/places/BlackBorderTriggerZone.h"

#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"

void BlackBorderTriggerZone::OnStart() {
  zone->onDraggableEnter += {this, [this](const ZoneEventData*, const DraggableEventData* entered) {
                               entered->draggable->onPointerHold += {this, &BlackBorderTriggerZone::Limit};
                             }};
  zone->onDraggableExit += {this, [this](const ZoneEventData*, const DraggableEventData* left) {
                              left->draggable->onPointerHold -= {this, &BlackBorderTriggerZone::Limit};
                            }};
}

void BlackBorderTriggerZone::Limit(const HoldInputData& hold) {
  auto* item = dynamic_cast<Draggable*>(hold.target.Get());
  if (!item || !item->draggableCollider) return;
  const Bounds bounds = item->draggableCollider->WorldBounds();
  const Vector3 place = item->transform->Position(), least = minLimit->Position(),
                most = maxLimit->Position();
  // The distance from the thing's position to its upper edge. With the position at 0.5 and the
  // edge at 1.5 it is 1, so under a limit of 3 the position may rise to 2.
  const float top = bounds.center.y + bounds.extents.y - place.y;
  // The inner max serves things taller than the area: std::clamp must not get an upper bound below
  // the lower one.
  item->transform->SetPosition({std::clamp(place.x, least.x, most.x),
                                std::clamp(place.y, least.y, std::max(most.y - top, least.y)), 0});
}
