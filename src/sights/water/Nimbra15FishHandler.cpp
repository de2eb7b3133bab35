/*
 * Compares the listed kinds of fish with what swims below fishesParent each time a room is loaded,
 * and adds a copy of each kind that is missing. Kinds are told apart by the number in their
 * DataHolderInt. Fish that come back take another path: ReturnToWater decides at once whether a
 * thing belongs there, and a routine then offers it to the pond's socket. Both paths wait for the
 * end of the frame before they touch the pond.
 */
#include "sights/water/Nimbra15FishHandler.h"

#include "engine/maths/Lists.h"
#include "engine/objects/Copy.h"
#include "engine/objects/Layers.h"
#include "engine/time/Random.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "sights/water/Nimbra15FishMovement.h"

void Nimbra15FishHandler::OnStart() {
  if (auto* rooms = Find<RoomManager>())
    rooms->OnRoomLoaded += {this, &Nimbra15FishHandler::BringMissingFish};
}

// --- what is missing ---

void Nimbra15FishHandler::BringMissingFish() {
  if (!fishMovement->waterCollider) return;
  std::vector<Ref<SceneObject>> missing;
  for (SceneObject* kind : Existing(fishSceneObjects)) {
    // IsInWater reads the number without a check, so a kind that has none must be dropped here. A
    // kind listed twice is brought only once.
    const bool isNew = kind->Get<DataHolderInt>() && !Contains(missing, kind);
    if (isNew && !IsInWater(kind)) missing.push_back(kind);
  }
  for (const auto& kind : missing) Start(InstantiateSeaItems(kind));
}

bool Nimbra15FishHandler::IsInWater(const SceneObject* kind) const {
  const int number = kind->Get<DataHolderInt>()->GetValue();
  return std::ranges::any_of(fishMovement->fishesParent->object->AllBelow<Draggable>(), [&](Draggable* fish) {
    auto* own = fish->Get<DataHolderInt>();
    // The number decides, not the object: a copy made earlier counts as its kind.
    return own && own->GetValue() == number;
  });
}

Routine Nimbra15FishHandler::InstantiateSeaItems(Ref<SceneObject> kind) {
  co_await EndOfFrame();
  const Collider2D* water = fishMovement->waterCollider;
  SceneObject* fish = Copy(kind.Get(), fishMovement->fishesParent);
  fish->name = kind->name;
  const Vector2 low = water->WorldBounds().Min().XY(), high = water->WorldBounds().Max().XY();
  // A random point in the box around the water. The box can be larger than the water's own shape,
  // so the point goes through Inside with the fish's collider before it is used.
  const Vector2 place{Random::Range(low.x, high.x), Random::Range(low.y, high.y)};
  auto* draggable = fish->Get<Draggable>();
  // The collider used for dragging is preferred; a fish that is no Draggable gives the first one
  // found below it.
  const Collider2D* around = draggable ? draggable->draggableCollider.Get() : fish->GetBelow<Collider2D>();
  fish->transform->SetPosition(Vector3(fishMovement->Inside(place, around)));
  auto* socket = fishMovement->fishesParent->Get<Socket>();
  auto* handler = fish->Get<DraggableSocketHandler>();
  // A fish without a handler, or a pond without a socket, still gets its copy, but it is in no
  // socket.
  if (socket && handler) socket->Furnish(handler);
}

// --- what comes back ---

bool Nimbra15FishHandler::ReturnToWater(SceneObject* collisionSceneObject) {
  auto* kinds = collisionSceneObject->Get<DataHolderKeyTag>();
  // Only the key tag makes a thing a fish here; without the holder it is refused.
  if (!kinds || !KeyTag::AreEqual(kinds->GetValue(), fishKeyTag)) return false;
  auto* isOther = collisionSceneObject->Get<DataHolderBool>();
  // A fish whose second value, at index 1 counted from 0, is true does not belong to this pond.
  if (isOther && isOther->GetValue(1)) return false;
  Start(ResetToFishBehaviour(collisionSceneObject));
  // This means only that the return has begun; the socket is asked at the end of the frame.
  return true;
}

Routine Nimbra15FishHandler::ResetToFishBehaviour(Ref<SceneObject> fish) {
  co_await EndOfFrame();
  auto* handler = fish ? fish->Get<DraggableSocketHandler>() : nullptr;
  auto* socket = fishMovement->fishesParent->Get<Socket>();
  // By now the fish may be gone or may have landed in another socket, where it is left.
  if (!socket || !handler || handler->InSocket()) co_return;
  socket->TryToReceive(handler);
}

void Nimbra15FishHandler::MakeTheFishDraggable(Transform* fishTransform, bool resetRotation) {
  if (auto* draggable = fishTransform->Get<Draggable>()) draggable->SetEnabled(true);
  // The layer is set even for a fish that has no Draggable to enable.
  fishTransform->object->layer = Layers::Find(LayerMaskNames::L_OBJECT_INTERACTIVE);
  if (resetRotation) fishTransform->SetLocalAngle(0);
}
