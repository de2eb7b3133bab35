#include "framework/interaction/PlacementCollider.h"

#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/space/SortingGroupExtensions.h"
#include "framework/utility/space/TransformExtensions.h"

Collider2D* PlacementCollider::EventCollider() {
  if (!_eventCollider) _eventCollider = Get<Collider2D>();
  return _eventCollider;
}

bool PlacementCollider::CanHold(SceneObject* sceneObject) { return sceneObject->Get<Draggable>(); }

bool PlacementCollider::IsHoldingMe(SceneObject* sceneObject) {
  return sceneObject->transform->Parent() == transform;
}

void PlacementCollider::HoldMe(SceneObject* sceneObject, const ReceivingSetting&) {
  sceneObject->transform->SetParent(transform);
  if (auto* draggable = sceneObject->Get<Draggable>()) UpdateOrder(draggable);
}

// Hundreds may come in one frame: to put all in order for each would take longer and longer.
void PlacementCollider::OnChildrenChanged() {
  if (std::exchange(_lastOrdered, Time::FrameCount()) != Time::FrameCount()) return UpdateOrder();
  if (!std::exchange(_isCrowdComing, true)) Invoke(&PlacementCollider::OrderCrowd, 0);
}

void PlacementCollider::OrderCrowd() {
  _isCrowdComing = false;
  UpdateOrder();
}

void PlacementCollider::UpdateOrder() {
  for (int i = 0; i < transform->ChildCount(); ++i) {
    if (Draggable* draggable = transform->Child(i)->Get<Draggable>()) UpdateOrder(draggable, i);
  }
}

void PlacementCollider::UpdateOrder(Draggable* draggable) {
  if (IsChildOf(draggable, this)) UpdateOrder(draggable, draggable->transform->SiblingIndex());
}

void PlacementCollider::UpdateOrder(Draggable* draggable, int place) {
  if (!draggable->sortingGroup) return;
  const Collider2D* surface = EventCollider();
  if (!surface) return;  // a damaged save may have lost it
  if (!surface->isTrigger) {
    draggable->sortingGroup->sortingOrder = place;
  } else if (draggable->supportCollider) {
    draggable->sortingGroup->sortingOrder = GetOrderByY(draggable->GetLowestPoint());
  }
}
