/*
 * Keeps the last x position of each matching thing from entering the zone to leaving it, and
 * compares it with the new one on every drag. What did not match on entering has no entry, so
 * dragging it changes nothing.
 */
#include "town/places/DraggableZoneFlip.h"

#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableEventData.h"
#include "framework/utility/space/TransformExtensions.h"

void DraggableZoneFlip::OnStart() {
  auto* zone = Get<Zone>();
  if (!zone) return;
  zone->onDraggableEnter += {this, &DraggableZoneFlip::Enter};
  zone->onDraggableDrag += {this, &DraggableZoneFlip::Drag};
  zone->onDraggableExit += {this, &DraggableZoneFlip::Exit};
}

bool DraggableZoneFlip::IsOfKind(const Draggable* item) const {
  // A thing without a tag does not match an unset draggableKeyTag here.
  if (item->keyTag && item->keyTag == draggableKeyTag) return true;
  auto* kinds = item->Get<DataHolderKeyTag>();
  return kinds && kinds->ValueExists(draggableKeyTag);
}

void DraggableZoneFlip::Enter(ZoneEventData*, DraggableEventData* event) {
  Draggable* item = event->draggable;
  if (IsOfKind(item)) _lastPlaces.try_emplace(item, GetXPosition(item));
}

void DraggableZoneFlip::Drag(ZoneEventData*, DraggableEventData* event) {
  Draggable* item = event->draggable;
  const auto last = _lastPlaces.find(item);
  if (last == _lastPlaces.end()) return;
  const float moved = GetXPosition(item) - std::exchange(last->second, GetXPosition(item));
  const Vector3 scale = item->transform->LocalScale();
  // Opposite signs mean that it looks the wrong way: moving -0.4 at scale 1 gives -0.4 and turns
  // it to -1, while at scale -1 the product is 0.4 and nothing changes.
  if (moved * scale.x < 0) item->transform->SetLocalScale({moved < 0 ? -1.0f : 1.0f, scale.y, scale.z});
}

void DraggableZoneFlip::Exit(ZoneEventData*, DraggableEventData* event) {
  _lastPlaces.erase(event->draggable);
}
