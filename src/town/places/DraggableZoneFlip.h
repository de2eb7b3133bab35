#pragma once

#include <unordered_map>

#include "framework/identity/KeyTag.h"
#include "framework/interaction/Zone.h"

class Draggable;
struct DraggableEventData;
struct ZoneEventData;

// Above the zone beside it, things of one kind look where they are dragged. Their pictures look right.
class DraggableZoneFlip : public Component {
 public:
  Ref<KeyTag> draggableKeyTag;

 private:
  void OnStart() override;
  void Enter(ZoneEventData* zone, DraggableEventData* event);
  void Drag(ZoneEventData* zone, DraggableEventData* event);
  void Exit(ZoneEventData* zone, DraggableEventData* event);
  bool IsOfKind(const Draggable* item) const;

  std::unordered_map<Ref<Draggable>, float> _lastPlaces;  // in the world, of what is above it
};
