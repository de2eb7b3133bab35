#include "sights/appliances/FirePlace.h"

#include "engine/physics/Rigidbody2D.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/SocketGuests.h"
#include "framework/rooms/BeforeSave.h"

namespace {

constexpr float kDoesNotBurn = -1;  // in place of the time at which a log was lit

float BurningTime() { return float(Time::Now()); }
bool Burns(const FirePlace::Log& log) { return log.startTime >= 0; }
bool HasBurntDown(const FirePlace::Log& log) {
  return Burns(log) && BurningTime() - log.startTime >= log.remainingTime;
}

}  // namespace

void FirePlace::OnCreate() { BeforeSave({this, &FirePlace::Rest}); }

void FirePlace::OnStart() {
  for (Log& log : logs) log.startTime = kDoesNotBurn;  // game time begins anew with each start of the game
  if (clickable) clickable->onPointerTap += {this, &FirePlace::SwitchFire};
  if (socket) {
    socket->onReceivedHandlerBase += {this, &FirePlace::Receive};
    socket->onRemovedHandlerBase += {this, &FirePlace::Remove};
  }
  for (SocketHandlerBase* item : GuestsOf({socket})) HearTapsOn(item, true);
  if (fireIsOn) LightAll();
}

void FirePlace::OnUpdate() {
  const auto log = std::ranges::find_if(logs, HasBurntDown);
  if (log != logs.end()) BurnDown(*log);
}

// --- the fire ---

void FirePlace::SwitchFire() {
  if (workingWhenFull) return;
  GuestsOf({socket}).empty() ? EndFlames() : ToggleFire();
}

// Logs lie in front of the hearth and catch its taps.
void FirePlace::HearTapsOn(SocketHandlerBase* item, bool hear) {
  if (auto* log = item->Get<Draggable>()) log->onPointerTap.Listen(hear, {this, &FirePlace::SwitchFire});
}

void FirePlace::ToggleFire() {
  if (fireIsOn) {
    PutOut();
    return onFireOff.Invoke();
  }
  fireIsOn = true;
  if (!firePsControl.empty()) Switch(firePsControl[0], true);
  Switch(fireAudioControl, true);
  LightAll();
  onFireOn.Invoke();
}

void FirePlace::PutOut() {
  EndFlames();
  NoteWhatIsLeft();
  for (Log& log : logs) log.startTime = kDoesNotBurn;
}

// Only the flames end: a log that was taken out burns on.
void FirePlace::EndFlames() {
  fireIsOn = false;
  for (ActionParticleSystemControl* particles : firePsControl) Switch(particles, false);
  Switch(fireAudioControl, false);
}

// --- the logs ---

void FirePlace::Receive(SocketHandlerBase* item) {
  HearTapsOn(item, true);
  // A bundle falls apart.
  const auto* bundle = As<DraggableSocketHandler>(item);
  if (bundle && !bundle->snapModules.empty() && bundle->snapModules.front().transform) {
    for (Draggable* part : bundle->snapModules.front().transform->object->AllBelow<Draggable>()) {
      part->BeginFall();
    }
  }
  if (fireIsOn) {
    if (firePsControl.size() > 1) Switch(firePsControl[1], true);
    StartBurningLog(item->Get<Draggable>());
  }
  if (workingWhenFull && !fireIsOn && socket->IsFull()) ToggleFire();
}

void FirePlace::Remove(SocketHandlerBase* item) {
  HearTapsOn(item, false);
  if (!workingWhenFull || !fireIsOn) return;
  ToggleFire();
  Switch(item->Get<ActionParticleSystemControl>(), true);
}

void FirePlace::LightAll() {
  for (SocketHandlerBase* item : GuestsOf({socket})) StartBurningLog(item->Get<Draggable>());
}

void FirePlace::StartBurningLog(Draggable* item) {
  if (!item) return;
  auto log = std::ranges::find(logs, item, [](const Log& one) { return one.draggable.Get(); });
  if (log == logs.end()) log = logs.insert(log, {item, kDoesNotBurn, destroyDelayTime, this});
  if (!Burns(*log)) log->startTime = BurningTime();
}

// The logs burn on: a child may go on playing after a save.
void FirePlace::NoteWhatIsLeft() {
  const float now = BurningTime();
  for (Log& log : logs) {
    if (Burns(log)) log.remainingTime -= now - std::exchange(log.startTime, now);
  }
}

// At the next visit, nothing would put out a fire whose logs are gone.
void FirePlace::Rest() {
  NoteWhatIsLeft();
  if (fireIsOn && socket && GuestsOf(*socket).empty()) EndFlames();
}

void FirePlace::BurnDown(const Log& log) {
  const Ref<Draggable> item = log.draggable;
  logs.erase(logs.begin() + (&log - logs.data()));
  if (item) item->DestroyMe(false, false, true);
  if (fireIsOn && (workingWhenFull || GuestsOf(*socket).empty())) PutOut();
}
