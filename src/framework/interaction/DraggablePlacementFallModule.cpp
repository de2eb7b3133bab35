#include "framework/interaction/DraggablePlacementFallModule.h"

#include "engine/objects/Layers.h"
#include "framework/interaction/ColliderMaterialEntity.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/LayerMaskNames.h"
#include "framework/utility/TransformExtensions.h"

namespace Framework::Core {
namespace {

constexpr float kThrowSpeed = 0.2f;  // world units per frame; a slower finger does not throw
constexpr float kForcePerSpeed = 250;
constexpr float kMostForce = 500;
constexpr float kFloorDistance = 10;  // world units
constexpr float kPlacedVolume = 0.2f;
constexpr float kMaterialVolume = 0.3f;  // of the surface's own sound

}  // namespace

void DraggablePlacementFallModule::SetInitialPlacement() {
  if (_draggable->transform->Parent() || _draggable->ignoreGravity) return;
  _draggable->draggableRigidbody2D->simulated = true;
  _draggable->BeginFall();
}

void DraggablePlacementFallModule::TryToPlace(Vector2 worldPosition, Vector2 speed) {
  Draggable* under = FindDraggableUnderMe(worldPosition);
  PlacementCollider* surface = under ? nullptr : RaycastForPlacementCollider();
  if (surface) {
    Place(surface);
  } else {
    Drop(under, speed);
  }
}

// The one in front, which is neither the item itself nor part of it.
Draggable* DraggablePlacementFallModule::FindDraggableUnderMe(Vector2 worldPosition) const {
  for (Draggable* draggable :
       GetSortedBlockers<Draggable>(_draggable->GetBlockersUnderMe(worldPosition).blockers)) {
    if (!IsChildOf(draggable, _draggable)) return draggable;
  }
  return nullptr;
}

PlacementCollider* DraggablePlacementFallModule::RaycastForPlacementCollider() const {
  Collider2D* support = _draggable->supportCollider;
  if (!support) return nullptr;
  for (const Physics::Hit& hit : support->Overlapping(LayerMask{Layers::Mask(support->object->layer)})) {
    PlacementCollider* surface = hit.collider->isTrigger ? hit.collider->Get<PlacementCollider>() : nullptr;
    if (surface && surface->CanHoldCollider(support)) return surface;
  }
  return nullptr;
}

void DraggablePlacementFallModule::Place(PlacementCollider* surface) {
  _draggable->Rest();
  _draggable->transform->SetParent(surface->transform);
  if (auto* material = surface->Get<ColliderMaterialEntity>()) {
    material->TriggerPlaced(_draggable->transform, _draggable, kMaterialVolume);
  }
  _draggable->PlayDropSound(surface->transform, kPlacedVolume);
  _draggable->OnPlacedOnGround(surface);
}

void DraggablePlacementFallModule::Drop(Draggable* under, Vector2 speed) {
  _draggable->draggableRigidbody2D->bodyType = BodyType::Dynamic;
  _draggable->draggableRigidbody2D->velocity = {};
  Throw(speed);
  _draggable->OnDroppedInAir(_draggable);

  if (!under) {
    _draggable->BeginFall();
  } else if (const Zone* zone = under->Get<Zone>()) {
    _draggable->BeginFall(_draggable->GetCollidersToIgnore(zone, kFloorDistance, LayerMaskNames::L_FLOOR));
  } else if (Collider2D* collider = under->draggableCollider) {
    _draggable->BeginFall({&collider, 1});
  }
}

void DraggablePlacementFallModule::Throw(Vector2 speed) {
  const float length = speed.Length();
  if (length <= kThrowSpeed || speed.y <= 0) return;
  _draggable->draggableRigidbody2D->AddForce(speed * std::min(length * kForcePerSpeed, kMostForce));
}

}  // namespace Framework::Core
