/*
 * Runs taps that pour a coloured stream for a limited time and fill the cup in their socket.
 * Starting a tap sets off a timer, a sound and particles; then RunInto looks for a cup, lends it
 * the stream and starts to fill it. Timer and filling both end in StopTap, whichever is done
 * first. A cup that comes or goes meanwhile changes the sound, the stream and the filling, but not
 * the timer.
 */
#include "town/kitchen/LiquidPouringMachine.h"

#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"
#include "framework/utility/Debug.h"
#include "framework/utility/ListExtensions.h"

// --- life ---

void LiquidPouringMachine::OnStart() {
  BeforeSave({this, &LiquidPouringMachine::TakeStreamsBack}, {this, &LiquidPouringMachine::PlayOn});
  // The handlers below keep references to the taps themselves, so juiceTaps must not grow or
  // shrink once this has run.
  for (JuiceTap& tap : juiceTaps) {
    tap.owner = this;
    tap.particleSystem->ChangeColor(tap.color);
    LentStream::PutBefore(tap.particleSystem, tap.socket);
    if (tap.clickable) tap.clickable->onPointerDown += {this, [this, &tap] { ToggleTap(tap); }};
    tap.socket->onReceivedHandlerBase +=
        {this, [this, &tap](const SocketHandlerBase* item) { Receive(tap, item); }};
    tap.socket->onRemovedHandlerBase += {this, [this, &tap] { Lose(tap); }};
    // StartTap does nothing for a tap that is on, so the stored flag is cleared before the tap
    // starts anew.
    if (std::exchange(tap.isOn, false)) StartTap(tap);  // it ran when the child left
  }
}

void LiquidPouringMachine::TakeStreamsBack() {
  for (JuiceTap& tap : juiceTaps) tap._running.stream.TakeBack();
}

void LiquidPouringMachine::PlayOn() {
  // Taps that are off or have no cup are passed over in RunInto, so only streams in use are lent
  // again.
  for (JuiceTap& tap : juiceTaps) RunInto(tap);
}

void LiquidPouringMachine::OnDestroy() {
  for (JuiceTap& tap : juiceTaps) tap._running.stream.End();
}

// --- a tap ---

void LiquidPouringMachine::StartTap(JuiceTap& tap) {
  if (tap.isOn) return;
  Tell(tap.BeginPouring, tap.OnBeginPouring, &tap);
  // Set before RunInto, which ignores a tap that is off. RunInto comes last because a full cup can
  // shut the tap within it, and StopTap then has to find the timer, sound and particles already
  // going.
  tap.isOn = true;
  tap._running.work = Start(Work(&tap));
  PlaySound(tap);
  tap.particleSystem->Play();
  RunInto(tap);
}

void LiquidPouringMachine::StopTap(JuiceTap& tap) {
  if (!tap.isOn) return;
  // Either routine may have led here, so both are stopped: a timer left over from a full cup would
  // cut the next run short.
  tap._running.work.Stop();
  tap._running.filling.Stop();
  tap._running.sound.Stop();
  Tell(tap.EndPouring, tap.OnEndPouring, &tap);
  tap.particleSystem->Stop();
  tap.isOn = false;
}

Routine LiquidPouringMachine::Work(JuiceTap* tap) {
  // The time counts from StartTap, and a cup does not renew it: with 5 seconds, a cup that comes
  // after 3 is filled for 2 at most.
  co_await Seconds{workDuration};
  StopTap(*tap);
}

// --- and its cup ---

void LiquidPouringMachine::RunInto(JuiceTap& tap) {
  const std::vector<SocketHandlerBase*> guests = GuestsOf({tap.socket});
  auto* cup = tap.isOn && !guests.empty() ? guests.front()->object->GetBelow<LiquidItem>() : nullptr;
  if (!cup) return;
  tap._running.stream.Lend(this, tap.particleSystem, cup);
  // Without this, two routines could fill at once.
  tap._running.filling.Stop();
  tap._running.filling = Start(FillCup(&tap, cup));
}

// Below it may stand a full cup: then the tap is shut again before Start returns.
Routine LiquidPouringMachine::FillCup(JuiceTap* tap, Ref<LiquidItem> cup) {
  // The colour is passed as a pointer into the tap, which therefore has to outlast the wait.
  co_await cup->KeepChanging(fillingSpeed, &tap->color);
  StopTap(*tap);
}

void LiquidPouringMachine::Receive(JuiceTap& tap, const SocketHandlerBase* item) {
  if (!tap.isOn) return;
  const auto* thing = item->Get<Draggable>();
  if (thing && thing->isRespawning) return StopTap(tap);
  PlaySound(tap);
  RunInto(tap);
}

void LiquidPouringMachine::Lose(JuiceTap& tap) {
  tap._running.filling.Stop();
  tap._running.stream.TakeBack();
  // The tap itself runs on until its time is up.
  if (tap.isOn) PlaySound(tap);
}

void LiquidPouringMachine::PlaySound(JuiceTap& tap) {
  const bool hasCup = !GuestsOf({tap.socket}).empty();
  tap._running.sound.Play(hasCup ? tap.withCupPouringSound : tap.withoutCupPouringSound, this);
}

// --- by number, for designers ---

LiquidPouringMachine::JuiceTap* LiquidPouringMachine::Tap(int index) {
  JuiceTap* tap = At(juiceTaps, index);
  if (!tap) Debug::LogCat("There is no juiceTap with this index: ", index);
  return tap;
}

void LiquidPouringMachine::StartTap(int index) {
  if (JuiceTap* tap = Tap(index)) StartTap(*tap);
}

void LiquidPouringMachine::StopTap(int index) {
  if (JuiceTap* tap = Tap(index)) StopTap(*tap);
}

void LiquidPouringMachine::StartAllTaps() {
  // StartTap passes over taps that already run, so their time is not renewed.
  for (JuiceTap& tap : juiceTaps) StartTap(tap);
}

void LiquidPouringMachine::StopAllTaps() {
  for (JuiceTap& tap : juiceTaps) StopTap(tap);
}

void LiquidPouringMachine::SetJuiceTapColor(int index, Color newColor) {
  JuiceTap* tap = Tap(index);
  if (!tap) return;
  tap->color = newColor;
  if (tap->particleSystem) tap->particleSystem->ChangeColor(newColor);
}

void LiquidPouringMachine::SetEveryJuiceTapColor(Color newColor) {
  for (JuiceTap& tap : juiceTaps) tap.particleSystem->ChangeColor(newColor);
}
