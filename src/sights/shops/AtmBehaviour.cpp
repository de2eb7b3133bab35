/*
 * Runs a cash machine as a chain of steps, each set off by a tap, a delay or the end of a
 * movement. Taps wake it and fill in the stars; the receipt, the notes and the way back to sleep
 * then follow by themselves. _tapCount decides what a tap means, and the collider is switched off
 * during the steps in which taps must not count. ShowWelcome puts the machine back to its first
 * state, at the start and before a save.
 */
#include "sights/shops/AtmBehaviour.h"

#include "engine/physics/Collider2D.h"
#include "engine/time/Random.h"
#include "framework/actions/ActionTransform.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr int kCodeLength = 4, kMostNotes = 3;
// Seconds.
constexpr float kWaking = 1.5f, kThinking = 1.5f, kUntilMoney = 2, kBetweenNotes = 1, kUntilAsleep = 0.5f;

}  // namespace

void AtmBehaviour::OnStart() {
  _clickable = Get<Clickable>();
  if (_clickable) _clickable->onPointerTap += {this, &AtmBehaviour::TakeTap};
  BeforeSave({this, &AtmBehaviour::ShowWelcome});
  ShowWelcome();
}

void AtmBehaviour::ShowWelcome() {
  // Pending steps go first, or one could run later against the counters cleared below.
  CancelInvokes();
  for (ActionSpriteAnimator* screen : {turnOnAnimator.Get(), turnOffAnimator.Get(), sleepAnimator.Get()}) {
    screen->Pause();
    screen->Display(0, 0);
  }
  WaitForSlot(false);
  _tapCount = _moneySpawnValue = _moneyCount = 0;
  SetStars(0);
  ListenToFingers(true);
  ShowOnly(sleepAnimator);
  sleepAnimator->Execute();
}

void AtmBehaviour::TakeTap() {
  ++_tapCount;
  if (_tapCount == 1) return TurnOn();
  if (_tapCount <= 1 + kCodeLength) AddPasswordOnScreen();
}

// The machine may still be on its way to sleep.
void AtmBehaviour::TurnOn() {
  // TurnOff lets taps in while its animation still runs. If these steps were left out, GrowTired
  // or FallAsleep could bring up the sleep screen in the middle of the new visit.
  CancelInvoke(&AtmBehaviour::FallAsleep);
  sleepAnimator->Pause();
  turnOffAnimator->OnAnimationExecuteEnd -= {this, &AtmBehaviour::GrowTired};
  turnOffAnimator->Pause();
  turnOffAnimator->Display(0, 0);
  ListenToFingers(false);
  ShowOnly(turnOnAnimator);
  turnOnAnimator->Execute();
  Invoke(&AtmBehaviour::HideTurnOnScreenAndEnablePin, kWaking);
}

void AtmBehaviour::HideTurnOnScreenAndEnablePin() {
  turnOnAnimator->rewindOnStart = true;
  ShowOnly(pinSr);
  ListenToFingers(true);
}

void AtmBehaviour::AddPasswordOnScreen() {
  SetStars(_tapCount - 1);
  // Tap 3 shows two stars and waits for more; tap 5 shows the fourth and moves on.
  if (_tapCount <= kCodeLength) return;
  ListenToFingers(false);
  Invoke(&AtmBehaviour::HidePinScreenAndSpawnItems, kThinking);
}

void AtmBehaviour::HidePinScreenAndSpawnItems() {
  SetStars(0);
  ShowOnly(turnOffAnimator);
  SpawnReceipt();
  // One is added because the upper end is left out: the result is 1, 2 or 3.
  _moneySpawnValue = Random::Range(1, kMostNotes + 1);
  Invoke(&AtmBehaviour::SpawnMoney, kUntilMoney);
}

void AtmBehaviour::SpawnReceipt() { receiptSpawner->SpawnItem(); }

void AtmBehaviour::SpawnMoney() {
  moneySpawner->SpawnItem();
  // The end of the slot's movement calls GiveNextNote; without a slot it is called at once, so the
  // chain does not stall.
  if (!WaitForSlot(true)) GiveNextNote();
}

// Answers whether its slot moves. Otherwise there is nothing to wait for.
bool AtmBehaviour::WaitForSlot(bool wait) {
  auto* slot = moneySpawner->Get<ActionTransform>();
  if (slot) slot->m_transform.OnExecuteEnd.Listen(wait, {this, &AtmBehaviour::GiveNextNote});
  return slot;
}

void AtmBehaviour::GiveNextNote() {
  // SpawnMoney listens anew for each note, so one movement counts one note.
  WaitForSlot(false);
  // For two notes, 1 < 2 asks for another after a second; then 2 < 2 fails and the machine turns
  // off.
  if (++_moneyCount < _moneySpawnValue) return Invoke(&AtmBehaviour::SpawnMoney, kBetweenNotes);
  TurnOff();
}

void AtmBehaviour::TurnOff() {
  _tapCount = _moneySpawnValue = _moneyCount = 0;
  ListenToFingers(true);
  turnOffAnimator->OnAnimationExecuteEnd += {this, &AtmBehaviour::GrowTired};
  turnOffAnimator->Execute();
}

void AtmBehaviour::GrowTired() {
  turnOffAnimator->OnAnimationExecuteEnd -= {this, &AtmBehaviour::GrowTired};
  Invoke(&AtmBehaviour::FallAsleep, kUntilAsleep);
}

void AtmBehaviour::FallAsleep() {
  turnOffAnimator->Display(0, 0);
  ShowOnly(sleepAnimator);
  sleepAnimator->Execute();
}

// --- its parts ---

void AtmBehaviour::ShowOnly(const Component* screen) {
  for (const Component* one :
       std::initializer_list<const Component*>{turnOnAnimator, turnOffAnimator, sleepAnimator, pinSr}) {
    // The component itself is compared, not its renderer, so callers pass an animator or pinSr.
    if (auto* picture = one->Get<SpriteRenderer>()) picture->SetEnabled(one == screen);
  }
}

void AtmBehaviour::ListenToFingers(bool listen) {
  if (_clickable) Switch(_clickable->clickableCollider, listen);
}

void AtmBehaviour::SetStars(int count) {
  if (auto* stars = textGuid.Get<TextMesh>()) stars->text.assign(std::size_t(count), '*');
}
