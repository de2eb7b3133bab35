#include "framework/interaction/DraggablePlacementFallModule.h"

#include "engine/objects/Layers.h"
#include "engine/objects/Routine.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Time.h"
#include "framework/interaction/ColliderMaterialEntity.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/Zone.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/space/BoundsExtensions.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

constexpr float kThrowSpeed = 0.2f;  // a slower finger does not throw
constexpr float kForcePerSpeed = 250;
constexpr float kMostForce = 500;
constexpr float kFloorDistance = 10;  // world units
constexpr float kPlacedVolume = 0.2f;
constexpr float kProbes[] = {0.17f, 0.5f, 0.83f};  // of its width and height, where a finger may take it
constexpr float kBelowRoom = 1;                    // world units; nothing stands there
constexpr float kBounce = 0.5f;                    // of its speed is left after it met a wall

// Whatever is thrown flies past shelves and tables until it turns, and falls from there. It stays in view:
// the walls and the ceiling throw it back, a step before it would be beyond them. There is no floor out
// there.
Routine Fly(Draggable* item, float left, float right, float top) {
  const Vector3 margin = GetPhysicsBounds(item).extents;
  left += margin.x;
  right -= margin.x;
  bool isRising = false;
  while (item->IsFalling()) {
    Vector2& speed = item->draggableRigidbody2D->velocity;
    const Vector2 next = item->transform->Position().XY() + speed * Time::Frame();
    if (speed.x < 0 ? next.x < left : next.x > right) {
      speed.x *= -kBounce;
      SetXPosition(item, Clamp(GetXPosition(item), left, right));
    }
    if (speed.y > 0 && next.y > top - margin.y) speed.y *= -kBounce;
    if (speed.y > 0) {
      isRising = true;
      item->PassThrough(speed * (2 * Time::Frame()));
    } else if (std::exchange(isRising, false)) {
      item->BeginFall();
    }
    co_await NextFrame();
  }
}

const Room* RoomOf(Draggable* item) {
  const RoomManager* rooms = item->RoomManager();
  return rooms ? rooms->CurrentRoom() : nullptr;
}

// Where a child can reach it again.
void KeepInRoom(Draggable* item) {
  const Room* room = RoomOf(item);
  if (room) SetXPosition(item, Clamp(GetXPosition(item), room->LeftLimit, room->RightLimit));
}

// Cars put people down beyond the end of the street, and fetch them there.
bool MayLeave(const Draggable* item, const Room* room) {
  return room->RoomType == Room::RoomTypes::Entrance &&
         item->object->layer == Layers::Find(LayerMaskNames::L_CHARACTER_INTERACTIVE);
}

bool IsBelow(const Draggable* item, const Room* room) {
  return item->transform->Position().y < room->LowerLimit - kBelowRoom;
}

// Whatever let it through: below the room, it is set back onto its floor.
Routine WatchFall(Draggable* item, const Room* room) {
  for (co_await NextFrame(); item->IsFalling(); co_await NextFrame()) {
    if (!IsBelow(item, room)) continue;
    item->Rest();
    item->BeginFall();
  }
}

}  // namespace

void DraggablePlacementFallModule::SetInitialPlacement() {
  if (_draggable->ignoreGravity || _draggable->object->GetAbove<Socket>(Inactive::Include)) {
    return _draggable->Rest();
  }
  if (_draggable->transform->Parent() && !HasLeftRoom()) return;
  _draggable->draggableRigidbody2D->simulated = true;
  _draggable->BeginFall();
}

// It lies where no child gets to.
bool DraggablePlacementFallModule::HasLeftRoom() const {
  const Room* room = RoomOf(_draggable);
  const Transform* holder = _draggable->transform->Parent();
  if (!room || (holder && !holder->Get<PlacementCollider>())) return false;
  const float x = GetXPosition(_draggable);
  return IsBelow(_draggable, room) ||
         (!MayLeave(_draggable, room) && (x < room->LeftLimit || x > room->RightLimit));
}

void DraggablePlacementFallModule::BeginFall() {
  const Room* room = RoomOf(_draggable);
  if (!room) return;
  if (!MayLeave(_draggable, room)) KeepInRoom(_draggable);
  if (!_watch.IsRunning()) _watch = _draggable->Start(WatchFall(_draggable, room));
}

void DraggablePlacementFallModule::TryToPlace(Vector2 worldPosition, Vector2 speed) {
  Draggable* under = FindDraggableUnderMe(worldPosition);
  PlacementCollider* surface = under ? nullptr : RaycastForPlacementCollider();
  if (surface) surface->HoldMe(_draggable->object);  // which decides what is in front
  if (surface && !IsHidden()) {
    Place(surface);
  } else {
    Drop(under, speed);
  }
}

// The one in front under the finger, which is neither the item itself nor part of it. Those that the item
// only touches are its neighbours on the shelf.
Draggable* DraggablePlacementFallModule::FindDraggableUnderMe(Vector2 worldPosition) const {
  for (Draggable* draggable :
       GetSortedBlockers<Draggable>(_draggable->GetBlockersUnderMe(worldPosition).blockers)) {
    const Collider2D* collider = draggable->draggableCollider;
    if (collider && collider->Contains(worldPosition) && !IsChildOf(draggable, _draggable)) return draggable;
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

bool DraggablePlacementFallModule::IsHidden() const {
  const auto* input = Find<InputManager>();
  if (!input || !_draggable->draggableCollider) return false;
  const Bounds area = _draggable->draggableCollider->WorldBounds();
  const auto isSeenAt = [&](Vector2 point) {
    std::vector<IBlocker*> blockers = PointCastForBlockers(point, input->raycastLayerMask).blockers;
    std::erase_if(blockers, [](IBlocker* one) { return dynamic_cast<Draggable*>(one) != nullptr; });
    blockers.push_back(_draggable);
    const auto& inputs = GetSortedBlockers<IInput>(blockers);
    const auto* first = inputs.empty() ? nullptr : dynamic_cast<const Component*>(inputs.front());
    return first && first->transform->IsBelow(_draggable->transform);
  };
  for (const float x : kProbes) {
    for (const float y : kProbes) {
      if (isSeenAt({Lerp(area.Min().x, area.Max().x, x), Lerp(area.Min().y, area.Max().y, y)})) return false;
    }
  }
  return true;
}

void DraggablePlacementFallModule::Place(PlacementCollider* surface) {
  _draggable->Rest();
  KeepInRoom(_draggable);
  _draggable->transform->SetParent(surface->transform);
  if (auto* material = surface->Get<ColliderMaterialEntity>()) {
    material->TriggerPlaced(_draggable->transform, _draggable);
  }
  _draggable->PlayDropSound(surface->transform, kPlacedVolume);
  _draggable->OnPlacedOnGround(surface);
}

void DraggablePlacementFallModule::Drop(Draggable* under, Vector2 speed) {
  _draggable->draggableRigidbody2D->bodyType = BodyType::Dynamic;
  _draggable->draggableRigidbody2D->velocity = {};
  const bool isThrown = Throw(speed);
  _draggable->OnDroppedInAir(_draggable);

  KeepInRoom(_draggable);
  Fall(under);
  const Room* room = RoomOf(_draggable);
  if (isThrown && room) {
    _draggable->Start(Fly(_draggable, room->LeftLimit, room->RightLimit, room->UpperLimit));
  }
}

void DraggablePlacementFallModule::Fall(Draggable* under) {
  if (!under) {
    _draggable->BeginFall();
  } else if (const Zone* zone = under->Get<Zone>()) {
    _draggable->BeginFall(_draggable->GetCollidersToIgnore(zone, kFloorDistance, LayerMaskNames::L_FLOOR));
  } else {
    Collider2D* const collider = under->draggableCollider;
    _draggable->BeginFall({&collider, 1});
  }
}

bool DraggablePlacementFallModule::Throw(Vector2 speed) {
  const float length = speed.Length();
  if (length <= kThrowSpeed || speed.y <= 0) return false;
  // At once: whoever looks after its flight has to see how fast it is.
  const Vector2 force = speed * std::min(length * kForcePerSpeed, kMostForce);
  constexpr float kPush = 1.0f / 30;  // seconds
  _draggable->draggableRigidbody2D->AddForce(force * kPush, ForceMode::Impulse);
  return true;
}
