/*
 * Takes an effect through its runs. Begin checks the target, puts an end to the run before, notes
 * the new one and calls Play of the kind of effect, which hands its tweens back through Keep or
 * EndWith. A tween given to EndWith leads to End, which clears the books and tells the others. The
 * number in _runs ties these late calls to their run, so that tweens of a replaced run end
 * nothing. Introduce has to come first, since Begin and EndWith ask for the owner.
 */
#include "framework/actions/modules/ActionModule.h"

#include <algorithm>
#include <cmath>
#include <stdexcept>

#include "engine/reflection/TypeName.h"
#include "engine/time/Time.h"
#include "framework/rooms/RoomManager.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kHalted = -1;  // in place of when it began, which is later than that: no load starts it again

}  // namespace

// Handlers that code has added to the On... events stay behind, and so does the owner: a copy
// needs an Introduce of its own.
ActionModule& ActionModule::operator=(const ActionModule& other) {
  SendActionTarget = other.SendActionTarget;
  ExecuteStarted = other.ExecuteStarted;
  ExecuteEnded = other.ExecuteEnded;
  RevertStarted = other.RevertStarted;
  RevertEnded = other.RevertEnded;
  Halted = other.Halted;
  subModule = other.subModule;
  lastTarget = other.lastTarget;
  noEventsNextRound = other.noEventsNextRound;
  debugGO = other.debugGO;
  return *this;
}

void ActionModule::Introduce(Component* owner) {
  // A second call with the same owner changes nothing, so OnIntroduced does not add its handlers
  // twice.
  if (_owner == owner) return;
  _owner = owner;
  debugGO = owner->object;
  OnIntroduced(owner);
}

Component* ActionModule::Owner() const {
  if (!_owner) throw std::logic_error(TypeName() + " does not know its owner: call Introduce in OnCreate");
  return _owner;
}

std::string ActionModule::TypeName() const { return ::TypeName(typeid(*this)); }

// --- a run ---

void ActionModule::Revert(Transform* target, float duration, float outDelay) {
  // The delay goes into outDelay, since that is the one a run back reads.
  Revert(target, ActionBasicProperty(duration, 0, std::max(outDelay, 0.0f)));
}

void ActionModule::Begin(Run run) {
  if (run.isForward) lastTarget = run.target;
  // An Execute without a target has just emptied lastTarget, so it finds nothing here and ends in
  // the warning. A Revert gets the target of the last Execute.
  if (!run.target) run.target = lastTarget;
  if (!run.target) {
    return Debug::LogWarning(
        TypeName() + " null target parameter received at " + (run.isForward ? "Execute" : "Revert") +
            ". Make sure the target property of the component is set before calling method!",
        debugGO.Get());
  }
  const Ref<Component> owner = Owner();
  // Comes before the books change: when the effect is not ready, the present run goes on.
  if (!IsReady(run.target)) return;
  // Counted up before the old tweens are killed. Those that complete by it then find another
  // number and do not call End for the new run.
  const int number = ++_runs;
  StopOwn(_target != run.target);  // nobody else would come back for what is half-way there
  _target = run.target;
  _isForward = run.isForward;
  _isHalted = false;
  lastProperty = run.property;
  _began = Time::Now();
  tweenStartTime = float(run.isForward ? _began : -_began);

  if (!TellsBeforePlaying()) Play(run);
  if (!subModule && !noEventsNextRound) {
    run.isForward ? TellWithTarget(OnExecuteStart, ExecuteStarted)
                  : TellWithTarget(OnRevertStart, RevertStarted);
  }
  // A handler of the start may have halted this run, begun another or destroyed the owner. Then
  // there is nothing left to play.
  if (TellsBeforePlaying() && owner && number == _runs && !_isHalted) Play(run);
}

void ActionModule::End(bool isForward) {
  // The books are cleared before anybody is told, so that a handler can begin the next run at once
  // without losing its entries here.
  lastProperty.reset();
  tweenStartTime = 0;
  _isHalted = false;
  // The exchange stands first so that the flag is used up in a submodule as well.
  if (std::exchange(noEventsNextRound, false) || subModule) return;
  isForward ? TellWithTarget(OnExecuteEnd, ExecuteEnded) : TellWithTarget(OnRevertEnd, RevertEnded);
}

void ActionModule::TellWithTarget(Event<>& code, FrameworkEvent& designers) {
  SendActionTarget.Invoke(lastTarget);
  Tell(code, designers);
}

Tween* ActionModule::Keep(Tween* tween) {
  _tweens.push_back(tween);
  return tween;
}

Tween* ActionModule::EndWith(Tween* tween) {
  const auto end = [this, number = _runs, isForward = _isForward] {
    if (number != _runs) return;
    // Makes the other tweens of this run too late. If run 3 has two, the first to complete raises
    // the number to 4, and the second still holds 3 and returns.
    ++_runs;
    End(isForward);
  };
  tween->onComplete += {Owner(), end};
  return Keep(tween);
}

void ActionModule::SetDuration(float seconds) {
  if (lastProperty) lastProperty->duration = seconds;
}

float ActionModule::TweenProgress() const {
  if (!lastProperty || tweenStartTime == 0) return -1;
  const float total = lastProperty->TotalDuration();
  // Keeps a run without any length from dividing by 0.
  if (total == 0) return 0;
  return Clamp01(float(Time::Now() - _began) / total);
}

// --- halting ---

void ActionModule::Halt(bool finish) {
  // Before Stop, because finishing tweens can call handlers, and these should find the run marked.
  MarkHalted();
  Stop(finish);
  Tell(OnHalted, Halted);
}

void ActionModule::MarkHalted() {
  if (tweenStartTime != 0) tweenStartTime = kHalted;
  _isHalted = true;
}

void ActionModule::Stop(bool finish) {
  if (finish) {
    // Finishes the tweens of the target first, then the module's own, which may work on something
    // else.
    if (_target) Tweens::Kill(_target, true);
    return StopOwn(true);
  }
  for (const TweenHandle& tween : std::exchange(_tweens, {})) tween->Halt();
  if (_target) Tweens::Halt(_target);
}

void ActionModule::StopOwn(bool finish) {
  // The list is emptied before the loop, since a tween that completes may call back into the
  // module and add new ones or stop them again.
  for (const TweenHandle& tween : std::exchange(_tweens, {})) tween->Kill(finish);
}

// --- saving ---

void ActionModule::InitSaveLoad() {
  auto* rooms = Find<RoomManager>();
  if (!rooms) return;
  Component* owner = Owner();
  rooms->OnRoomBeforeSave += {owner, [this](Room* room) { BeforeSave(room); }};
  rooms->OnRoomLoaded += {owner, [this] { AfterLoad(); }};
  rooms->OnSimpleUnfocusFocus += {owner, [this] { PlayOn(); }};
  initedSaveLoad = true;
}

void ActionModule::BeforeSave(Room*) {
  const auto passed = float(Time::Now() - _began);
  // The sign keeps the direction: 3 seconds into a way back are saved as -3.
  if (tweenStartTime != 0) tweenSavedTime = tweenStartTime > 0 ? passed : -passed;
}

void ActionModule::AfterLoad() {
  // A run begun since the module came to life goes before the saved one. At rest or halted there
  // is nothing to resume.
  if (_runs > 0 || tweenStartTime == 0 || tweenStartTime == kHalted) return;
  const bool isForward = tweenStartTime > 0;
  if (!isForward && !GoesOnBack()) return;
  // The run starts again with its whole property, not with the rest of it. isResumed lets the
  // effect put its target right first.
  Begin({lastTarget, lastProperty.value_or(ActionBasicProperty()), isForward, true});
}

void ActionModule::RewindForSave() {
  _rewound.clear();
  for (const TweenHandle& tween : _tweens) {
    // Noted for each tween, also for those at 0, so that both lists keep the same order.
    _rewound.push_back(tween->Elapsed());
    if (_rewound.back() > 0) tween->Rewind();
  }
}

void ActionModule::PlayOnFromRewind() {
  // Tweens may have come or gone since the save, so the shorter list sets the end. One that was
  // 0.4 seconds along goes back to 0.4.
  for (std::size_t i = 0; i < std::min(_rewound.size(), _tweens.size()); ++i) {
    if (_rewound[i] > 0) _tweens[i]->GoTo(_rewound[i]);
  }
  _rewound.clear();
}
