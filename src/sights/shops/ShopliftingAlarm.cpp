/*
 * Watches a zone for things of the shop that aren't paid for, and runs the alarm as one routine.
 * SetHowling switches sound, light, collider and the camera's pauses together, and BeReady darkens
 * the light and lets the pauses run again. Rest brings a running alarm to the same end before a
 * save.
 */
#include "sights/shops/ShopliftingAlarm.h"

#include "framework/interaction/Draggable.h"
#include "framework/rooms/BeforeSave.h"
#include "sights/shops/Product.h"
#include "town/components/EventDelayer.h"

namespace {

constexpr float kUntilSecondLook = 2, kUntilDark = 0.15f;  // seconds

}  // namespace

void ShopliftingAlarm::OnStart() {
  zone->onDraggableEnter += {this, &ShopliftingAlarm::LookForStolenThings};
  BeforeSave({this, &ShopliftingAlarm::Rest});
  Invoke(&ShopliftingAlarm::BeReady, 0);  // once the animations have started, which show their first picture
}

bool ShopliftingAlarm::IsStolen(const Component* thing) const {
  return IsProduct(thing, keyTag) && !IsPaidFor(thing);
}

void ShopliftingAlarm::LookForStolenThings(ZoneEventData*, DraggableEventData* event) {
  // One alarm at a time: what enters while it runs neither restarts nor prolongs it.
  if (_alarm.IsRunning()) return;
  const auto isStolen = [this](const Draggable* thing) { return IsStolen(thing); };
  if (event->draggable->object->VisitBelow<Draggable>(isStolen)) _alarm = Start(SoundAlarm());
}

Routine ShopliftingAlarm::SoundAlarm() {
  SetHowling(true);
  co_await Seconds{kUntilSecondLook};
  CCTV->Execute();
  // The first wait counts as part of alarmTime: 5 leaves 3 seconds here, and less than 2 leaves
  // none.
  co_await Seconds{std::max(alarmTime - kUntilSecondLook, 0.0f)};
  SetHowling(false);
  co_await Seconds{kUntilDark};
  BeReady();
}

void ShopliftingAlarm::SetHowling(bool on) {
  collToDeactivate->SetEnabled(!on);
  if (on) {
    if (auto* pauses = CCTV->Get<EventDelayer>()) pauses->StopDelay(0);
    CCTV->Execute();
  }
  using After = ActionSpriteAnimator::AnimCompleteActions;
  alarmLight->endBehaviour = on ? After::Loop : After::Stop;
  Switch(alarmSound, on);
  Switch(alarmLight, on);
}

void ShopliftingAlarm::BeReady() {
  alarmLight->Pause();
  alarmLight->lastCommand = {};  // or the light would go on at the next visit
  if (auto* light = alarmLight->Get<SpriteRenderer>()) light->sprite = nullptr;
  if (auto* pauses = CCTV->Get<EventDelayer>()) pauses->StartDelay(0);
}

void ShopliftingAlarm::Rest() {
  if (!_alarm.IsRunning()) return;
  // The stopped routine won't reach its last steps, so they are done here, without the wait
  // between them.
  _alarm.Stop();
  SetHowling(false);
  BeReady();
}
