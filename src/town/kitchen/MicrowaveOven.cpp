/*
 * Heats what lies in a socket while a countdown runs: the socket travels round in small steps, and
 * suitable food changes its look after a delay. Receive and Lose keep track of the item, its metal
 * and its swap, and StartHeating reads these to choose particles, sound and swap. The door pauses
 * and resumes heating and countdown together while isOn stays true. The end of the countdown and a
 * press of the button on a running oven both lead to StopMicrowave.
 */
#include "town/kitchen/MicrowaveOven.h"

#include <cmath>

#include "engine/physics/BoxCollider2D.h"
#include "engine/tween/Tweens.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/interaction/Zone.h"
#include "framework/utility/Debug.h"
#include "framework/utility/TextExtensions.h"

namespace {

// So 36 short straight moves make one round.
constexpr float kStep = 10;         // degrees
constexpr float kTurnSpeed = 0.2f;  // world units per second

}  // namespace

// --- life ---

void MicrowaveOven::OnStart() {
  // Receive measures items against this collider, so without it no handler is connected.
  if (!socket->zone || !As<BoxCollider2D>(socket->zone->zoneCollider.Get())) {
    return Debug::LogError("The zone of the socket needs a BoxCollider2D: " + socket->object->name, this);
  }
  if (std::exchange(firstStart, false)) {
    intToSpritesConverter.digitalNumberSprites = digitalSprites;
    intToSpritesConverter.digitalNumberSpriteRenderers = digitalSpriteRenderers;
    intToSpritesConverter.hostComponent = this;
  }
  intToSpritesConverter.CountDownFinished += {this, &MicrowaveOven::StopMicrowave};
  socket->onReceivedHandlerBase += {this, &MicrowaveOven::Receive};
  socket->onRemovedHandlerBase += {this, &MicrowaveOven::Lose};
  if (buttonClickable) buttonClickable->onPointerTap += {this, &MicrowaveOven::PressButton};
  if (doorClickable) doorClickable->onPointerTap += {this, &MicrowaveOven::ToggleDoorAnimator};
  // If the door is open, heating waits until SetDoorOpen(false) resumes it.
  if (isOn && !IsDoorOpen()) ResumeMicrowave();
}

// --- running ---

void MicrowaveOven::PressButton() {
  if (_taps.IsFirst()) ToggleMicrowave();
}

void MicrowaveOven::StartMicrowave() {
  isOn = true;
  StartHeating();
  Switch(buttonAnimator, true);
  // With a door animator this passes through ResumeMicrowave, since isOn is already true, so
  // Resumed is invoked before Started. The countdown begins only afterwards, with its full
  // duration.
  SetDoorOpen(false);
  intToSpritesConverter.StartCountDown(workingDuration);
  Started.Invoke();
}

void MicrowaveOven::StopMicrowave() {
  isOn = false;
  StopHeating();
  Switch(buttonAnimator, false);
  intToSpritesConverter.ResetCountDown();
  Stopped.Invoke();
  SoundManager::Play(finishSound, {.target = transform});
}

void MicrowaveOven::PauseMicrowave() {
  // The door calls this for an idle oven too, which must not report a pause.
  if (!isOn) return;
  StopHeating();
  intToSpritesConverter.PauseCountDown();
  Paused.Invoke();
}

void MicrowaveOven::ResumeMicrowave() {
  if (!isOn) return;
  StartHeating();
  intToSpritesConverter.ResumeCountDown();
  Resumed.Invoke();
}

void MicrowaveOven::ToggleDoorAnimator() { SetDoorOpen(!IsDoorOpen()); }

void MicrowaveOven::SetDoorOpen(bool open) {
  // Without an animator there is no door to wait for, so nothing is paused or resumed.
  if (!doorAnimator) return;
  Switch(doorAnimator, open);
  SoundManager::Play(open ? openDoorSound : closeDoorSound, {.target = transform});
  open ? PauseMicrowave() : ResumeMicrowave();
}

void MicrowaveOven::StartHeating() {
  // Clears the turn, particles, delayed swap and sound of an earlier start, so that starting twice
  // does not double them.
  StopHeating();
  if (currentItemInSocket) {
    Turn();
    (metalInside ? metalPsEntity : smokePsEntity)->Play();
  }
  if (microwaveableActionSceneObjectSwap) {
    // A pause cancels this call and resuming sets it anew, so the 2 seconds have to pass without a
    // break: a door opened after 1.5 starts the wait over.
    Invoke(&MicrowaveOven::TriggerMicrowaveablebeActionSwap, kMicrowaveableFoodDelay);
  }
  _humming.Play(metalInside ? workingWithMetalSound : workingSound, this);
}

void MicrowaveOven::StopHeating() {
  StopRotating();
  smokePsEntity->Stop();
  metalPsEntity->Stop();
  CancelInvoke(&MicrowaveOven::TriggerMicrowaveablebeActionSwap);
  _humming.Stop();
}

void MicrowaveOven::TriggerMicrowaveablebeActionSwap() { Switch(microwaveableActionSceneObjectSwap, true); }

// --- what is in it ---

// A turning plate is seen from the side.
void MicrowaveOven::Turn() {
  angle += kStep;
  const float radians = angle * kPi / 180;
  // Angle 0 is the resting place. With a vertical offset of 0.1, 90 degrees gives the full
  // sideways offset at height 0, and 180 gives x 0 at height -0.1.
  const Vector3 next{std::sin(radians) * std::abs(maxMovingOffset),
                     std::cos(radians) * socketYPositionOffset};
  _turn = Tweens::MoveLocal(socket->transform, next, 0)->SetSpeed(kTurnSpeed)->SetEase(Ease::Linear);
  // Each finished step begins the next, so the round has no end of its own and lasts until
  // StopRotating kills the tween.
  _turn->onComplete += {this, &MicrowaveOven::Turn};
}

void MicrowaveOven::Receive(SocketHandlerBase* handler) {
  const auto* item = handler->Get<Draggable>();
  if (!item) return;
  FindSwap(item);
  using Sound = SoundManager::DefaultDropSounds;
  metalInside = item->dropSound == Sound::Metal || item->dropSound == Sound::LightMetal;
  const Collider2D* place = socket->zone->zoneCollider;
  const Collider2D* own = item->draggableCollider;
  const Vector3 position = item->transform->LocalPosition();
  // Lines up both colliders sideways: a zone offset of 0.5 and an item offset of 0.2 put the item
  // at x 0.3. Height and depth stay as they were.
  item->transform->SetLocalPosition({place->Offset().x - own->Offset().x, position.y, position.z});
  angle = 0;
  currentItemInSocket = handler;
  // The room between the left edges: an item edge at 2 and a zone edge at 0.5 give 1.5. An item
  // wider than the zone can make this negative, which is why Turn takes the absolute value.
  maxMovingOffset = own->WorldBounds().Min().x - place->WorldBounds().Min().x;
}

void MicrowaveOven::FindSwap(const Draggable* item) {
  const bool hasTag = KeyTag::AreEqual(item->keyTag, microwaveableDraggableKeyTag);
  auto* words = item->Get<DataHolderString>();
  // Either the tag or a stored text with the tag's name is enough. Other things leave here without
  // a warning, as they need no swap.
  if (!hasTag && !(words && words->ValueExists(microwaveableDraggableKeyTag->name, true))) return;
  microwaveableActionSceneObjectSwap = item->Get<ActionSceneObjectSwap>();
  if (microwaveableActionSceneObjectSwap) return;
  Debug::LogWarning(Debug::Message(item).text + " draggable has the microwaveable " +
                        (hasTag ? "keyTag" : "string") + " but it doesn't have an ActionSceneObjectSawp",
                    item);
}

void MicrowaveOven::Lose() {
  StopRotating();
  angle = 0;
  // This is the spot for angle 0, so the next item begins its round from there without a jump.
  socket->transform->SetLocalPosition({0, socketYPositionOffset, 0});
  currentItemInSocket = nullptr;
  microwaveableActionSceneObjectSwap = nullptr;
  metalInside = false;
}
