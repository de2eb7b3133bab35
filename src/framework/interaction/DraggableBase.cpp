#include "framework/interaction/DraggableBase.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/space/FitToPicture.h"
#include "framework/utility/space/LayerMaskNames.h"

namespace {

constexpr std::uint8_t kFreezeRotation = 4;  // a bit of Rigidbody2D::constraints

// Whoever takes a thing along or holds it does so by its body. One that never falls may come without.
void GiveBody(DraggableBase* item) {
  if (item->draggableRigidbody2D) return;
  item->draggableRigidbody2D = item->object->GetOrAdd<Rigidbody2D>();
  item->draggableRigidbody2D->bodyType = BodyType::Kinematic;
}

}  // namespace

void DraggableBase::OnCreate() {
  GiveBody(this);  // a room may have been saved without it
  if (originalRoom.empty() && RoomManager() && RoomManager()->CurrentRoom()) {
    originalRoom = RoomManager()->CurrentRoom()->name;
  }
}

void DraggableBase::OnStart() {
  draggableRigidbody2D->constraints = kFreezeRotation;
  draggableRigidbody2D->gravityScale = gravityScale;
}

RoomManager* DraggableBase::RoomManager() {
  if (!_roomManager) _roomManager = Find<::RoomManager>();
  return _roomManager;
}

Component* DraggableBase::FindParent(RComponent& parent) {
  return parent.FindStoredComponent(RoomManager() ? &RoomManager()->AssetDatabase() : nullptr);
}

Component* DraggableBase::Home() { return FindParent(originalParent); }

bool DraggableBase::IsOriginallyFromThisRoom() {
  const Room* room = RoomManager() ? RoomManager()->CurrentRoom() : nullptr;
  return room && room->name == originalRoom && Home();
}

float DraggableBase::GetLowestPoint() const {
  return supportCollider ? supportCollider->WorldBounds().Min().y : transform->Position().y;
}
// The view rises when this is high up. Half a height below the middle, or it would do so as soon as somebody
// tall is lifted from the floor.
float DraggableBase::GetHighestPoint() const {
  const float half = draggableCollider ? draggableCollider->WorldBounds().extents.y : 0;
  return transform->Position().y - half;
}

// What nobody wrote follows from what stands on the item: a trigger for fingers, something solid for floors.
void DraggableBase::FillReferences() {
  FitToPicture(object);
  if (!draggableRigidbody2D) draggableRigidbody2D = Get<Rigidbody2D>();
  if (ignoreGravity) GiveBody(this);
  if (!sortingGroup) sortingGroup = Get<SortingGroup>();
  for (Collider2D* collider : object->All<Collider2D>()) {
    Ref<Collider2D>& role = collider->isTrigger ? draggableCollider : supportCollider;
    if (!role) role = collider;
  }
}

void DraggableBase::SwapCollider(Collider2D* collider) {
  if (draggableCollider) draggableCollider->SetEnabled(false);
  draggableCollider = collider;
  collider->SetEnabled(true);
}

void DraggableBase::SetSpritesActive(bool active) {
  for (const auto* picture : object->AllBelow<SpriteRenderer>(Inactive::Include)) {
    picture->object->SetActive(active);
  }
}

bool DraggableBase::ShouldIgnoreBackground(Vector2 worldPosition, int, int pointerIndex) {
  return shouldIgnoreBackground.AllTrue(worldPosition, pointerIndex);
}

// --- zones ---

LayerMask DraggableBase::ZoneLayers() {
  if (!_zoneLayers) {
    const ManagerRunner* runner = ManagerRunner::FindManagerRunner();
    const InputManager* input = runner ? runner->GetManager<InputManager>() : nullptr;
    if (runner && !input) return LayerMask{-1};
    _zoneLayers = input ? input->raycastLayerMask : LayerMask{1 << Layers::Find(LayerMaskNames::L_ZONE)};
  }
  return *_zoneLayers;
}

const Blockers& DraggableBase::GetBlockersUnderMe(Vector2 worldPosition) {
  if (const auto blockers = zoneCastOverride(worldPosition, ZoneLayers())) return **blockers;
  return CastColliderForBlockers(draggableCollider, ZoneLayers());
}
