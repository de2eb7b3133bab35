#include "town/things/DraggablePointerCast.h"

#include "framework/interaction/Draggable.h"

void DraggablePointerCast::OnCreate() {
  if (auto* item = Get<Draggable>()) item->zoneCastOverride += {this, &DraggablePointerCast::Cast};
}

const Blockers* DraggablePointerCast::Cast(Vector2 worldPosition, LayerMask layers) {
  return &PointCastForBlockers(worldPosition, layers);
}

void DraggableTransformCast::OnCreate() {
  if (auto* item = Get<Draggable>()) item->zoneCastOverride += {this, &DraggableTransformCast::Cast};
}

const Blockers* DraggableTransformCast::Cast(Vector2, LayerMask layers) {
  const Transform* target = targetTransform ? targetTransform.Get() : transform;
  return &PointCastForBlockers(target->Position().XY(), layers);
}
