/*
 * Keeps a balloon's filling in two flags and a count of breaths still needed, from which
 * ShowFilling derives pictures, gravity and bounce. At a mouth, BlowByCharacter and EndBlow call
 * each other through a tween and a timer until the balloon is full; one that is full of helium is
 * deflated instead. BlowByMachine fills it with helium, after which Rise lifts it when nothing
 * holds it. Both ends, bursting and flying off, set shouldBeDestroyed and lead to
 * DestroyDraggable, and Renew puts back the first state.
 */
#include "town/toys/Balloon.h"

#include "engine/drawing/SortingGroup.h"
#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketTagValues.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/shell/InputManager.h"
#include "framework/utility/Debug.h"
#include "framework/utility/space/TransformExtensions.h"
#include "town/characters/CharacterController.h"
#include "town/characters/CharacterFace.h"

namespace {

constexpr float kStartingInflateScale = 0.4f;
constexpr float kBurstingScale = 1.4f;
constexpr float kLinearDrag = 0.5f;
constexpr float kBreathGravityScale = 0.3f;
constexpr float kEmotionPitchOffset = 0.5f;
constexpr float kDeflateDelay = 0.5f;  // seconds
constexpr float kPopDuration = 0.5f;   // seconds

constexpr int kFlyingOrder = 32000;         // above all that lies
constexpr float kInteriorRoomYOffset = 1;   // world units that it stays below the ceiling
constexpr float kIndoorRisingSpeed = 0.6f;  // world units a second
constexpr float kAboveTheView = 5;          // world units
constexpr float kRisingSpeed = 1;           // world units a second

void Show(SpriteRenderer* picture, bool isShown) {
  if (picture) picture->object->SetActive(isShown);
}

}  // namespace

void Balloon::OnStart() {
  // A balloon that was started before keeps its count, so one half blown up does not begin again.
  if (std::exchange(firstStart, false)) currentCharacterBlowsNeeded = characterBlowsNeeded;
  _draggable = Get<Draggable>();
  if (!_draggable) return Debug::LogError("Balloon requires a Draggable in order to work", this);
  _light = Get<FlatLightReceiver>();
  _draggable->draggableRigidbody2D->linearDrag = kLinearDrag;
  ShowFilling();
  // ShowFilling may just have given the picture its small starting size through ChooseLook, so a
  // full balloon is set to full size here.
  if (IsInflated() && inflatedSpriteRenderer) SetLocalScale(inflatedSpriteRenderer, 1.0f);

  BeforeSave({this, &Balloon::DestroyBeforeSave});
  _draggable->onPointerDown += {this, &Balloon::Caught};
  _draggable->onPointerTap += {this, &Balloon::PopIfInflated};
  _draggable->onPointerUp += {this, &Balloon::LetGo};
  _draggable->onDestroyed += {this, &Balloon::Renew};
  _draggable->onRespawned += {this, &Balloon::RiseAgain};
  ListenToSockets();
  Rise();
}

void Balloon::ListenToSockets() {
  auto* handler = Get<DraggableSocketHandler>();
  if (handler) {
    handler->onReceivedBySocket += {this, &Balloon::RiseAboveHand};
    handler->onRemovedFromSocket += {this, &Balloon::RemovedFromSocket};
  }
  if (!mainSpriteRenderer) return;
  if (!_light) return Debug::LogError("Balloon requires a FlatLightReceiver in order to work", this);
  if (!handler) return Debug::LogError("Balloon requires a DraggableSocketHandler in order to work", this);
  handler->onOverSocketEnter += {this, &Balloon::GoToMouth};
  handler->onOverSocketExit += {this, &Balloon::LeaveMouth};
}

// --- what is in it ---

// Everything that follows from that.
void Balloon::ShowFilling() {
  // The first breath ends this state: with 2 needed the count is then 1, and the inflated picture
  // shows although IsInflated is still false.
  const bool isLimp =
      mainSpriteRenderer && !IsInflated() && currentCharacterBlowsNeeded == characterBlowsNeeded;
  // A new look is drawn when the picture goes from hidden to shown, so later breaths keep the
  // colour and the size reached.
  if (!isLimp && inflatedSpriteRenderer && !inflatedSpriteRenderer->object->IsActive()) ChooseLook();
  Show(mainSpriteRenderer, isLimp);
  Show(inflatedSpriteRenderer, !isLimp);
  Show(stringSpriteRenderer, inflatedWithHelium);

  _draggable->ignoreGravity = inflatedWithHelium;
  _draggable->kinematicWhenDown = !inflatedWithBreath;  // or it would not bounce
  _draggable->draggableRigidbody2D->gravityScale =
      inflatedWithBreath ? kBreathGravityScale : _draggable->gravityScale;
  if (Collider2D* base = _draggable->supportCollider) {
    base->material = inflatedWithBreath ? bounceMaterial : nullptr;
  }
}

void Balloon::ShowLimp(Sprite* picture) {
  if (mainSpriteRenderer) mainSpriteRenderer->sprite = picture;
}

void Balloon::ChooseLook() {
  if (Sprite* sprite = Random::Pick(inflatedSprites)) inflatedSpriteRenderer->sprite = sprite;
  const Color* color = Random::Pick(inflatedSpriteRendererColors);
  if (_light) _light->SetOriginalColor(inflatedSpriteRenderer, color ? *color : Color::kWhite, true);
  SetLocalScale(inflatedSpriteRenderer, kStartingInflateScale);
}

// Ends the scaling still under way and grows or shrinks at a speed, so the time follows from the
// distance: 0.4 to 1 at speed 1 takes 0.6 seconds. Without an inflated picture atTheEnd is still
// called, or the breathing would stop there.
void Balloon::ScaleInflated(float scale, float speed, Ease ease, void (Balloon::*atTheEnd)()) {
  _scaling->Kill();
  if (!inflatedSpriteRenderer) return Invoke(atTheEnd, 0);
  _scaling = Tweens::Scale(inflatedSpriteRenderer->transform, scale, 0)->SetSpeed(speed)->SetEase(ease);
  _scaling->onComplete += {this, atTheEnd};
}

// As it was at first.
void Balloon::Renew() {
  _rising->Kill();
  shouldBeDestroyed = inflatedWithBreath = false;
  // With no limp picture to show, it comes back full of helium.
  inflatedWithHelium = !mainSpriteRenderer;
  currentCharacterBlowsNeeded = characterBlowsNeeded;
  _draggable->ShowSprites();
  SetDefaultSprite();
  ShowFilling();
}

void Balloon::RiseAgain() {
  _draggable->CalculateColliders(true, true);
  Rise();
}

// --- at a mouth ---

void Balloon::GoToMouth(Socket* socket) {
  // Once _character is set, another mouth changes nothing until LeaveMouth clears it.
  if (_character || !socket->HasTag(SocketTagValues::CHARACTER_MOUTH())) return;
  _character = socket->object->GetAbove<CharacterController>();
  if (!_character) return;
  // A balloon full of breath also has a count of 0 but no helium, so it goes on to the breath that
  // bursts it.
  if (currentCharacterBlowsNeeded <= 0 && inflatedWithHelium) {
    Invoke(&Balloon::DeflateByCharacter, kDeflateDelay);
  } else {
    Invoke(&Balloon::BlowByCharacter, characterBlowDelay);
  }
}

void Balloon::LeaveMouth(Socket* socket) {
  if (!socket->HasTag(SocketTagValues::CHARACTER_MOUTH())) return;
  _character = nullptr;
  // A breath already in its tween still ends in EndBlow, which finds no character and plans no
  // further one.
  CancelInvoke(&Balloon::BlowByCharacter);
  CancelInvoke(&Balloon::DeflateByCharacter);
}

void Balloon::BlowByCharacter() {
  SoundManager::Play(characterBlowSound, {.target = transform});
  const int needed = currentCharacterBlowsNeeded--;
  if (currentCharacterBlowsNeeded == 0) inflatedWithBreath = true;
  // Must come before the size is read below, since the first breath lets ChooseLook set it to 0.4.
  ShowFilling();
  if (needed <= 0) return ScaleInflated(kBurstingScale, blowingSpeed, Ease::OutSine, &Balloon::EndBlow);
  const float scale = inflatedSpriteRenderer ? inflatedSpriteRenderer->transform->LocalScale().x : 1;
  // Each breath covers an equal share of what is left: with 2 needed it goes from 0.4 to 0.7, then
  // to 1.
  ScaleInflated(scale + (1 - scale) / float(needed), blowingSpeed, Ease::OutBack, &Balloon::EndBlow);
}

void Balloon::EndBlow() {
  if (currentCharacterBlowsNeeded < 0) return Pop();
  if (!_draggable->IsInHand()) _draggable->CalculateColliders(true, true);
  // At 0 the breathing stops by itself; it takes another visit to a mouth to reach -1 and burst.
  if (_character && currentCharacterBlowsNeeded > 0) Invoke(&Balloon::BlowByCharacter, characterBlowDelay);
}

void Balloon::DeflateByCharacter() {
  SoundManager::Play(characterDeflateSound, {.target = transform});
  if (CharacterFace* face = _character->Face()) face->SetEmotionPitchOffset(kEmotionPitchOffset);
  inflatedWithHelium = false;
  // The count is not back at characterBlowsNeeded yet, so the inflated picture stays to be seen
  // shrinking; the limp one returns with Renew.
  ShowFilling();
  ScaleInflated(kStartingInflateScale, 2 * blowingSpeed, Ease::OutSine, &Balloon::EndDeflating);
}

void Balloon::EndDeflating() {
  Get<DraggableSocketHandler>()->DiscardFromCurrentSocket(true);
  Renew();
  _draggable->CalculateColliders(true, true);
}

// --- with helium ---

void Balloon::BlowByMachine() {
  SoundManager::Play(machineBlowSound, {.target = transform});
  // EndFilling switches it on again and measures it at the new size.
  _draggable->draggableCollider->SetEnabled(false);
  currentCharacterBlowsNeeded = -1;
  inflatedWithHelium = true;
  ShowFilling();
  ScaleInflated(1, 2 * blowingSpeed, Ease::Linear, &Balloon::EndFilling);
}

void Balloon::EndFilling() {
  _draggable->draggableCollider->SetEnabled(true);
  _draggable->CalculateColliders(true, true);
  // Out of the socket first, as Rise does nothing below one.
  if (auto* handler = Get<DraggableSocketHandler>()) handler->DiscardFromCurrentSocket(true);
  if (!_draggable->IsInHand()) Rise();  // a finger may have pulled it off the machine
}

// Unless somebody or something holds it.
void Balloon::Rise() {
  const Room* room = CurrentRoom();
  if (!room || !inflatedWithHelium || object->GetAbove<Socket>(Inactive::Include)) return;
  _rising->Kill();
  _draggable->Rest();
  transform->SetParent(nullptr);
  if (_draggable->sortingGroup) _draggable->sortingGroup->sortingOrder = kFlyingOrder;

  if (room->environmentType == EnvironmentType::Indoors) {
    // How far the collider reaches above the pivot. With a limit at 5 and a reach of 0.8 the pivot
    // stops at 3.2, so the top hangs 1 below the ceiling.
    const float top = _draggable->draggableCollider->WorldBounds().Max().y - transform->Position().y;
    _rising = Tweens::MoveY(transform, room->UpperLimit - kInteriorRoomYOffset - top, 0)
                  ->SetSpeed(kIndoorRisingSpeed)
                  ->SetEase(Ease::OutBounce);
  } else {
    // Set at once, so a save during the flight removes it; Caught takes this back.
    shouldBeDestroyed = true;
    _rising = Tweens::MoveY(transform, room->UpperLimit + kAboveTheView, 0)
                  ->SetSpeed(kRisingSpeed)
                  ->SetEase(Ease::InSine);
    _rising->onComplete += {this, &Balloon::DestroyDraggable};
  }
}

void Balloon::Caught() {
  _rising->Kill();
  shouldBeDestroyed = false;
}

// In the hand it stays as large as it was taken: it grows away from the mouth, and would not find back there.
void Balloon::LetGo() {
  _draggable->CalculateColliders(true, true);
  Rise();
}

void Balloon::RemovedFromSocket() {
  if (!_draggable->IsInHand()) Rise();
}

void Balloon::RiseAboveHand(Socket* socket) {
  if (!inflatedWithHelium) return;
  auto* character = socket->object->GetAbove<CharacterController>();
  if (!character) return;
  for (const CharacterHandPosition& hand : characterHandPositions) {
    // An age that is not listed leaves it where the socket put it.
    if (hand.characterAge == character->characterData->age) {
      Start(TakeHandPosition(character, hand.inHandLocalPosition));
    }
  }
}

// After the socket has put it into its place.
Routine Balloon::TakeHandPosition(Ref<CharacterController> character, Vector2 place) {
  co_await EndOfFrame();
  transform->SetLocalPosition(place);
  // The character may be gone after the wait.
  const Limbs* limbs = character ? character->object->GetBelow<Limbs>() : nullptr;
  if (limbs && limbs->limbs.size() > 2) {
    transform->SetLocalAngle(std::abs(limbs->limbs[2].defaultRotation));
  }
}

// --- gone ---

void Balloon::PopIfInflated() {
  if (IsInflated()) Pop();
}

void Balloon::Pop() {
  inflatedWithBreath = inflatedWithHelium = false;
  // A save within the next half second then finishes the job instead of storing a burst balloon.
  shouldBeDestroyed = true;
  SoundManager::Play(popSound, {.is3D = false});
  if (particleSystemEntity) particleSystemEntity->Play();
  if (auto* input = Find<InputManager>()) input->DropInput(_draggable);
  for (TweenHandle* tween : {&_scaling, &_rising}) {
    if (*tween) (*tween)->Kill();
  }
  _draggable->HideSprites();
  _draggable->SetEnabled(false);  // nobody can hold what is left of it
  _draggable->draggableRigidbody2D->simulated = false;
  Invoke(&Balloon::DestroyDraggable, kPopDuration);
}

void Balloon::DestroyDraggable() {
  // A save can come here before the call that Pop has planned, which would otherwise destroy it
  // twice.
  CancelInvoke(&Balloon::DestroyDraggable);
  // One that has nowhere to come back to is limp again.
  _draggable->SetEnabled(true);
  // Pop switched this off, and the object may respawn for further use.
  _draggable->draggableRigidbody2D->simulated = true;
  _draggable->DestroyMe(false, true, true);
}

void Balloon::DestroyBeforeSave() {
  if (shouldBeDestroyed) DestroyDraggable();
}
