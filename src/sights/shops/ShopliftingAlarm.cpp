#include "sights/shops/ShopliftingAlarm.h"

#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"
#include "sights/shops/Product.h"
#include "town/components/EventDelayer.h"

namespace {

constexpr float kUntilSecondLook = 2, kUntilDark = 0.15f;  // seconds

}  // namespace

void ShopliftingAlarm::OnStart() {
  if (zone) zone->onDraggableEnter += {this, &ShopliftingAlarm::LookForStolenThings};
  BeforeSave({this, &ShopliftingAlarm::Rest});
  Invoke(&ShopliftingAlarm::BeReady, 0);  // after the animations, which begin with a picture
}

bool ShopliftingAlarm::IsStolen(const Component* thing) const {
  return IsProduct(thing, keyTag) && !IsPaidFor(thing);
}

void ShopliftingAlarm::LookForStolenThings(ZoneEventData*, DraggableEventData* event) {
  if (_alarm.IsRunning()) return;
  const auto isStolen = [this](const Draggable* thing) { return IsStolen(thing); };
  if (event->draggable->object->VisitBelow<Draggable>(isStolen)) _alarm = Start(SoundAlarm());
}

Routine ShopliftingAlarm::SoundAlarm() {
  SetHowling(true);
  co_await Seconds{kUntilSecondLook};
  if (CCTV) CCTV->Execute();
  co_await Seconds{std::max(alarmTime - kUntilSecondLook, 0.0f)};
  SetHowling(false);
  co_await Seconds{kUntilDark};
  BeReady();
}

void ShopliftingAlarm::SetHowling(bool on) {
  if (collToDeactivate) collToDeactivate->SetEnabled(!on);
  if (CCTV && on) {
    if (auto* pauses = CCTV->Get<EventDelayer>()) pauses->StopDelay(0);
    CCTV->Execute();
  }
  using After = ActionSpriteAnimator::AnimCompleteActions;
  if (alarmLight) alarmLight->endBehaviour = on ? After::Loop : After::Stop;
  Switch(alarmSound, on);
  Switch(alarmLight, on);
}

void ShopliftingAlarm::BeReady() {
  if (alarmLight) {
    alarmLight->Pause();
    alarmLight->lastCommand = {};  // or the next visit would begin with it
    if (auto* light = alarmLight->Get<SpriteRenderer>()) light->sprite = nullptr;
  }
  if (!CCTV) return;
  if (auto* pauses = CCTV->Get<EventDelayer>()) pauses->StartDelay(0);
}

void ShopliftingAlarm::Rest() {
  if (!_alarm.IsRunning()) return;
  _alarm.Stop();
  SetHowling(false);
  BeReady();
}
