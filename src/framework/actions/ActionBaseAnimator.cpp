/*
 * Runs a coroutine that moves an index through the states and tells listeners on the way. Execute
 * and Revert set the on state and start a run if none is under way; Play shows state after state
 * until none is left, and BeginNextRound then ends the run, loops or turns round. Listeners may
 * call back in at each event, so a run carries its own number: StartRun and StopRun change _run,
 * and a run that no longer matches it leaves.
 */
#include "framework/actions/ActionBaseAnimator.h"

#include "engine/time/Random.h"
#include "engine/time/Rest.h"
#include "framework/interaction/Clickable.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"

// What was running when the room was saved goes on.
void ActionBaseAnimator::OnStart() {
  // An index of 3 beside three states comes back to 2; without states it becomes -1.
  currentIndex = std::min(std::max(currentIndex, 0), AnimationStatesCount() - 1);
  if (Init()) Display(-1, 0);
  if (IsRunning()) return;
  if (lastCommand == LastCommand::Revert) Revert();
  if (lastCommand == LastCommand::Execute) Execute();
}

void ActionBaseAnimator::OnAfterDeserialize() {
  if (!IsRunning()) return;
  if (!serializeStateOnSave) {
    // Puts the index on the last state in its direction, 2 of three when going forwards, so that a
    // run that is not random has nothing more to step through.
    currentIndex = direction < 0 ? 0 : AnimationStatesCount() - 1;
  } else if (Init()) {
    Display(-1, 0);
  }
}

// --- commands ---

void ActionBaseAnimator::Execute() {
  if (!IsEnabled()) return;
  if (rewindOnStart) currentIndex = -1;
  DispatchOn(true, OnAnimationExecute, animationExecute);
  lastCommand = stepByStep ? LastCommand::None : LastCommand::Execute;
  if (IsRunning()) return;
  if (endBehaviour != AnimCompleteActions::PingPong) direction = 1;
  StartRun();
}

void ActionBaseAnimator::Revert() {
  if (!IsEnabled()) return;
  // There is nothing before the first state, so it goes round: with three states 0 becomes 3, and
  // without rewindOnStart the first step shows 2.
  if (currentIndex == 0) currentIndex = AnimationStatesCount();
  if (rewindOnStart) currentIndex = AnimationStatesCount() - 1;
  direction = -1;
  DispatchOn(false, OnAnimationRevert, animationRevert);
  lastCommand = stepByStep ? LastCommand::None : LastCommand::Revert;
  if (!IsRunning()) StartRun();
}

void ActionBaseAnimator::ExecuteRevert() {
  if (direction > 0) Execute();
  if (direction < 0) Revert();
}

void ActionBaseAnimator::Toggle() {
  if (!IsEnabled()) return;
  if (!IsRunning()) return StartRun();
  StopRun();
  lastCommand = LastCommand::None;
  DispatchOn(false, OnAnimationPause, animationPause);
}

void ActionBaseAnimator::Pause() {
  if (IsRunning()) return Toggle();
  lastCommand = LastCommand::None;  // or it would go on when it starts
}

void ActionBaseAnimator::Resume() {
  if (!IsRunning()) Toggle();
}

void ActionBaseAnimator::ResetAnimation(bool updateVisualState) {
  currentIndex = 0;
  direction = 1;
  if (IsRunning()) {
    StopRun();
    TellEnd();
  }
  if (updateVisualState) Display(0, 1);
  if (updateColliders) UpdateColliders();
}

// --- a run ---

void ActionBaseAnimator::StartRun() {
  if (!IsActiveAndEnabled()) return;
  const int run = ++_run;
  _isStarting = true;
  const RoutineHandle running = Start(Play(run));
  // Start runs Play up to its first wait, and a listener may have stopped or replaced the run by
  // then; the old handle must not overwrite the newer one.
  if (run != _run) return;  // it is over already, or another one has taken its place
  _isStarting = false;
  _running = running;
}

void ActionBaseAnimator::StopRun() {
  ++_run;
  _isStarting = false;
  _running.Stop();
}

// One round after the other. Whoever is told of anything may stop this run, or start another one.
Routine ActionBaseAnimator::Play(int run) {
  Dispatch(OnAnimationStart, animationStart);
  bool isLookedAt = !_hasEnded;  // the present state: it stays for its time
  while (run == _run) {
    // Read once a round, so a new direction does not turn the steps that are under way.
    const int step = direction < 0 ? -1 : 1;
    bool hasShown = false;
    while (HasNext(step)) {
      if (isLookedAt) co_await Seconds{changeInterval};
      // What has no end waits until the room has been saved.
      while (Rest::IsComing() && (random || endBehaviour != AnimCompleteActions::Stop)) co_await NextFrame{};
      if (!random) currentIndex += step;
      ShowState();
      if (run != _run) co_return;
      isLookedAt = hasShown = true;
      if (!stepByStep) continue;
      StopRun();
      step > 0 ? DispatchOn(true, OnAnimationExecuteEnd, animationExecuteEnd)
               : DispatchOn(false, OnAnimationRevertEnd, animationRevertEnd);
      if (currentIndex == (step > 0 ? AnimationStatesCount() - 1 : 0)) TellEnd();
      co_return;
    }
    currentIndex = step > 0 ? AnimationStatesCount() : -1;
    if (!BeginNextRound(run)) co_return;
    isLookedAt = true;
    // A round that shows nothing has not waited for an interval, so this keeps the next one out of
    // the same frame. It can happen when a ping-pong with one state turns forwards at 0.
    if (!hasShown) co_await NextFrame{};
  }
}

bool ActionBaseAnimator::HasNext(int step) const {
  const int count = AnimationStatesCount();
  return count > 0 && (random || (step > 0 ? currentIndex < count - 1 : currentIndex > 0));
}

// False when the run is over. Without states there is nothing to repeat.
bool ActionBaseAnimator::BeginNextRound(int run) {
  const int count = AnimationStatesCount();
  // Kept before lastCommand is cleared, as it decides which end event goes out.
  const LastCommand command = lastCommand;
  const bool isLoop = endBehaviour == AnimCompleteActions::Loop;
  const bool isLast = endBehaviour == AnimCompleteActions::Stop || count == 0;
  // The run is closed and the index parked before anybody is told, so a listener can start the way
  // back at once: after three states forwards the index is 3 and the direction -1.
  if (isLast) {
    StopRun();
    direction = -direction;
    currentIndex = direction < 0 ? count : -1;
    lastCommand = LastCommand::None;
  }
  if (updateColliders) UpdateColliders();
  if (command == LastCommand::Revert) DispatchOn(false, OnAnimationRevertEnd, animationRevertEnd);
  if (command == LastCommand::Execute) DispatchOn(true, OnAnimationExecuteEnd, animationExecuteEnd);
  if (!isLast && run == _run) {
    if (!isLoop) direction = -direction;
    const bool isForward = direction >= 0;
    if (isLoop && stepByStep) {
      StopRun();
      Display(isForward ? 0 : count - 1, isForward ? 1 : -1);
    } else {
      // Play moves the index before it shows a state, so a loop starts from -1 to reach 0, and the
      // way back starts from 3 to reach the last of three.
      currentIndex = isForward ? (isLoop ? -1 : 0) : count;
      if (!IsEnabled()) StopRun();
      // The run still counts as running while the action is enabled, so this renews the on state,
      // the event and lastCommand without starting a second one.
      isForward ? Execute() : Revert();
      if (run == _run) Dispatch(OnAnimationStart, animationStart);
    }
  }
  TellEnd();
  return run == _run;
}

// --- states ---

void ActionBaseAnimator::Display(int newIndex, int newDirection) {
  if (newIndex != -1) currentIndex = newIndex;
  if (newDirection != 0) direction = newDirection;
  if (IsState(currentIndex)) return ShowState();
  Debug::LogWarning("Incorrect Sprite index given to Display for " + std::string(Class().SimpleName()) +
                        " on " + object->name,
                    object);
}

void ActionBaseAnimator::ShowState() {
  const int index = random ? Random::Range(0, AnimationStatesCount()) : currentIndex;
  if (!IsState(index)) return;  // the last ones have been taken away
  _hasEnded = false;
  if (!Show(index)) return;
  Dispatch(OnAnimationChange, animationChange);
  if (dispatchEvents && stepByStep && updateColliders) UpdateColliders();
}

void ActionBaseAnimator::UpdateColliders() {
  // A Draggable goes first; a Clickable on the same object is then left alone.
  if (auto* item = Get<Draggable>()) return item->CalculateColliders(true, true);
  if (auto* button = Get<Clickable>()) return button->CalculateColliders();
  Debug::LogWarning(std::string(Class().name) + " no draggable found to update colliders on: " + object->name,
                    this);
}

// --- who is told ---

void ActionBaseAnimator::Dispatch(const Delegate& code, FrameworkEvent& designers) {
  if (!dispatchEvents) return;
  Tell(code, designers, this, currentIndex, AnimationStatesCount());
}

void ActionBaseAnimator::DispatchOn(bool isOn, const Delegate& code, FrameworkEvent& designers) {
  // Stands outside the check in Dispatch, so the on state changes even with dispatchEvents off.
  SetIsOn(isOn);
  Dispatch(code, designers);
}

void ActionBaseAnimator::TellEnd() {
  Dispatch(OnAnimationEnd, animationEnd);
  _hasEnded = true;
}
