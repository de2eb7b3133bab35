/*
 * Keeps a list of fish swimming in a pond by chained tweens: when one leg ends, the fish is looked
 * up again and sent to its next place inside the water collider. Fish join from the list set in
 * the scene or through the pond's socket, and leave when that socket or another one reports a
 * change. Joining sets up listeners, scale and dragging; leaving undoes these before the entry is
 * erased. Entries live in a vector that grows and shrinks, so whatever outlasts a call holds the
 * transform and not the entry.
 */
#include "sights/water/Nimbra15FishMovement.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/objects/Layers.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/LayerMaskNames.h"
#include "sights/water/Nimbra15FishHandler.h"

namespace {

constexpr float kBeforeSwimming = 0.5f;              // seconds after the start of the room
// A way straight to the left is 180 degrees and gets flipped. The upper limit lies beyond what a
// signed angle reaches, so LookAlong compares the angle read back from the transform, where the
// lower left has to count as 225 and not as -135.
constexpr float kLooksLeft = 79, kLooksRight = 269;  // degrees; in between it would lie on its back

void ToggleDraggable(const Transform* fish, bool activate, bool toggleOnlyDraggableComponent) {
  auto* draggable = fish->Get<Draggable>();
  if (!draggable) return;
  if (!toggleOnlyDraggableComponent) {
    fish->object->layer =
        Layers::Find(activate ? LayerMaskNames::L_OBJECT_INTERACTIVE : LayerMaskNames::L_OBJECT_WITH_SELF);
  }
  // Swimming leaves the fish turned and perhaps flipped, so it is set upright when it becomes a
  // thing to drag again. With only the component toggled, a swimming fish keeps its course.
  if (!toggleOnlyDraggableComponent && activate) {
    fish->object->transform->SetLocalAngle(0);
    if (auto* picture = fish->object->GetBelow<SpriteRenderer>()) picture->flipY = false;
  }
  draggable->SetEnabled(activate);
}

// Who looks left has made half a turn and would lie on her back: the picture is flipped.
void LookAlong(Transform* fish, Vector2 way) {
  fish->SetLocalAngle(SignedAngle(Vector2::kRight, way));
  const float angle = fish->LocalAngle();
  auto* picture = fish->object->GetBelow<SpriteRenderer>();
  if (picture) picture->flipY = kLooksLeft <= angle && angle <= kLooksRight;
}

// How far it reaches from its middle, ahead and to the side.
Vector2 Reach(const Collider2D* fish) {
  const Vector3 middle = fish->transform->Position();
  Vector2 reach;
  for (const ConvexPiece& piece : fish->Shape().pieces) {
    for (const Vector2 point : piece.Points()) {
      // Measured along the fish's own axes, so the result does not depend on where it looks just
      // now. A corner 2 ahead and 0.5 aside with a radius of 0.1 gives a reach of (2.1, 0.6).
      const Vector3 part = fish->transform->DirectionToLocal(Vector3(point) - middle);
      reach.x = std::max(reach.x, std::abs(part.x) + piece.radius);
      reach.y = std::max(reach.y, std::abs(part.y) + piece.radius);
    }
  }
  return reach;
}

}  // namespace

void Nimbra15FishMovement::OnStart() {
  _keeper = Scenes::Get<Nimbra15FishHandler>();
  _socket = fishesParent->Get<Socket>();
  if (_socket) {
    _socket->onReceivedHandlerBase += {this, &Nimbra15FishMovement::SocketOnReceiveFish};
    _socket->onRemovedHandlerBase += {this, &Nimbra15FishMovement::SocketOnRemovedFish};
  }
  std::erase_if(individualFishes, [](const Fish& fish) { return !fish.transform; });
  for (Fish& fish : individualFishes) {
    // Both flags are reset first: InitFish returns at once for a fish marked as initialized, and
    // Toggle does not start one marked as moving.
    fish.isMoving = fish.initialized = false;
    InitFish(fish);
  }
  if (moveOnStart) Invoke(&Nimbra15FishMovement::StartAll, kBeforeSwimming);
}

// The clickable of a fish would go on catching the fingers that want to drag it.
void Nimbra15FishMovement::OnDestroy() {
  for (const Fish& fish : individualFishes) {
    if (fish.transform) ListenToTaps(fish, false);
  }
}

// The pointer leads into the vector and holds until a fish is added or erased. Gives nullptr for a
// transform that is no fish of this pond.
Nimbra15FishMovement::Fish* Nimbra15FishMovement::Find(const Transform* fishTransform) {
  return First(individualFishes, &Fish::transform, fishTransform);
}

// --- coming and going ---

void Nimbra15FishMovement::InitFish(Fish& fish) {
  if (fish.initialized || !fish.transform) return;
  fish.initialized = true;
  const SceneObject* object = fish.transform->object;
  auto* draggable = object->Get<Draggable>();
  fish.fishCollider = draggable ? draggable->draggableCollider.Get() : object->GetBelow<Collider2D>();
  if (flipOnTap) ListenToTaps(fish, true);

  auto* handler = object->Get<DraggableSocketHandler>();
  if (handler) {
    handler->onReceivedBySocket += {this, &Nimbra15FishMovement::LetGoOfTaken};
  }
  if (!_socket) {
    fish.transform->SetParent(fishesParent);
  } else if (handler && !handler->InSocket()) {
    // The pond's socket may report this fish as received, but PrepareNewFish then finds it in the
    // list and does not add it twice.
    _socket->TryToReceive(handler, nullptr, nullptr, ReceivingSetting::DisableTweens());
  }
  if (draggable) draggable->CancelReceivingTransforms();  // it may still be on its way to scale 1
  if (scaleDown) fish.transform->SetLocalScale({scaleValue.x, scaleValue.y, 1});
  if (disableDraggableOnReceive) ToggleDraggable(fish.transform, false, false);
}

// Collider and listener go together. Leaving fish are switched off even where flipOnTap is false
// and nothing was ever switched on.
void Nimbra15FishMovement::ListenToTaps(const Fish& fish, bool listen) {
  auto* clickable = fish.transform->object->GetBelow<Clickable>();
  if (!clickable) return;
  Switch(clickable->clickableCollider, listen);
  clickable->onPointerTap.Listen(listen, {this, &Nimbra15FishMovement::ScareFish});
}

void Nimbra15FishMovement::SocketOnReceiveFish(SocketHandlerBase* handler) {
  // Without a keeper, whatever the socket receives may join.
  if (_keeper && !_keeper->ReturnToWater(handler->object)) return;
  Start(PrepareNewFish(handler->transform));
}

Routine Nimbra15FishMovement::PrepareNewFish(Ref<Transform> fishTransform) {
  co_await EndOfFrame();
  // During the wait the thing may have been destroyed, carried off or listed already. A newcomer
  // that passes swims at once, even if moveOnStart is false.
  if (!fishTransform || fishTransform->Parent() != fishesParent || Find(fishTransform)) co_return;
  Fish& fish = individualFishes.emplace_back();
  fish.transform = fishTransform;
  InitFish(fish);
  Toggle(fish, true);
}

// Fish also tell when the socket of this pond receives them.
void Nimbra15FishMovement::LetGoOfTaken(Socket* other) {
  if (other == _socket) return;
  // The event names the socket and not the fish, so everything in there is tried; LetGo passes
  // over what is not listed. The loop runs over a copy of the elements.
  for (const SocketHandlerBase* taken : Existing(std::vector(other->elements))) LetGo(taken->transform);
}

void Nimbra15FishMovement::LetGo(Transform* fishTransform) {
  Fish* fish = Find(fishTransform);
  if (!fish) return;
  // The entry is needed until the last line, which erases it. A second call for the same fish,
  // from the other event, finds nothing and returns.
  Toggle(*fish, false);
  ListenToTaps(*fish, false);
  if (auto* handler = fishTransform->Get<SocketHandlerBase>()) {
    handler->onReceivedBySocket -= {this, &Nimbra15FishMovement::LetGoOfTaken};
  }
  fishTransform->SetLocalScale(Vector3::kOne);
  ToggleDraggable(fishTransform, true, false);
  std::erase_if(individualFishes, [&](const Fish& one) { return one.transform == fishTransform; });
}

void Nimbra15FishMovement::ToggleAllDraggables(bool enable, bool toggleOnlyDraggableComponent) {
  for (const Fish& fish : individualFishes) {
    if (fish.transform) ToggleDraggable(fish.transform, enable, toggleOnlyDraggableComponent);
  }
}

// --- swimming ---

void Nimbra15FishMovement::ToggleMovementForAll(bool start) {
  for (Fish& fish : individualFishes) Toggle(fish, start);
}

void Nimbra15FishMovement::ToggleMovementIndividual(Transform* fishTransform, bool start) {
  if (Fish* fish = Find(fishTransform)) Toggle(*fish, start);
}

void Nimbra15FishMovement::Toggle(Fish& fish, bool start) {
  if (!start) {
    fish.tween->Kill();
    fish.isMoving = fish.isCalled = false;
  } else if (!fish.isMoving && fish.transform) {
    // Without the random start, all fish that move on one axis would set off to the same side.
    // SwimOn turns the value once more, which leaves the chances as they are.
    fish.toggleDirection = Random::Range(0, 2) == 1;
    SwimOn(fish);
  }
}

void Nimbra15FishMovement::SwimOn(Fish& fish) {
  // Arriving, being tapped and being started all come through here, so a call to a hook ends with
  // any of them.
  fish.isCalled = fish.isMoving = false;
  if (!waterCollider) return;  // it stays where it is
  // On a single axis this turn makes the fish go to and fro between the two ends.
  fish.toggleDirection = !fish.toggleDirection;
  SwimTo(fish, NextPlace(fish));
}

void Nimbra15FishMovement::SwimTo(Fish& fish, Vector2 place) {
  // The old leg has to stop first, or two tweens would pull at one fish.
  fish.tween->Kill();
  fish.isMoving = true;
  Transform* const swimmer = fish.transform;
  LookAlong(swimmer, place - swimmer->Position().XY());
  fish.tween = Tweens::Move(swimmer, place, 1)->SetSpeed(Random::Range(speedInterval))->SetEase(Ease::Linear);
  // Holds the transform because the entry may have moved or gone by the time the leg ends. A fish
  // that was let go is not found and stays with whoever has it.
  fish.tween->onComplete += {this, [this, swimmer] {
                               if (Fish* here = Find(swimmer)) SwimOn(*here);
                             }};
}

Vector2 Nimbra15FishMovement::NextPlace(Fish& fish) const {
  Vector2 place = fish.transform->Position().XY();
  const Bounds water = waterCollider->WorldBounds();
  const auto next = [&](float low, float high) {
    if (moveOnX && moveOnY) return Random::Range(low, high);
    return fish.toggleDirection ? high : low;
  };
  // With water from -5 to 5, a reach of 0.5 and moveOnX alone, the fish aims at 5, which Inside
  // cuts to 4.5, and on the next leg at -4.5. An axis that is switched off keeps its present
  // value, though Inside limits that too.
  if (moveOnX) place.x = next(water.Min().x, water.Max().x);
  if (moveOnY) place.y = next(water.Min().y, water.Max().y);
  return Inside(place, fish.fishCollider);
}

Vector2 Nimbra15FishMovement::Inside(Vector2 place, const Collider2D* fish) const {
  if (!fish || !waterCollider) return place;
  Vector2 reach = Reach(fish);
  if (moveOnX && moveOnY) {
    // On both axes it may look anywhere, so the longest reach counts on all sides: (1.2, 0.5)
    // becomes 1.3 each way. Going only up and down it stands on end, and length and width change
    // places.
    reach.x = reach.y = reach.Length();
  } else if (moveOnY) {
    std::swap(reach.x, reach.y);
  }
  const Vector2 low = waterCollider->WorldBounds().Min().XY() + reach;
  const Vector2 high = waterCollider->WorldBounds().Max().XY() - reach;
  // The lower limit is applied last and wins if the fish is larger than the water: from 0 to 2
  // with a reach of 1.5, the limits are 1.5 and 0.5, and the result is 1.5.
  return {std::max(std::min(place.x, high.x), low.x), std::max(std::min(place.y, high.y), low.y)};
}

void Nimbra15FishMovement::ScareFish(UpInputData inputData) {
  const auto* tapped = dynamic_cast<const Component*>(inputData.target.Get());
  for (Fish& fish : individualFishes) {
    // The tapped part may lie deep below the fish, hence the search upwards. SwimOn does not ask
    // whether the fish was moving, so a tap also sets a resting one going.
    if (tapped && fish.transform && tapped->transform->IsBelow(fish.transform)) return SwimOn(fish);
  }
}

// --- to a hook ---

void Nimbra15FishMovement::FishGoTo(Transform* fishTransform, Vector2 position) {
  Fish* fish = Find(fishTransform);
  if (!fish) return;
  // The position is used as given and not held inside the water. On arrival SwimOn clears the call
  // and the fish swims away again.
  SwimTo(*fish, position);
  fish->isCalled = true;
}

bool Nimbra15FishMovement::IsCalled(const Transform* fishTransform) const {
  return std::ranges::any_of(individualFishes, [&](const Fish& fish) {
    return fish.isCalled && fish.transform.Get() == fishTransform;
  });
}
