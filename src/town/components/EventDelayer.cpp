#include "town/components/EventDelayer.h"

#include "engine/time/Random.h"
#include "engine/time/Time.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/SocketHandlerBase.h"
#include "framework/utility/ListExtensions.h"

namespace {

// What a child has put into a thing does not go with it.
void LetFallOut(SceneObject* thing) {
  std::vector<Draggable*> items;
  thing->GetAllBelow(items);
  for (Draggable* item : items) {
    const bool isInside = item->object != thing && item->transform->IsBelow(thing->transform);
    if (!isInside) continue;  // what lies in one of the others went along with it
    auto* handler = item->Get<SocketHandlerBase>();
    if (handler && handler->InSocket() && handler->DiscardFromCurrentSocket(true)) continue;
    item->transform->SetParent(nullptr);
    item->BeginFall();
  }
}

}  // namespace

// --- one wait ---

void EventDelayer::Module::SaveTime() {
  if (wasStarted && _began) savedTime = float(Time::Now() - *_began);
}

void EventDelayer::Module::SetToStoppedState() {
  _counter.Stop();
  wasStarted = false;
  savedTime = startTime = savedDelay = 0;
  _began.reset();
}

void EventDelayer::Module::Trigger() {
  SetToStoppedState();
  const bool isDestroying = destroyOnTrigger;
  const Ref<Component> target = component;
  events.Invoke();  // may change the modules
  if (!isDestroying || !target) return;
  if (!As<Transform>(target.Get())) return Destroy(target);
  LetFallOut(target->object);
  Destroy(target->object);
}

// --- all of them ---

void EventDelayer::StartDelay(int index) { Begin(index, 0); }

void EventDelayer::StartDelayExtra(int index, float minimumDelay, float maximumDelay) {
  Begin(index, Random::Delay(minimumDelay, maximumDelay));
}

void EventDelayer::Begin(int index, float delay) {
  Module* module = At(modules, index);
  if (!module || !module->wasInitialized) return;
  StopDelay(index);
  if (!object->IsActiveInHierarchy()) return;
  if (delay <= 0) delay = Random::Delay(module->minimumDelay, module->maximumDelay);
  module->savedDelay = module->calculatedDelay = delay;
  Count(index, 0);
}

void EventDelayer::Count(int index, float passedTime) {
  Module& module = modules[index];
  module.wasStarted = true;
  module.savedTime = 0;
  module._began = Time::Now() - passedTime;
  module.startTime = float(*module._began);
  module._counter = Start(WaitAndTrigger(index, module.savedDelay - passedTime));
}

// The event never comes inside the call that starts the wait.
Routine EventDelayer::WaitAndTrigger(int index, float seconds) {
  co_await EndOfFrame{};
  co_await Seconds{seconds};
  if (Module* module = At(modules, index)) module->Trigger();
}

void EventDelayer::StopDelay(int index) {
  Module* module = At(modules, index);
  if (module && module->IsWaiting()) module->SetToStoppedState();
}

void EventDelayer::StopAll() {
  for (Module& module : modules) module.SetToStoppedState();
}

void EventDelayer::SaveModules() {
  for (Module& module : modules) module.SaveTime();
}

void EventDelayer::OnEnable() {
  for (int i = 0; i < ::Count(modules); ++i) {
    if (modules[i].wasStarted && !modules[i].IsWaiting()) Count(i, modules[i].savedTime);
  }
}

void EventDelayer::OnDisable() {
  SaveModules();
  if (object->IsActiveInHierarchy()) return;  // then the wait goes on
  for (Module& module : modules) module._began.reset();
}

// An item that is sent back to where it belongs begins anew.
void EventDelayer::OnStart() {
  if (auto* item = object->GetAbove<Draggable>()) item->onDestroyed += {this, &EventDelayer::StopAll};
}
