#pragma once

#include "framework/interaction/Draggable.h"

namespace Framework::Core {

// Its item finds the zones under the finger instead of those under the whole item.
class DraggablePointerCast : public Component {
 private:
  void OnCreate() override {
    if (Draggable* item = Get<Draggable>()) item->zoneCastOverride += {this, &DraggablePointerCast::Cast};
  }
  const Blockers* Cast(Vector2 worldPosition, LayerMask layers) {
    return &PointCastForBlockers(worldPosition, layers);
  }
};

// ... and this one those under a point of the item: a spout, a mouth.
class DraggableTransformCast : public Component {
 public:
  Ref<Transform> targetTransform;  // its own object unless set

 private:
  void OnCreate() override {
    if (Draggable* item = Get<Draggable>()) item->zoneCastOverride += {this, &DraggableTransformCast::Cast};
  }
  const Blockers* Cast(Vector2, LayerMask layers) {
    const Transform* target = targetTransform ? targetTransform.Get() : transform;
    return &PointCastForBlockers(target->Position().XY(), layers);
  }
};

}  // namespace Framework::Core
