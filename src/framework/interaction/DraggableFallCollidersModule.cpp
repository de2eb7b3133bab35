/*
 * Casts an item's foot against the solids of its own layer and picks a floor that can hold it.
 * DetermineFallCollider tries straight down, then from far below, then a little to either side,
 * and whatever a try meets that cannot hold the item is added to _ignored. The item joins the
 * chosen floor as its child here, before it has landed. The ignored colliders pile up over several
 * calls until StopIgnoring takes them back.
 */
#include "framework/interaction/DraggableFallCollidersModule.h"

#include <algorithm>

#include "engine/drawing/SortingGroup.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

constexpr float kOutside = 100;     // world units; no room is as high
constexpr float kProbeSize = 0.5f;  // world units
constexpr float kSidestep = 0.3f;   // world units, on the way to a floor that ends beside it
constexpr float kFarthestFloor = 2;

// All that is solid for it.
Physics::Hits CastForSolids(const Collider2D* collider, Vector2 direction) {
  const LayerMask layers{Layers::Mask(collider->object->layer)};
  return collider->Cast(direction, kInfinity, layers, Physics::Triggers::Skip);
}

}  // namespace

bool DraggableFallCollidersModule::DetermineFallCollider(std::span<Collider2D* const> collidersToIgnore) {
  if (!_draggable->supportCollider) return false;
  for (Collider2D* collider : collidersToIgnore) Ignore(collider);

  PlacementCollider* floor = GetPlacementColliderToFallOn(Vector2::kDown);
  // An item whose lowest point is at zero or less gets the lowest floor, even if another was found
  // under it. That other one is kept when the search from below finds nothing.
  if (!floor || _draggable->GetLowestPoint() <= 0) {
    if (PlacementCollider* lowest = FindFloorFromBelow()) floor = lowest;
  }
  if (!floor) floor = FindFloorBeside();
  if (!floor) return false;
  if (IsJustBelow(floor->EventCollider())) SetYPositionOn(floor->EventCollider());
  // An item that already belongs to this floor keeps its parent and its sorting order.
  if (!IsChildOf(_draggable, floor)) JoinItemsOn(floor);
  if (_draggable->draggableRigidbody2D->IsAsleep()) {
    _draggable->draggableRigidbody2D->bodyType = BodyType::Kinematic;
  }
  return true;
}

// Each one is noted as well, since StopIgnoring takes back just what is in _ignored.
void DraggableFallCollidersModule::Ignore(Collider2D* collider) {
  _draggable->supportCollider->Ignore(collider);
  _ignored.push_back(collider);
}

// The length of the way is also the reach of the cast: at a speed of 6 and a frame of 1/60 second,
// Fly asks for 0.2 units. Floors that could hold the item are ignored here too.
void DraggableFallCollidersModule::PassThrough(Vector2 way) {
  const Collider2D* support = _draggable->supportCollider;
  const LayerMask layers{Layers::Mask(support->object->layer)};
  for (const Physics::Hit& hit : support->Cast(way, way.Length(), layers, Physics::Triggers::Skip)) {
    if (!support->Ignores(hit.collider)) Ignore(hit.collider);
  }
}

void DraggableFallCollidersModule::StopIgnoring() {
  for (Collider2D* collider : Existing(_ignored)) _draggable->supportCollider->Ignore(collider, false);
  _ignored.clear();
}

// The first that can hold it. Whatever cannot lets it through, also beyond that floor.
PlacementCollider* DraggableFallCollidersModule::GetPlacementColliderToFallOn(Vector2 direction) {
  Collider2D* support = _draggable->supportCollider;
  PlacementCollider* found = nullptr;
  // A floor that is ignored already, such as one handed to DetermineFallCollider, is passed over
  // for the next one.
  for (const Physics::Hit& hit : CastForSolids(support, direction)) {
    PlacementCollider* floor = FloorAt(hit.collider);
    if (!floor) {
      Ignore(hit.collider);
    } else if (!found && !support->Ignores(hit.collider)) {
      found = floor;
    }
  }
  return found;
}

// For an item below all floors: puts it onto, or above, the lowest one. nullptr, and it stays where it is,
// when there is none.
PlacementCollider* DraggableFallCollidersModule::FindFloorFromBelow() {
  Transform* item = _draggable->transform;
  const Vector3 place = item->Position();
  // Seen from 100 units further down, the first floor on the way up is the lowest. The item has to
  // be back in its place before the second cast, which measures from there.
  item->SetPosition(place - Vector3{0, kOutside, 0});
  PlacementCollider* floor = GetPlacementColliderToFallOn(Vector2::kUp);
  item->SetPosition(place);
  if (!floor) return nullptr;

  std::optional<float> distance;
  // If this cast meets the floor, the item moves down by the distance. If not, as when the floor
  // is above it, PlaceOnTopOfCollider brings it up.
  for (const Physics::Hit& hit : CastForSolids(_draggable->supportCollider, Vector2::kDown)) {
    if (hit.collider == floor->EventCollider()) distance = hit.distance;
  }
  if (distance) {
    item->SetPosition(place - Vector3{0, *distance, 0});
  } else {
    PlaceOnTopOfCollider(floor);
  }
  return floor;
}

// A room that has become wider keeps its old floor in older saves.
PlacementCollider* DraggableFallCollidersModule::FindFloorBeside() {
  const float x = _draggable->transform->Position().x;
  // Six steps, from 0.3 to 1.8 units, each to the left first and then to the right, so the nearest
  // floor wins. When one is found, the item stays at the shifted x.
  for (float way = kSidestep; way <= kFarthestFloor; way += kSidestep) {
    for (const float side : {-way, way}) {
      SetXPosition(_draggable, x + side);
      if (PlacementCollider* floor = GetPlacementColliderToFallOn(Vector2::kDown)) return floor;
    }
  }
  SetXPosition(_draggable, x);
  return nullptr;
}

void DraggableFallCollidersModule::PlaceOnTopOfCollider(PlacementCollider* floor) {
  Transform* item = _draggable->transform;
  const float lowest = _draggable->GetLowestPoint();
  const Vector2 above{item->Position().x, lowest + kOutside};
  for (const Physics::Hit& hit : Physics::CastBox(above, {kProbeSize, kProbeSize}, 0, Vector2::kDown)) {
    if (hit.collider != floor->EventCollider()) continue;
    // With the item at -2, its lowest point at -3 and the floor met at 1, the new height is -2 + 1
    // + 0.25 + 3 = 2.25. That leaves the lowest point a quarter unit above the floor. Without a
    // hit the item stays where it is.
    SetYPosition(item, item->Position().y + hit.point.y + kProbeSize / 2 - lowest);
    return;
  }
}

// The item that falls last is in front.
void DraggableFallCollidersModule::JoinItemsOn(PlacementCollider* floor) {
  // It joins first, so its own order counts in the loop below. If no child has an order of zero or
  // more, its order stays as it is.
  _draggable->transform->SetParent(floor->transform);
  int order = -1;
  for (const Transform* item : floor->transform->Children()) {
    if (const SortingGroup* group = item->Get<SortingGroup>()) order = std::max(order, group->sortingOrder);
  }
  if (order >= 0 && _draggable->sortingGroup) _draggable->sortingGroup->sortingOrder = order;
}

PlacementCollider* DraggableFallCollidersModule::FloorAt(const Collider2D* collider) const {
  auto* floor = collider->Get<PlacementCollider>();
  return floor && floor->CanHoldCollider(_draggable->supportCollider) ? floor : nullptr;
}

bool DraggableFallCollidersModule::HasFloorBelow(const Collider2D* landedOn) const {
  // A floor counts here even if the foot ignores it at the moment.
  const auto hits = CastForSolids(_draggable->supportCollider, Vector2::kDown);
  return std::ranges::any_of(
      hits, [&](const Physics::Hit& hit) { return hit.collider != landedOn && FloorAt(hit.collider); });
}

// The foot touches it with its upper side, and would fall on from there.
bool DraggableFallCollidersModule::IsJustBelow(const Collider2D* floor) const {
  return _draggable->supportCollider->WorldBounds().center.y < floor->WorldBounds().Min().y;
}

void DraggableFallCollidersModule::SetYPositionOnCollider(Collider2D* landedOn) {
  _draggable->transform->SetParent(landedOn->transform);
  SetYPositionOn(landedOn);
}

void DraggableFallCollidersModule::SetYPositionOn(const Collider2D* landedOn) {
  Transform* item = _draggable->transform;
  const float top = landedOn->WorldBounds().Max().y + landedOn->EdgeRadius();
  const Vector3 position = item->Position();
  // The item's height above its own lowest point is kept: with the top at 2, the item at 5 and its
  // lowest point at 4.2, it goes to 2.8.
  item->SetPosition({position.x, top + position.y - _draggable->GetLowestPoint(), 0});
}
