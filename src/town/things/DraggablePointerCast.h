#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "framework/input/IBlocker.h"

// Its item finds the zones under the finger instead of those under the whole item.
class DraggablePointerCast : public Component {
 private:
  void OnCreate() override;
  const Blockers* Cast(Vector2 worldPosition, LayerMask layers);
};

// ... and this one those under a point of the item: a spout, a mouth.
class DraggableTransformCast : public Component {
 public:
  MAYBE Ref<Transform> targetTransform;  // its own object unless set

 private:
  void OnCreate() override;
  const Blockers* Cast(Vector2 worldPosition, LayerMask layers);
};
