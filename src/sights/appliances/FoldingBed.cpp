/*
 * Turns a piece of furniture from shelf to bed and back, in two steps with a half-way picture
 * between them. A tap leads to Change, which starts Unfold or Fold as changeToBed says. The
 * enabled state of mainCollider doubles as the lock: it is off from the tap until the routine
 * ends, so two changes can't overlap. Each routine flips changeToBed as its last step.
 */
#include "sights/appliances/FoldingBed.h"

#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/ActionSpriteAnimator.h"
#include "framework/interaction/SocketGuests.h"

namespace {

constexpr float kOutOfReach = 10;  // world units above the bed

enum BedState : std::size_t { kShelf = 0, kHalfWay = 1, kBed = 2 };

void Show(const std::vector<Ref<SceneObject>>& things, bool shown) {
  for (SceneObject* thing : Existing(things)) thing->SetActive(shown);
}

template <class Animator>
void ResetAll(const SceneObject* doors) {
  if (!doors) return;
  for (Animator* animator : doors->All<Animator>()) animator->ResetAnimation(true);
}

}  // namespace

void FoldingBed::OnStart() {
  mainCollider->SetEnabled(true);  // a save may have caught it half-way
  mainClickable->onPointerDown += {this, &FoldingBed::Change};
}

void FoldingBed::Change() {
  // The tap that started a change has switched this off, so another call during the change does
  // nothing.
  if (!mainCollider->IsEnabled()) return;
  mainCollider->SetEnabled(false);
  Start(changeToBed ? Unfold() : Fold());
}

Routine FoldingBed::Unfold() {
  // The collider is off by now, so its new place takes no taps before the bed is ready.
  mainCollider->SetOffset(bedCollOffset);
  Show(topLights, true);
  ResetAll<ActionSpriteAnimator>(doors);
  // The shelf's places stay active and are lifted away, with their x kept, so that Fold just has
  // to move them back.
  MoveShelves({shelfSockets->transform->LocalPosition().x, kOutOfReach});
  if (doors) doors->SetActive(false);
  ShowState(kHalfWay);
  co_await Seconds{frameTime};
  ShowPlaces(true);
  Show(blankets, false);
  ShowState(kBed);
  ResetAll<ActionSceneObjectAnimator>(doors);
  co_await Seconds{frameTime};
  mainCollider->SetEnabled(true);
  changeToBed = false;
}

Routine FoldingBed::Fold() {
  WakeAll();  // hidden places would keep whoever sleeps there
  // Places go before the half-way picture, and in Unfold they come after it, so they show with the
  // full bed alone.
  ShowPlaces(false);
  Show(blankets, false);
  ShowState(kHalfWay);
  co_await Seconds{frameTime};
  mainCollider->SetOffset(shelfCollOffset);
  Show(topLights, false);
  if (doors) doors->SetActive(true);
  MoveShelves(moveShelvesHere);
  ShowState(kShelf);
  co_await Seconds{frameTime};
  mainCollider->SetEnabled(true);
  changeToBed = true;
}

void FoldingBed::WakeAll() {
  for (Socket* place : sleepSockets) {
    for (SocketHandlerBase* sleeper : GuestsOf(*place)) {
      // The body is back in the physics before its place lets go of it.
      if (auto* body = sleeper->Get<Rigidbody2D>()) body->simulated = true;
      place->TryToRemove(sleeper, true, false);
    }
  }
}

void FoldingBed::ShowPlaces(bool shown) {
  for (const auto* places : {&pillowSockets, &sleepSockets}) {
    for (Socket* place : *places) place->object->SetActive(shown);
  }
}

void FoldingBed::ShowState(std::size_t state) {
  // Without a picture for the state, the last one stays: with two sprites, kBed would leave the
  // half-way one.
  if (state < stateSprites.size()) mainSpriteRenderer->sprite = stateSprites[state];
}

void FoldingBed::MoveShelves(Vector2 place) { shelfSockets->transform->SetLocalPosition(Vector3(place)); }
