#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Event.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/events/Interogation.h"
#include "framework/input/IBlocker.h"

struct DraggableEventData;
struct ZoneEventData;

// An area that notices what a child holds above it. Sockets, doors and designers listen to it. While it is
// disabled it notices nothing.
class Zone : public Component, public IBlocker {
 public:
  FrameworkEvent draggableEnter;
  FrameworkEvent draggableExit;  // also when the item is let go
  FrameworkEvent draggableDrag;  // the finger moves
  FrameworkEvent draggableStay;  // every frame
  FrameworkEvent draggableDrop;
  FrameworkEventTransform SendEnterExitTarget;  // with the item

  bool isBlocker = false;  // keeps fingers and items from what is behind it
  Ref<SortingGroup> sortingGroup;
  Ref<Collider2D> zoneCollider;

  using ZoneEvent = Event<ZoneEventData*, DraggableEventData*>;
  ZoneEvent onDraggableEnter, onDraggableExit, onDraggableDrag, onDraggableStay, onDraggableDrop;
  // Before all of them, and from the zone at the finger on: whoever would take the item says so in the data.
  ZoneEvent onDraggableOffered;

  Interogation<IBlocker*> shouldBlockInputBehind;
  Interogation<const std::vector<IBlocker*>&> canBeBlocked;

  void SwapCollider(Collider2D* collider);  // the present one is switched off
  void FillReferences();
  void CheckContent() const;

  // The item calls these.
  virtual void OnDraggableEnter(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData);
  virtual void OnDraggableExit(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData);
  virtual void OnDraggableStay(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData);
  virtual void OnDraggableDrag(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData);
  virtual void OnDraggableDrop(ZoneEventData* zoneEventData, DraggableEventData* draggableEventData);

  SortingGroup* GetSortingGroup() override { return sortingGroup; }
  Collider2D* GetCollider() override { return zoneCollider; }
  bool CanBlock(IBlocker* toBlock) override { return isBlocker && shouldBlockInputBehind.AllTrue(toBlock); }
  bool CanBeBlockedBy(const std::vector<IBlocker*>& blockers) override {
    return canBeBlocked.AllTrue(blockers);
  }
  bool IsValidBlocker() override { return IsEnabled(); }
};

// Whether anything finds it. For places that may have none.
void Switch(Zone* zone, bool on);
