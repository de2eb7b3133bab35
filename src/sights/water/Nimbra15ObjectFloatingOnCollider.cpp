/*
 * Makes things float that have become children of the water. A contact starts TakeIn, which waits
 * for the end of the frame, stops the fall and hands the thing to Float; from there three tweens
 * follow one another: a dip, the way back up, and an endless bob. One list holds what floats, the
 * other what was made kinematic here and must be changed back. Leaving is noticed by a change of
 * parent, and End then undoes everything. After a room has loaded, listeners and tweens are set up
 * anew from the lists.
 */
#include "sights/water/Nimbra15ObjectFloatingOnCollider.h"

#include "engine/physics/Collider2D.h"
#include "engine/physics/ContactReport.h"
#include "engine/tween/Tweens.h"
#include "framework/identity/KeyTag.h"
#include "framework/interaction/Draggable.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/sound/SoundManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"
#include "framework/utility/space/TransformExtensions.h"
#include "sights/water/Nimbra15FishHandler.h"
#include "town/characters/CharacterController.h"
#include "town/pets/Pet.h"

namespace {

constexpr float kLongestPhase = 5;  // seconds
constexpr float kLeastDip = 0.3f;   // units
constexpr float kDipPerSpeed = 0.1f;
constexpr float kHighest = 100;  // units; no room is as high

void LetStand(const Draggable* item) {
  if (auto* animator = item->Get<PetAnimator>()) animator->SetToIdle();
  auto* pet = item->Get<Pet>();
  if (!pet) return;
  pet->StopMovementAnimation();
  pet->StopTrick();
  pet->ChangeState(StateType::Standing);
}

}  // namespace

void Nimbra15ObjectFloatingOnCollider::OnStart() {
  placementCollider = Get<PlacementCollider>();
  if (!placementCollider || !Get<Collider2D>()) {
    Debug::LogError("Placement Collider or Floating Collider are null", this);
  }
  if (auto* rooms = Find<RoomManager>()) {
    rooms->OnRoomLoaded += {this, &Nimbra15ObjectFloatingOnCollider::RestartFloating};
  }
}

// --- coming ---

void Nimbra15ObjectFloatingOnCollider::OnContactBegin(const ContactReport& contact) {
  // The fish handler is asked first: what it takes back never begins to float here.
  if (fishHandler && fishHandler->ReturnToWater(contact.object)) return;
  if (auto* item = contact.object->Get<Draggable>()) Start(TakeIn(item));
}

// A thing that lands puts its lower edge on the water by itself, before this call or after it.
Routine Nimbra15ObjectFloatingOnCollider::TakeIn(Ref<Draggable> item) {
  co_await EndOfFrame();
  // By now the thing may be destroyed, in a hand or on another parent.
  if (!item || item->IsInHand() || item->transform->Parent() != transform) co_return;
  DraggableTween* before = FloatOf(item);
  // Two routines can be under way for one thing, from a contact and from RestartFloating. The
  // second stops here.
  if (before && before->tween) co_return;
  const bool isKnown = before || BouncesElsewhere(item);
  // What was kinematic before is not recorded, so End leaves it that way.
  if (!item->kinematicWhenDown) {
    item->kinematicWhenDown = true;
    savedKinematicWhenDown.push_back({item.Get(), this});
  }
  item->EndFall();
  item->Rest();
  const bool floats = !CheckIfException(item);
  // A known thing has its listeners already and must not get them twice. Exceptions listen only if
  // there is a setting to change back.
  if (!isKnown && (floats || BouncesElsewhere(item))) Listen(item, true);
  if (!floats) co_return;
  DraggableTween& floating = before ? *before : draggablesTween.emplace_back();
  floating.draggable = item;
  floating.objectFloating = this;
  float y = item->transform->Position().y;
  const Collider2D* collider = item->draggableCollider;
  // A thing whose middle is under the surface is lifted until its lower edge lies on it: surface
  // 2, offset 0 and half a height of 0.5 give 2.5.
  if (const float surface = transform->Position().y; y < surface) {
    y = surface + collider->Offset().y + collider->WorldBounds().extents.y;
  }
  Float(floating, y);
}

bool Nimbra15ObjectFloatingOnCollider::CheckIfException(const Draggable* item) const {
  // A thing without a key tag is no exception and floats.
  return item->keyTag && item->keyTag->IsAmong(exceptionKeyTags);
}

// --- leaving ---

// Carried off, taken by a socket, or back on its shelf: however it leaves.
void Nimbra15ObjectFloatingOnCollider::OnChildrenChanged() {
  // Gathered beforehand because End erases from both lists. A thing that is in both comes up
  // twice, and the second End finds nothing left to undo.
  std::vector<Ref<Draggable>> known;
  for (const auto& one : draggablesTween) known.push_back(one.draggable);
  for (const auto& one : savedKinematicWhenDown) known.push_back(one.draggable);
  for (Draggable* item : known) {
    if (item && item->transform->Parent() != transform) End(item);
  }
}

void Nimbra15ObjectFloatingOnCollider::End(Draggable* item) {
  Listen(item, false);
  if (DraggableTween* floating = FloatOf(item)) floating->tween->Kill();
  // Has to come before the erasing below, since BouncesElsewhere reads that very list.
  if (BouncesElsewhere(item)) item->kinematicWhenDown = false;
  std::erase_if(draggablesTween, [&](const auto& one) { return one.draggable == item; });
  std::erase_if(savedKinematicWhenDown, [&](const auto& one) { return one.draggable == item; });
}

Nimbra15ObjectFloatingOnCollider::DraggableTween* Nimbra15ObjectFloatingOnCollider::FloatOf(
    const Draggable* item) {
  // The pointer holds until the list changes, so the tween callbacks carry the item and search
  // again.
  return First(draggablesTween, &DraggableTween::draggable, item);
}

bool Nimbra15ObjectFloatingOnCollider::BouncesElsewhere(const Draggable* item) const {
  return std::ranges::any_of(savedKinematicWhenDown,
                             [&](const auto& one) { return one.draggable.Get() == item; });
}

void Nimbra15ObjectFloatingOnCollider::RestartFloating() {
  const auto isGone = [](const auto& one) { return !one.draggable; };
  std::erase_if(draggablesTween, isGone);
  std::erase_if(savedKinematicWhenDown, isGone);
  // Things that lie still get their listeners here, floating ones in the next loop, so that nobody
  // listens twice.
  for (const auto& one : savedKinematicWhenDown) {
    if (!FloatOf(one.draggable)) Listen(one.draggable, true);
  }
  for (DraggableTween& floating : draggablesTween) {
    Listen(floating.draggable, true);
    // A thing may have been saved in the middle of a bob. Starting from the resting height gives
    // the bob its full depth again, without a dip or a splash.
    SetYPosition(floating.draggable, floating.colliderQuarterValue);
    DoFloatingTween(floating.draggable);
  }
  for (int i = 0; i < transform->ChildCount(); ++i) {  // what the room was furnished with
    auto* item = transform->Child(i)->Get<Draggable>();
    if (item && !FloatOf(item) && !CheckIfException(item)) Start(TakeIn(item));
  }
}

// --- under a finger ---

void Nimbra15ObjectFloatingOnCollider::Listen(Draggable* item, bool listen) {
  item->onPointerDown.Listen(listen, {this, &Nimbra15ObjectFloatingOnCollider::DraggablePointerDown});
  item->onPointerUp.Listen(listen, {this, &Nimbra15ObjectFloatingOnCollider::DraggablePointerUp});
  item->shouldTryToDoPlacement.Listen(listen, {this, &Nimbra15ObjectFloatingOnCollider::MayPlace});
}

void Nimbra15ObjectFloatingOnCollider::DraggablePointerDown(DownInputData inputData) {
  const auto* item = dynamic_cast<Draggable*>(inputData.target.Get());
  // Holds the thing still under the finger. Its entry stays, so that letting go can start the
  // tweens again.
  if (DraggableTween* floating = FloatOf(item)) floating->tween->Kill();
}

// Comes before the thing would be placed. One that was dragged is no child of the water any more.
void Nimbra15ObjectFloatingOnCollider::DraggablePointerUp(UpInputData inputData) {
  auto* item = dynamic_cast<Draggable*>(inputData.target.Get());
  // MayPlace reads this afterwards: what was merely tapped stays where it is and is not placed
  // anew.
  _staysInWater = item && item->transform->Parent() == transform;
  DraggableTween* floating = FloatOf(item);
  if (!_staysInWater || !floating) return;
  // Half of the extents is a quarter of the height. With the surface at 2 and a height of 1, it
  // starts at 2.25 and rests at 2.
  Float(*floating, transform->Position().y + item->draggableCollider->WorldBounds().extents.y / 2);
}

// --- floating: down, up to where it rests, and from there for ever down and back ---

void Nimbra15ObjectFloatingOnCollider::Float(DraggableTween& floating, float y) {
  Draggable* item = floating.draggable;
  const float height = item->draggableCollider->WorldBounds().Size().y;
  // The water's settings are copied, so a change to them reaches a floating thing at its next
  // Float.
  floating.collisionYOffset = item->transform->Position().y;
  floating.animationCurve = animationCurve;
  floating.fallYClamp = fallYClamp;
  floating.floatingSpeed = floatingSpeed;
  floating.fallSpeed = fallSpeed;
  // A thing of height 1 that landed at 2.5 rests at 2.25 and bobs down to 2.
  floating.colliderQuarterValue = y - height / 4;
  floating.colliderHalfValue = y - height / 2;
  const bool isPerson = item->Get<CharacterController>();
  if (isPerson) {  // up to her hips
    floating.colliderQuarterValue = transform->Position().y;
    // With the surface at 2 and the default of 0.4, a person rests at 2 and bobs down to 1.6,
    // whatever her height.
    floating.colliderHalfValue = floating.colliderQuarterValue - characterFloatingSubstractionValue;
  }
  // The height is set before the dip because DoFallTween counts from it. That method also searches
  // for the entry, which must be in the list by then.
  SetYPosition(item, y);
  LetStand(item);
  DoFallTween(item);
  if (item->muteNextDropsound) return;  // it has always lain there
  SoundManager::Play(isPerson ? characterInWaterSound : itemInWaterSound, {.target = item->transform});
}

Tween* Nimbra15ObjectFloatingOnCollider::Move(DraggableTween& floating, float to, float speed) {
  Transform* item = floating.draggable->transform;
  const float way = std::abs(item->Position().y - to);
  // One unit at 0.5 a second takes 2 seconds; at 0.1 it would take 10 and is cut to 5. A speed of
  // 0 takes the longest time too, instead of dividing by it.
  const float seconds = speed > 0 ? std::min(way / speed, kLongestPhase) : kLongestPhase;
  floating.tween->Kill();
  floating.tween = Tweens::MoveY(item, to, seconds);
  return floating.tween.operator->();
}

void Nimbra15ObjectFloatingOnCollider::DoFallTween(Draggable* item) {
  DraggableTween* floating = FloatOf(item);
  // With a velocity of 0 the dip is 0.3, so a thing at 2.5 goes down to 2.2 and then up to its
  // rest at 2.25. A velocity of 5 would make it 0.5.
  const float dip = std::max(std::abs(floating->velocityValue) * kDipPerSpeed, kLeastDip);
  const float to = Clamp(item->transform->Position().y - dip, floating->fallYClamp, kHighest);
  Move(*floating, to, floating->fallSpeed)->onComplete += {this, [this, item] { DoBackTween(item); }};
}

void Nimbra15ObjectFloatingOnCollider::DoBackTween(Draggable* item) {
  DraggableTween* floating = FloatOf(item);
  Move(*floating, floating->colliderQuarterValue, floating->fallSpeed)->SetEase(Ease::Linear)->onComplete +=
      {this, [this, item] { DoFloatingTween(item); }};
}

void Nimbra15ObjectFloatingOnCollider::DoFloatingTween(Draggable* item) {
  DraggableTween* floating = FloatOf(item);
  // The last phase has no successor: it loops until something kills the tween.
  Move(*floating, floating->colliderHalfValue, floating->floatingSpeed)
      ->SetEase(floating->animationCurve)
      ->SetLoops(kEndless);
}
