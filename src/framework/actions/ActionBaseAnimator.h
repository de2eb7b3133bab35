#pragma once

#include "engine/objects/Routine.h"
#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"

// Shows one of several states at a time, and steps through them: forwards with Execute, back with Revert. At
// an end it rests beside its states, at -1 or at their number, and the next run shows its first one at once.
//
// A kind of animator says how many states there are, and shows one.
class ActionBaseAnimator : public ActionBase {
 public:
  enum class AnimCompleteActions { Stop = 0, Loop = 1, PingPong = 2 };
  enum class LastCommand { None = 0, Execute = 1, Revert = 2 };

  float changeInterval = 1;  // seconds between two states
  AnimCompleteActions endBehaviour = AnimCompleteActions::Stop;
  bool rewindOnStart = false;
  bool serializeStateOnSave = false;  // one that is read while it runs shows what it has read
  bool stepByStep = false;            // one state for each command
  bool random = false;                // any state each time, without an end
  bool updateColliders = false;       // of the item or button that it is on: at each end, or step by step
  bool dispatchEvents = true;
  LastCommand lastCommand = LastCommand::None;  // that a load gives again
  NAMED("_currentIndex") int currentIndex = 0;
  int direction = 1;  // or -1
  FrameworkEvent animationStart, animationEnd, animationPause, animationChange;
  FrameworkEvent animationExecute, animationExecuteEnd, animationRevert, animationRevertEnd;

  // With the present index, and the number of states.
  using Delegate = Event<ActionBaseAnimator*, int, int>;
  Delegate OnAnimationStart, OnAnimationEnd, OnAnimationPause, OnAnimationChange;
  Delegate OnAnimationExecute, OnAnimationExecuteEnd, OnAnimationRevert, OnAnimationRevertEnd;

  // A run that is under way goes on in its own direction.
  void Execute() override;
  void Revert() override;
  void ExecuteRevert() override;  // in the present direction: there and back by turns

  void Toggle();  // pauses, or goes on
  void Pause();
  void Resume();
  void SwitchDirection() { direction = -direction; }
  void SetDirection(int newDirection) { direction = newDirection; }
  void ResetAnimation(bool updateVisualState);
  // -1 and 0 leave the index and the direction as they are.
  void Display(int newIndex, int newDirection);
  void UpdateColliders();

  bool IsRunning() const { return _isStarting || _running.IsRunning(); }
  virtual int AnimationStatesCount() const = 0;

  void OnAfterDeserialize();

 protected:
  void OnStart() override;
  virtual bool Init() { return true; }  // whether it can show anything
  virtual bool Show(int index) = 0;     // false when there is nothing there

 private:
  Routine Play(int run);
  bool BeginNextRound(int run);
  bool HasNext(int step) const;
  void StartRun();
  void StopRun();
  void ShowState();
  bool IsState(int index) const { return index >= 0 && index < AnimationStatesCount(); }

  void Dispatch(const Delegate& code, FrameworkEvent& designers);
  void DispatchOn(bool isOn, const Delegate& code, FrameworkEvent& designers);
  void TellEnd();

  RoutineHandle _running;
  bool _isStarting = false;  // the handle comes when the first step is over
  int _run = 0;              // another number after each start and stop
  bool _hasEnded = false;    // and shown nothing since
};
