#pragma once

#include <optional>
#include <vector>

#include "engine/objects/Routine.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/utility/NotCopied.h"

// Makes things happen later. A wait goes on where it was when the room is left and entered again, or when the
// object was hidden meanwhile.
class EventDelayer : public Component {
 public:
  class Module {
   public:
    float minimumDelay = 0;  // seconds
    float maximumDelay = 0;  // a time between the two, if it is the longer one
    float calculatedDelay = 0;
    FrameworkEvent events;
    bool wasStarted = false;
    bool destroyOnTrigger = false;
    MAYBE Ref<Component> component;  // what is destroyed: a transform stands for its whole object
    float savedTime = 0;             // that it had waited when it was noted
    float startTime = 0;             // game time
    float savedDelay = 0;
    bool wasInitialized = true;  // or it never starts

    Module() = default;
    explicit Module(Transform* toDestroy) : destroyOnTrigger(true), component(toDestroy) {}

    bool IsWaiting() const { return _counter.IsRunning(); }
    void SaveTime();
    void OnBeforeSerialize() { SaveTime(); }  // a copy waits for what is left, too
    void Trigger();

   private:
    friend EventDelayer;
    void SetToStoppedState();
    NotCopied<RoutineHandle> _counter;
    // As startTime, which gets coarse after a day. None while no time passes.
    std::optional<double> _began;
  };
  std::vector<Module> modules;

  void StartDelay(INDEX_OF(modules) int index);
  void StartDelayExtra(INDEX_OF(modules) int index, float minimumDelay, float maximumDelay);
  void StopDelay(INDEX_OF(modules) int index);
  void SaveModules();

 private:
  void OnEnable() override;
  void OnStart() override;
  void OnDisable() override;

  void Begin(int index, float delay);
  void Count(int index, float passedTime);
  void StopAll();
  Routine WaitAndTrigger(int index, float seconds);
};
