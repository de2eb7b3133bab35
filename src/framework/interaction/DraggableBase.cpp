#include "framework/interaction/DraggableBase.h"

#include <algorithm>

#include "engine/drawing/SortingGroup.h"
#include "engine/drawing/SpriteRenderer.h"
#include "engine/maths/Lists.h"
#include "engine/maths/Maths.h"
#include "engine/objects/Layers.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/Zone.h"
#include "framework/interaction/ZoneEventData.h"
#include "framework/rooms/RoomManager.h"
#include "framework/serializer/RuntimeAssetDatabase.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/utility/space/FitToPicture.h"
#include "framework/utility/space/LayerMaskNames.h"

namespace {

constexpr std::uint8_t kFreezeRotation = 4;  // a bit of Rigidbody2D::constraints

// To its edge, which is 0 inside, then to its middle.
std::pair<float, float> DistancesTo(const Zone* zone, Vector2 finger) {
  const Collider2D* collider = zone->zoneCollider;  // it may have gone
  const Bounds area = collider ? collider->WorldBounds() : Bounds{zone->transform->Position(), {}};
  const Vector3 min = area.Min(), max = area.Max();
  return {Distance(finger, {Clamp(finger.x, min.x, max.x), Clamp(finger.y, min.y, max.y)}),
          Distance(finger, area.center.XY())};
}

}  // namespace

DraggableBase::DraggableBase() = default;
DraggableBase::~DraggableBase() = default;

void DraggableBase::OnCreate() {
  if (originalRoom.empty() && RoomManager() && RoomManager()->CurrentRoom()) {
    originalRoom = RoomManager()->CurrentRoom()->name;
  }
}

void DraggableBase::OnStart() {
  if (RoomManager()) RoomManager()->OnRoomBeforeSave += {this, &DraggableBase::PrepareForSave};
  if (!draggableRigidbody2D) return;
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

float DraggableBase::GetLowestPoint() const { return supportCollider->WorldBounds().Min().y; }
float DraggableBase::GetHighestPoint() const {
  return transform->Position().y - draggableCollider->WorldBounds().extents.y;
}

// What nobody wrote follows from what stands on the item: a trigger for fingers, something solid for floors.
void DraggableBase::FillReferences() {
  FitToPicture(object);
  if (!draggableRigidbody2D) draggableRigidbody2D = Get<Rigidbody2D>();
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

// A thing that floats in somebody's hand or in another thing has to lie somewhere when the room is opened
// again, and one that waits for a holder that leaves the room goes with it.
void DraggableBase::PrepareForSave(Room* room) {
  // What lights up below a held thing, or shows its place, is not to be found lit the next time.
  if (_isInHand) LeaveZones(transform->Position().XY(), false);
  // Thrown along a whole street, it still flies. From here it falls straight down, now as the next time.
  if (draggableRigidbody2D) draggableRigidbody2D->velocity = {};
  if (!isRespawning) {
    const Transform* parent = transform->Parent();
    if (draggableRigidbody2D && !draggableRigidbody2D->simulated && parent && !parent->Get<Socket>()) {
      draggableRigidbody2D->simulated = true;
      static_cast<Draggable*>(this)->BeginFall();
    }
    return;
  }
  const Component* holder = Home();
  if (!holder) return;
  const DraggableBase* above = holder->object->GetAbove<DraggableBase>(Inactive::Include);
  if (above && room->IsInDestroyList(above->object)) {
    room->AddToDestroyList(RoomManager()->AssetDatabase().GetIdentifier(object->InstanceId()), object);
  }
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

void DraggableBase::SendZoneEvents(Vector2 worldPosition, bool isDrag, Vector2 delta) {
  if (!IsEnabled()) return;
  DraggableEventData event{static_cast<Draggable*>(this), worldPosition, delta};

  // Copied, since those who hear of it may cast as well.
  const Blockers& under = GetBlockersUnderMe(worldPosition);
  _collidersUnder.reserve(under.colliders.capacity());
  _collidersUnder.assign(under.colliders.begin(), under.colliders.end());
  _zonesUnder.clear();
  for (Zone* zone : GetSortedBlockers<Zone>(under.blockers)) _zonesUnder.push_back(zone);

  for (std::size_t i = 0; i < _zonesUnder.size(); ++i) EnterZone(_zonesUnder[i], event);
  for (std::size_t i = _zones.size(); i-- > 0;) {
    if (i >= _zones.size() || Contains(_zonesUnder, _zones[i]->Zone)) continue;
    _spareZones.push_back(std::move(_zones[i]));
    _zones.erase(_zones.begin() + std::ptrdiff_t(i));
    TellZone(_spareZones.back().get(), event, &Zone::OnDraggableExit, onZoneExit);
  }
  SortZones(worldPosition);
  for (std::size_t i = 0; i < _zones.size(); ++i) {
    ZoneEventData* zone = _zones[i].get();
    TellZone(zone, event, &Zone::OnDraggableStay, onZoneStay);
    if (isDrag) TellZone(zone, event, &Zone::OnDraggableDrag, onZoneDrag);
  }
}

// Nothing new for a zone that it was over before, but for what else lies under it.
void DraggableBase::EnterZone(Zone* zone, DraggableEventData& event) {
  const auto known = std::ranges::find_if(_zones, [&](const auto& entered) { return entered->Zone == zone; });
  // As much room for all: soon a thing that is carried takes no memory any more.
  const auto noteColliders = [this](ZoneEventData& entered) {
    entered.OverlapingColliders.reserve(_collidersUnder.capacity());
    entered.OverlapingColliders = _collidersUnder;
  };
  if (known != _zones.end()) return noteColliders(**known);
  if (_spareZones.empty()) _spareZones.push_back(std::make_unique<ZoneEventData>());
  _zones.push_back(std::move(_spareZones.back()));
  _spareZones.pop_back();

  ZoneEventData* entered = _zones.back().get();
  entered->Zone = zone;
  entered->EnterTime = Time::Now();
  entered->EnterDraggableWorldPosition = transform->Position();
  entered->EnterDraggableRotation = transform->Rotation();
  noteColliders(*entered);
  TellZone(entered, event, &Zone::OnDraggableEnter, onZoneEnter);
}

void DraggableBase::LeaveZones(Vector2 worldPosition, bool drop) {
  DraggableEventData event{static_cast<Draggable*>(this), worldPosition, {}};
  for (std::size_t i = 0; i < _zones.size(); ++i) {
    ZoneEventData* zone = _zones[i].get();
    TellZone(zone, event, &Zone::OnDraggableExit, onZoneExit);
    if (!drop || !IsActiveAndEnabled() || !zone->Zone) continue;  // one of them may put it away
    // Here the item's own listeners come first: a socket may take it away.
    onZoneDrop(zone, &event);
    if (zone->Zone) zone->Zone->OnDraggableDrop(zone, &event);
  }
  std::ranges::move(_zones, std::back_inserter(_spareZones));
  _zones.clear();
}

void DraggableBase::TellZone(ZoneEventData* zone, DraggableEventData& event, ZoneOperation operation,
                             const ZoneEvent& own) {
  const bool isTold = IsEnabled() || operation == &Zone::OnDraggableExit;  // what was lit goes dark
  if (!isTold || !zone->Zone) return;
  ((*zone->Zone).*operation)(zone, &event);
  own(zone, &event);
}

// What is in front comes first. Of two hands that a large thing touches, it is the one at the finger.
void DraggableBase::SortZones(Vector2 finger) {
  const auto comesBefore = [finger](const Zone* one, const Zone* other) {
    const auto* group = one ? one->Get<SortingGroup>() : nullptr;
    const auto* otherGroup = other ? other->Get<SortingGroup>() : nullptr;
    if (!group || !otherGroup) return false;
    if (group->sortingOrder != otherGroup->sortingOrder)
      return group->sortingOrder > otherGroup->sortingOrder;
    return DistancesTo(one, finger) < DistancesTo(other, finger);
  };
  for (std::size_t i = 1; i < _zones.size(); ++i) {
    for (std::size_t at = i; at > 0 && comesBefore(_zones[at]->Zone, _zones[at - 1]->Zone); --at) {
      std::swap(_zones[at], _zones[at - 1]);
    }
  }
}
