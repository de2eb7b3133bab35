/*
 * Sorts what lands into two ways. What is too wide, or sticks out while insideCollider is set,
 * sinks and falls through, and may be detached from its parent afterwards. The rest waits for the
 * end of the frame and is then thrown, with particles and sound, and a pet is offered to the
 * socket. What is in hand is left alone, both on landing and after the wait.
 */
#include "town/places/Phisics2DOnContactEnter.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "town/pets/DefaultPet.h"
#include "town/places/LettingGo.h"

namespace {

constexpr float kSinkingThroughTrampoline = 0.1f;  // world units

// Each thing by itself: several may fly at once.
Routine HoldAgain(Ref<Draggable> item, float seconds) {
  co_await Seconds(seconds);
  item->kinematicWhenDown = true;
}

}  // namespace

void Phisics2DOnContactEnter::OnContactBegin(const ContactReport& contact) {
  auto* item = contact.object->Get<Draggable>();
  if (!item || item->IsInHand()) return;
  const Overhang overhang(item, contact.own);
  if (overhang.IsTooWide() || (insideCollider && !overhang.IsInside())) {
    LetThrough(item, contact.own, Vector2::kDown * kSinkingThroughTrampoline);
    if (setNullParentWhenFalling) Start(LetFall(item));
  } else {
    Start(Answer(item));
  }
}

Routine Phisics2DOnContactEnter::LetFall(Ref<Draggable> item) {
  co_await EndOfFrame();
  // The sinking takes place and the fall begins at the end of the frame; detaching comes a frame
  // later.
  co_await NextFrame();
  if (!item || item->IsInHand()) co_return;
  item->transform->SetParent(nullptr);
  if (item->sortingGroup) item->sortingGroup->sortingOrder = draggableSortingOrderWhenFalling;
}

// What is to fly is thrown when it has heard of its landing itself, or it would rest at once.
Routine Phisics2DOnContactEnter::Answer(Ref<Draggable> item) {
  co_await EndOfFrame();
  if (!item || item->IsInHand()) co_return;
  if (forceValue != Vector2()) Launch(item);
  if (psOnCollision) psOnCollision->Play();
  if (audioControl && !audioControl->IsOn()) audioControl->Execute();
  if (socketForReceive && item && item->Get<DefaultPet>()) socketForReceive->TryToReceive(item->object);
}

void Phisics2DOnContactEnter::Launch(Draggable* item) {
  if (item->kinematicWhenDown) {
    // Off for the first moments of the flight. HoldAgain switches it back on, and is started on
    // the thing, not on this component.
    item->kinematicWhenDown = false;
    item->Start(HoldAgain(item, timeToResetKinematicWhenDown));
  }
  item->OnDroppedInAir(item);
  OnExecuteForceTarget.Invoke(item->transform);
  const bool isForce = physicActionType == PhysicActionType::AddForce;
  Throw(item, forceValue, isForce ? Push::Force : Push::Velocity);
  OnExecuteForce.Invoke();
}
