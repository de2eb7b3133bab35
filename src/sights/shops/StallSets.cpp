#include "sights/shops/StallSets.h"

#include "engine/maths/Lists.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/PlacementCollider.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"

namespace {

constexpr float kSetsApart = 100;  // units from one set that waits to the next

// A hat that a child has left there would otherwise go away with the set.
void LetGoOfThings(const SceneObject* stall, KeyTag* staying) {
  for (Draggable* thing : stall->AllBelow<Draggable>(Inactive::Include)) {
    const Transform* place = thing->transform->Parent();
    // What lies on a thing goes along with that.
    if (place && place->object->GetAbove<Draggable>(Inactive::Include)) continue;
    auto* kinds = thing->Get<DataHolderKeyTag>();
    if (staying && kinds && kinds->ValueExists(staying)) continue;
    auto* handler = thing->Get<SocketHandlerBase>();
    if (handler && handler->InSocket()) {
      handler->CurrentSocket->TryToRemove(handler, true, true);
    } else {
      thing->transform->SetParent(nullptr);
      thing->BeginFall();
    }
  }
}

void SetSolid(const SceneObject* set, bool isSolid) {
  for (PlacementCollider* surface : set->AllBelow<PlacementCollider>(Inactive::Include)) {
    if (surface->object->GetAbove<Draggable>(Inactive::Include)) continue;
    if (Collider2D* area = surface->EventCollider()) area->SetEnabled(isSolid);
  }
}

}  // namespace

void ShowSet(std::span<const Ref<Transform>> sets, int shown, KeyTag* staying) {
  if (sets.empty() || !sets.front()->Parent()) return;
  LetGoOfThings(sets.front()->Parent()->object, staying);
  for (int i = 0; i < Count(sets); ++i) {
    sets[i]->SetLocalPosition({0, i == shown ? 0 : float(i + 2) * kSetsApart, 0});
    SetSolid(sets[i]->object, i == shown);
  }
}
