/*
 * Drives coroutines and timed calls from callbacks registered with the frame loop. Start takes
 * over a coroutine's frame and runs its first step; afterwards RunRoutines asks IsDue in three
 * phases and resumes the routines whose wait is over, while RunCalls works through a list sorted
 * by due time. Resumed and called code may start, stop or cancel others, so the loops expect both
 * lists to change under them, and stopped routines stay listed until a pass ends.
 */
#include "engine/objects/Later.h"

#include <algorithm>

#include "engine/log/Border.h"
#include "engine/objects/SceneObject.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

struct RoutineState {
  Component* host;
  Routine::Handle handle;
  std::int64_t waitsSince = 0;  // frame
  bool isStepping = false;
  bool isStopped = false;
  // Not owned. It stays good because the frame of the waiting routine holds the RoutineStep whose
  // destructor stops this one.
  RoutineState* waiting = nullptr;  // goes on when this one ends

  void Stop() {
    isStopped = true;
    if (isStepping || !handle) return;  // it stops itself: its frame goes when the step is over
    // Emptied before the frame is destroyed, since destructors in the frame may come back to Stop,
    // which then finds no handle.
    std::exchange(handle, nullptr).destroy();
  }
};

namespace {

PerGame<Later> later;

// Runs a routine up to its next wait. False when it has ended.
bool Advance(Routine::Handle handle) {
  if (handle.done() || !handle.promise().owner) return false;
  handle.promise().wait = {};
  handle.resume();
  return !handle.done();
}

void Advance(RoutineState& state) {
  // A routine resumed in frame 10 is not due again in the Routines phase before frame 11, even if
  // an earlier phase resumed it.
  state.waitsSince = Time::FrameCount();
  state.isStepping = true;
  const bool goesOn = Advance(state.handle);
  state.isStepping = false;
  // A Stop from inside the step only set the flag; this second one destroys the frame.
  if (!goesOn || state.isStopped) state.Stop();
}

// With the last step of a routine whoever waits for it goes on, too.
void AdvanceAll(RoutineState* state) {
  while (state && !state->isStopped) {
    Advance(*state);
    state = state->isStopped ? state->waiting : nullptr;
  }
}

bool IsDue(const RoutineState& state, Phase phase) {
  const RoutineWait& wait = state.handle.promise().wait;
  switch (wait.what) {
    case RoutineWait::For::PhysicsStep:
      return phase == Phase::PhysicsHooks;
    case RoutineWait::For::EndOfFrame:
      return phase == Phase::EndOfFrame;
    default:
      break;
  }
  if (phase != Phase::Routines || state.waitsSince == Time::FrameCount()) return false;
  switch (wait.what) {
    case RoutineWait::For::GameTime:
      return Time::Now() >= wait.due - Time::kSameMoment;
    case RoutineWait::For::RealTime:
      return Time::RealNow() >= wait.due - Time::kSameMoment;
    case RoutineWait::For::Condition:
      return wait.isOver(wait.condition);
    default:
      return true;
  }
}

}  // namespace

Later& Later::Get() { return *later; }

Later::Later() {
  FrameLoop::Add(Phase::PhysicsHooks, [] { later->RunRoutines(Phase::PhysicsHooks); });
  FrameLoop::Add(Phase::Routines, [] { later->RunRoutines(Phase::Routines); });
  FrameLoop::Add(Phase::TimedCalls, [] { later->RunCalls(); });
  FrameLoop::Add(Phase::EndOfFrame, [] { later->RunRoutines(Phase::EndOfFrame); });
}

Later::~Later() {
  // RoutineHandles share these states and may outlive the list, so the frames are destroyed here.
  for (const auto& state : _routines) state->Stop();
}

// --- routines ---

RoutineHandle Later::Start(Component* host, Routine routine, RoutineState* waiting) {
  Component* owner = routine._handle.promise().owner;
  // The routine still owns its frame here and destroys it; the empty handle tells that nothing
  // runs.
  if (!owner || !host->object->IsActiveInHierarchy() || IsDestroyed(host)) return {};
  auto state = std::make_shared<RoutineState>(host, std::exchange(routine._handle, nullptr));
  state->handle.promise().state = state.get();
  state->waiting = waiting;
  host->_state |= Component::kHasRoutines;
  owner->_state |= Component::kHasRoutines;
  // Listed before its first step, so that StopRoutines called from that step finds it.
  _routines.push_back(state);
  // Not AdvanceAll: the waiting routine is still inside its own co_await and asks the returned
  // handle instead.
  Advance(*state);
  return RoutineHandle(std::move(state));
}

void Later::StopRoutines(Component* component, bool ownToo) {
  if (!(component->_state & Component::kHasRoutines)) return;
  for (std::size_t i = 0; i < _routines.size(); ++i) {
    RoutineState& state = *_routines[i];
    if (state.isStopped) continue;
    const bool isOwn = ownToo && state.handle.promise().owner.InstanceId() == component->InstanceId();
    if (state.host == component || isOwn) state.Stop();
  }
}

void Later::RunRoutines(Phase phase) {
  // Routines started during the pass have had their first step in Start and are left for the next
  // one.
  const std::size_t count = _routines.size();
  for (std::size_t i = 0; i < count; ++i) {
    RoutineState& state = *_routines[i];
    if (state.isStopped) continue;
    bool isDue = false;
    const Component* host = state.host;
    if (!Guarded("what a routine waits for", host, [&] { isDue = IsDue(state, phase); })) state.Stop();
    if (isDue) AdvanceAll(&state);
  }
  // Advance still writes to a state that is stepping, so such a one stays.
  std::erase_if(_routines, [](const auto& state) { return state->isStopped && !state->isStepping; });
}

bool Routine::Step() { return _handle && Advance(_handle); }

void Routine::promise_type::unhandled_exception() {
  // Throws the current exception again where Guarded can take it. Once this returns, the routine
  // counts as done and Advance reports its end.
  Guarded("a routine", owner.Get(), [] { throw; });
}

bool RoutineHandle::IsRunning() const { return _state && !_state->isStopped; }

void RoutineHandle::Stop() {
  if (IsRunning()) _state->Stop();
}

void RoutineMoment::await_suspend(Routine::Handle routine) const {
  RoutineWait& next = routine.promise().wait;
  next = wait;
  // Until here due is a duration: Seconds{0.5f} awaited at 12.0 becomes 12.5.
  if (wait.what == RoutineWait::For::GameTime) next.due += Time::Now();
  if (wait.what == RoutineWait::For::RealTime) next.due += Time::RealNow();
}

bool RoutineStep::await_suspend(Routine::Handle waiting) {
  const Routine::promise_type& promise = waiting.promise();
  Component* host = promise.state ? promise.state->host : promise.owner.Get();
  _running = Later::Get().Start(host, std::move(_routine), promise.state);
  // Ended within its first step, or never started: the waiting routine goes on without suspending.
  if (!_running.IsRunning()) return false;
  // A normal end resumes the waiting routine through AdvanceAll; this condition notices one that
  // was stopped by other means.
  waiting.promise().wait = {RoutineWait::For::Condition, 0,
                            [](void* self) { return !static_cast<RoutineStep*>(self)->_running.IsRunning(); },
                            this};
  return true;
}

RoutineHandle Component::Start(Routine routine) { return Later::Get().Start(this, std::move(routine)); }

void Component::StopRoutines() { Later::Get().StopRoutines(this, false); }

// --- timed calls ---

void Later::Invoke(const Component::TimedCall& call, float seconds, float repeat) {
  if (IsDestroyed(call.receiver)) return;
  call.receiver->_state |= Component::kHasTimedCalls;
  Insert({call, Time::Now() + seconds, repeat, _order++});
}

void Later::Insert(const Call& call) {
  const auto isLater = [](const Call& one, const Call& other) { return one.due < other.due; };
  // Behind those of equal due time: with 5, 5 and 7 waiting, a new 5 goes third, so equals run in
  // the order asked for.
  _calls.insert(std::ranges::upper_bound(_calls, call, isLater), call);
}

void Later::RunCalls() {
  const double now = Time::Now() + Time::kSameMoment;
  const long limit = _order;  // what is asked for meanwhile waits for the next frame
  for (std::size_t i = 0; i < _calls.size() && _calls[i].due <= now;) {
    Call call = _calls[i];
    if (call.order >= limit) {
      ++i;
      continue;
    }
    _calls.erase(_calls.begin() + std::ptrdiff_t(i));
    // Inserted before the call, so that the call can cancel its own repetition. The next time
    // counts from the due time, not from now: due 1.0, every 0.25, run at 2.0 gives 1.25. Its new
    // order holds it back until the next frame, so it catches up by one call a frame.
    if (call.repeat > 0) {
      Call next = call;
      next.due += call.repeat;
      next.order = _order++;
      Insert(next);
    }
    Guarded("a timed call", call.call.receiver, [&] { call.call.call(call.call); });
    i = 0;  // it may have cancelled others
  }
}

void Later::Cancel(const Component::TimedMethod& method) {
  std::erase_if(_calls, [&](const Call& one) { return one.call == method; });
}

// Runs the matching calls at once, whatever their due time, and drops their repetition. Each
// search starts from the front because a call may change the list.
void Later::Finish(const Component::TimedMethod& method) {
  const long limit = _order;  // what is asked for meanwhile still waits
  const auto isWaiting = [&](const Call& one) { return one.call == method && one.order < limit; };
  for (auto next = _calls.begin(); (next = std::ranges::find_if(_calls, isWaiting)) != _calls.end();) {
    const Component::TimedCall call = next->call;
    _calls.erase(next);
    Guarded("a timed call", call.receiver, [&] { call.call(call); });
  }
}

bool Later::IsPending(const Component::TimedMethod& method) const {
  return std::ranges::any_of(_calls, [&](const Call& one) { return one.call == method; });
}

void Later::CancelAll(Component* component) {
  // Invoke sets this bit and CancelAll leaves it set: it means that there may be calls, and spares
  // the search otherwise.
  if (!(component->_state & Component::kHasTimedCalls)) return;
  std::erase_if(_calls, [&](const Call& one) { return one.call.receiver == component; });
}

void Component::InvokeLater(const TimedCall& call, float seconds, float repeat) {
  Later::Get().Invoke(call, seconds, repeat);
}
void Component::CancelLater(const TimedMethod& method) { Later::Get().Cancel(method); }
void Component::FinishLater(const TimedMethod& method) { Later::Get().Finish(method); }
bool Component::IsPending(const TimedMethod& method) const { return Later::Get().IsPending(method); }
void Component::CancelInvokes() { Later::Get().CancelAll(this); }
