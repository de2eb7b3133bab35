#include "town/things/DraggableEvents.h"

#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"

void DraggableEvents::OnStart() {
  Draggable* item = Get<Draggable>();
  if (!item) {
    Debug::LogErrorCat(Class().name, " requires a draggable. Object: ", Name());
    return;
  }
  const auto wire = [this](auto& from, FrameworkEvent& to) {
    from += {this, [this, &to] {
               if (IsEnabled()) to.Invoke();
             }};
  };
  wire(item->onPointerHold, pointerHold);
  wire(item->onPointerDrag, pointerDrag);
  wire(item->onPointerMoved, pointerMoved);
  wire(item->onZoneDrag, zoneDrag);
  wire(item->onZoneDrop, zoneDrop);
  wire(item->onZoneEnter, zoneEnter);
  wire(item->onZoneExit, zoneExit);
  wire(item->onZoneStay, zoneStay);
  wire(item->OnFellDown, fell);
  wire(item->OnPlacedOnGround, placed);
  wire(item->OnDroppedInAir, droppedInAir);
  wire(item->OnBeginFall, inAir);
  wire(item->OnEndFall, inAirEnd);
  wire(item->onDestroyed, destroyed);
  wire(item->onBeforeRespawned, beforeRespawned);
  wire(item->onRespawned, respawned);
}
