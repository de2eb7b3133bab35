#pragma once

#include <vector>

#include "engine/physics/Collider2D.h"
#include "framework/events/Interogation.h"
#include "framework/interaction/IHoldSceneObject.h"

class Draggable;

// A surface on which things stay where they are let go. With a trigger as its collider it is seen from above,
// and what lies further down is in front; with a solid one it is seen from its edge, and what came last is in
// front.
class PlacementCollider : public Component, public IHoldSceneObject {
 public:
  Interogation<Collider2D*> canHoldCollider;

  // Needs no wiring: the first collider on its object.
  Collider2D* EventCollider();
  bool CanHoldCollider(Collider2D* collider) const { return canHoldCollider.AllTrue(collider); }

  bool CanHold(SceneObject* sceneObject) override;
  bool IsHoldingMe(SceneObject* sceneObject) override;
  void HoldMe(SceneObject* sceneObject, const ReceivingSetting& receivingSetting) override;
  void HoldMe(SceneObject* sceneObject) { HoldMe(sceneObject, ReceivingSetting::DisableTweens()); }

  // Draws what lies on it in the right order.
  void UpdateOrder();
  void UpdateOrder(Draggable* draggable);

 private:
  void OnStart() override { UpdateOrder(); }
  void OnChildrenChanged() override;
  void OrderCrowd();
  void UpdateOrder(Draggable* draggable, int place);

  Ref<Collider2D> _eventCollider;
  std::int64_t _lastOrdered = 0;  // frame
  bool _isCrowdComing = false;
};
