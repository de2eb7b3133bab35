// What lies under an item that a finger holds, and what hears of it.

#include "engine/drawing/SortingGroup.h"
#include "engine/maths/Lists.h"
#include "engine/maths/Maths.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Zone.h"
#include "framework/interaction/ZoneEventData.h"

namespace {

// To its edge, which is 0 inside, then to its middle.
std::pair<float, float> DistancesTo(const Zone* zone, Vector2 finger) {
  const Collider2D* collider = zone->zoneCollider;  // it may have gone
  const Bounds area = collider ? collider->WorldBounds() : Bounds{zone->transform->Position(), {}};
  const Vector3 min = area.Min(), max = area.Max();
  return {Distance(finger, {Clamp(finger.x, min.x, max.x), Clamp(finger.y, min.y, max.y)}),
          Distance(finger, area.center.XY())};
}

}  // namespace

Draggable::Draggable() = default;
Draggable::~Draggable() = default;

void Draggable::SendZoneEvents(Vector2 worldPosition, bool isDrag, Vector2 delta) {
  if (!IsEnabled()) return;
  DraggableEventData event{this, worldPosition, delta};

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
void Draggable::EnterZone(Zone* zone, DraggableEventData& event) {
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

void Draggable::LeaveZones(Vector2 worldPosition, bool drop) {
  DraggableEventData event{this, worldPosition, {}};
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

void Draggable::TellZone(ZoneEventData* zone, DraggableEventData& event, ZoneOperation operation,
                         const ZoneEvent& own) {
  const bool isTold = IsEnabled() || operation == &Zone::OnDraggableExit;  // what was lit goes dark
  if (!isTold || !zone->Zone) return;
  ((*zone->Zone).*operation)(zone, &event);
  own(zone, &event);
}

// What is in front comes first. Of two hands that a large thing touches, it is the one at the finger.
void Draggable::SortZones(Vector2 finger) {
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
