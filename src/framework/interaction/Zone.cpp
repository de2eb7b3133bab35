/*
 * Passes on to listeners what an item does above a zone, and builds the event data for code that
 * places an item without a finger. The item calls the OnDraggable methods; each returns at once
 * while the zone is disabled and otherwise hands its event to Tell(). Enter and exit first send
 * the item's transform to SendEnterExitTarget, which stay, drag and drop don't.
 */
#include "framework/interaction/Zone.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/log/Log.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/utility/space/FitToPicture.h"

ZoneEventData ZoneEventData::CreateZoneEventData(::Zone* zone,
                                                 std::vector<Ref<Collider2D>> overlappingColliders) {
  // EnterTime keeps its 0 here, so StayTime() gives the whole game time.
  ZoneEventData data;
  // Without a zone the given colliders are dropped too.
  if (!zone) return data;
  data.Zone = zone;
  data.OverlapingColliders = std::move(overlappingColliders);
  if (data.OverlapingColliders.empty()) data.OverlapingColliders = {zone->zoneCollider};
  return data;
}

void Zone::FillReferences() {
  FitToPicture(object);
  if (!sortingGroup) sortingGroup = Get<SortingGroup>();
  // A collider that is set already stays; the search is only for zones without one.
  if (zoneCollider) return;
  for (Collider2D* collider : object->All<Collider2D>()) {
    if (collider->isTrigger) zoneCollider = collider;  // the last one counts
  }
}

// Code may fill its socket all the same.
void Zone::CheckContent() const {
  if (!zoneCollider) Log::Warning("nothing finds it without a collider that \"isTrigger\"", this);
}

void Switch(Zone* zone, bool on) {
  if (zone) Switch(zone->zoneCollider, on);
}

void Zone::SwapCollider(Collider2D* collider) {
  // Off before on: when `collider` is the present one, it ends up switched on. It must not be
  // null.
  Switch(zoneCollider, false);
  zoneCollider = collider;
  collider->SetEnabled(true);
}

void Zone::OnDraggableEnter(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData) {
  if (!IsEnabled()) return;
  SendEnterExitTarget.Invoke(draggableEventData->draggable->transform);
  Tell(onDraggableEnter, draggableEnter, zoneEventData, draggableEventData);
}

void Zone::OnDraggableExit(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData) {
  // A zone disabled after the enter sends no exit, so listeners can't rely on getting both.
  if (!IsEnabled()) return;
  SendEnterExitTarget.Invoke(draggableEventData->draggable->transform);
  Tell(onDraggableExit, draggableExit, zoneEventData, draggableEventData);
}

void Zone::OnDraggableStay(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData) {
  if (!IsEnabled()) return;
  Tell(onDraggableStay, draggableStay, zoneEventData, draggableEventData);
}

void Zone::OnDraggableDrag(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData) {
  if (!IsEnabled()) return;
  Tell(onDraggableDrag, draggableDrag, zoneEventData, draggableEventData);
}

void Zone::OnDraggableDrop(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData) {
  if (!IsEnabled()) return;
  Tell(onDraggableDrop, draggableDrop, zoneEventData, draggableEventData);
}
