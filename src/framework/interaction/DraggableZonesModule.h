#pragma once

#include <memory>
#include <vector>

#include "framework/interaction/DraggableBase.h"
#include "framework/interaction/ZoneEventData.h"

// Finds the zones that lie under a held item, and tells them and the item's own listeners.
class DraggableZonesModule {
 public:
  explicit DraggableZonesModule(Draggable* draggable) : _draggable(draggable) {}

  void SendEvents(Vector2 finger, Vector2 delta = {});  // by which it has just moved
  // The finger is gone: all zones see the item leave, and get it if `drop`.
  void Leave(Vector2 finger, bool drop);

 private:
  using ZoneOperation = void (Zone::*)(ZoneEventData*, DraggableEventData*);

  void FindZones(Vector2 finger);
  void Note(Zone* zone);
  void Sort(Vector2 finger);
  void Tell(ZoneEventData* zone, DraggableEventData& event, ZoneOperation operation,
            const DraggableBase::ZoneEvent& own);

  Draggable* _draggable;
  std::vector<std::unique_ptr<ZoneEventData>> _zones;       // that it is over
  std::vector<std::unique_ptr<ZoneEventData>> _spareZones;  // kept for their memory
  // What lies under it in this frame, the zones front to back.
  std::vector<Ref<Zone>> _zonesUnder, _newZones;
  std::vector<Ref<Collider2D>> _collidersUnder;
};
