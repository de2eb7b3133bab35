/*
 * Lets whoever sits in the chair choose a sticker and puts it on their face. Sitting down or
 * leaving goes through Begin, which resets the choice and switches buttons and screen. The start
 * button begins a short wait, after which a copy of the template gets the chosen picture and is
 * offered to the face's socket. isRunning is true both at work and while the machine is off, so
 * one check blocks the buttons in either state.
 */
#include "sights/shops/FaceStickerMachine.h"

#include "engine/objects/Copy.h"
#include "engine/physics/Collider2D.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/utility/ListExtensions.h"
#include "town/characters/CharacterController.h"

void FaceStickerMachine::OnStart() {
  nextSticker->onPointerTap += {this, &FaceStickerMachine::ShowNextSticker};
  previousSticker->onPointerTap += {this, &FaceStickerMachine::ShowPreviousSticker};
  startStickerMachine->onPointerTap += {this, &FaceStickerMachine::StartMachine};
  chairSocket->onReceivedHandlerBase += {this, &FaceStickerMachine::LookWhoSits};
  chairSocket->onRemovedHandlerBase += {this, &FaceStickerMachine::LoseGuest};
  // Somebody may be in the chair already, and no event would tell of them.
  LookWhoSits();
}

// --- the chair ---

void FaceStickerMachine::LookWhoSits() {
  const auto guests = GuestsOf(*chairSocket);
  // A guest without a CharacterController counts as an empty chair.
  Begin(guests.empty() ? nullptr : guests.front()->Get<CharacterController>());
}

void FaceStickerMachine::LoseGuest(SocketHandlerBase*) { Begin(nullptr); }

void FaceStickerMachine::Begin(CharacterController* who) {
  characterController = who;
  curentStickerIndex = 0;
  ToggleClickables(who);
  ToggleScreen(who);
}

// --- the screen ---

void FaceStickerMachine::Show(int step) {
  if (isRunning) return;
  Step(step);
  ShowStickerOnScreen();
}

void FaceStickerMachine::Step(int step) {
  // The public index methods come straight here: they move the choice even while the machine
  // works, and do not redraw the screen.
  curentStickerIndex = Around(curentStickerIndex + step, stickers.size());
}

void FaceStickerMachine::ShowStickerOnScreen() {
  const FaceSticker* sticker = At(stickers, curentStickerIndex);
  // With no stickers the screen keeps what it shows.
  if (!sticker) return;
  if (sticker->sprite) frontScreenRenderer->sprite = sticker->sprite;
  if (applyOffsetOnScreen) frontScreenRenderer->transform->SetLocalPosition(Vector3(sticker->adultOffset));
}

void FaceStickerMachine::ToggleScreen(bool isOn) {
  isRunning = !isOn;
  backScreenRenderer->sprite = isOn ? screenOn : screenOff;
  if (isOn) return ShowStickerOnScreen();
  // The front would otherwise still show the last sticker over the dark screen.
  frontScreenRenderer->sprite = screenOff;
}

void FaceStickerMachine::ToggleClickables(bool value) {
  for (Clickable* button : {nextSticker.Get(), previousSticker.Get(), startStickerMachine.Get()}) {
    button->SetEnabled(value);
    Switch(button->clickableCollider, value);  // or the machine stays silent
  }
}

// --- at work ---

void FaceStickerMachine::StartMachine() {
  if (!characterController || isRunning) return;
  onMachineStart.Invoke();
  isRunning = true;
  Invoke(&FaceStickerMachine::ApplySticker, kWorkTime);
}

void FaceStickerMachine::ApplySticker() {
  // The guest may have left during the wait; then no sticker is made.
  Socket* face = characterController ? characterController->socketData.face.Get() : nullptr;
  SceneObject* sticker = face ? CreateFaceSticker() : nullptr;
  if (sticker) face->TryToReceive(sticker);
  // With an empty chair the machine stays blocked, as when it is off.
  isRunning = !characterController;
  // Comes even if no sticker was made, so whatever onMachineStart began can end.
  onMachineEnd.Invoke();
}

SceneObject* FaceStickerMachine::CreateFaceSticker() const {
  const FaceSticker* look = At(stickers, curentStickerIndex);
  if (!look) return nullptr;
  SceneObject* sticker = CopyAsTemplate(faceMaskTemplate);
  if (auto* picture = sticker->GetBelow<SpriteRenderer>()) {
    const bool isAdult = characterController->Age() == CharacterAge::Adult;
    picture->sprite = look->sprite;
    // The offset moves the picture inside the thing, not the thing itself, so one template fits
    // both ages.
    picture->transform->SetLocalPosition(Vector3(isAdult ? look->adultOffset : look->childOffset));
  }
  sticker->transform->SetLocalPosition(spawnPosition->Position());
  BringToLife(sticker);
  return sticker;
}
