/*
 * Drives tasks from the frame loop and ends them. Conditions wait in `watches`, which Look asks in
 * the Posted phase; one that is over finishes its TaskResult, and that resumes the coroutines
 * waiting for it through GoOn. Promises enter themselves in `running` for as long as they live, so
 * those left over can be destroyed with Tasks. Results from worker threads are posted to the main
 * thread first.
 */
#include "engine/objects/Task.h"

#include <algorithm>

#include "engine/log/Border.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "engine/time/PerGame.h"
#include "engine/time/Time.h"

namespace {

struct Watch {
  std::function<bool()> condition;
  CancellationToken token;
  std::function<void(bool isCancelled)> then;
};

struct Tasks {
  Tasks() { FrameLoop::Add(Phase::Posted, Look); }
  // The loop counts on Leave, called by the promise's destructor, to shorten `running`.
  ~Tasks() {
    while (!running.empty()) running.back()->Handle().destroy();
  }
  static void Look();

  std::vector<TaskPromise*> running;
  std::vector<Watch> watches;
};

PerGame<Tasks> tasks;

void Tasks::Look() {
  // Callbacks run only after the list has been cleaned, because a task resumed by one may call
  // When and add to `watches`.
  std::vector<Watch> over;
  std::erase_if(tasks->watches, [&](Watch& watch) {
    bool isOver = watch.token.IsCancelled();
    // A condition that throws counts as over, or it would be asked again in every frame. Its task
    // then ends as Done, unless the token is cancelled.
    if (!isOver && !Guarded("what a task waits for", nullptr, [&] { isOver = watch.condition(); }))
      isOver = true;
    if (isOver) over.push_back(std::move(watch));
    return isOver;
  });
  for (Watch& watch : over) watch.then(watch.token.IsCancelled());
}

}  // namespace

TaskResult::~TaskResult() {
  if (!failure || isAwaited) return;
  Guarded("a task that nobody waited for", nullptr, [&] { std::rethrow_exception(failure); });
}

void TaskResult::Finish(Status how, std::exception_ptr why) {
  // The first outcome stands; later calls change nothing.
  if (status != Status::Running) return;
  status = how;
  failure = std::move(why);
  // The list is moved out first, since a resumed task can run on at will, even to its end.
  for (TaskPromise* task : std::exchange(waiting, {})) task->GoOn();
}

void TaskPromise::Enter() { tasks->running.push_back(this); }

void TaskPromise::Leave() {
  // IfMade, so that a promise leaving late does not create Tasks anew.
  if (Tasks* all = tasks.IfMade()) std::erase(all->running, this);
}

void TaskPromise::GoOn() {
  // An owner id of 0 means no owner. Nothing may touch this promise after resume, as the coroutine
  // may have ended and destroyed it.
  if (!_ownerId || Object::ById(_ownerId)) return Handle().resume();
  // The result must be held here, because the promise and its own pointer go with the coroutine.
  // Those who wait are then told of a cancellation.
  const std::shared_ptr<TaskResult> result = Result();
  Handle().destroy();
  result->Finish(TaskResult::Status::Cancelled);
}

void TaskPromise::unhandled_exception() {
  try {
    throw;
  } catch (const OperationCancelled&) {
    _isCancelled = true;
  } catch (...) {
    _failure = std::current_exception();
  }
}

void detail::FinishLater(std::shared_ptr<TaskResult> result, TaskResult::Status status,
                         std::exception_ptr failure) {
  MainThread::Post([result = std::move(result), status, failure = std::move(failure)] {
    result->Finish(status, failure);
  });
}

void detail::RunOnWorker(std::function<void()> work) { Workers::Run(std::move(work)); }

Task<> When(std::function<bool()> condition, CancellationToken token) {
  auto result = std::make_shared<TaskValue<void>>();
  tasks->watches.push_back({std::move(condition), std::move(token), [result](bool isCancelled) {
                              result->Finish(isCancelled ? TaskResult::Status::Cancelled
                                                         : TaskResult::Status::Done);
                            }});
  return Task<>(result);
}

Task<> Delay(float seconds, CancellationToken token) {
  // Called at 10 with 2 seconds, it is due at 12 less kSameMoment, so a clock that falls short by
  // a rounding error does not cost another frame.
  const double due = Time::Now() + seconds - Time::kSameMoment;
  return When([due] { return Time::Now() >= due; }, std::move(token));
}

// --- cancellation ---

bool CancellationToken::State::IsCancelled() const {
  return isCancelled || std::ranges::any_of(linked, [](const auto& other) { return other->IsCancelled(); });
}

bool CancellationToken::IsCancelled() const { return _state && _state->IsCancelled(); }

CancellationSource::CancellationSource(std::initializer_list<CancellationToken> linked) {
  for (const CancellationToken& token : linked) {
    // Links go one way: cancelling a linked source cancels this one, but not the reverse.
    if (token._state) _state->linked.push_back(token._state);
  }
}

CancellationToken CancellationSource::Token() const {
  CancellationToken token;
  token._state = _state;
  return token;
}

void CancellationSource::CancelAfter(float seconds) {
  const double due = Time::Now() + seconds - Time::kSameMoment;
  // The callback shares the state, so the time limit holds even when the source is gone. Passing
  // its own token drops the watch early once it is cancelled.
  tasks->watches.push_back(
      {[due] { return Time::Now() >= due; }, Token(), [state = _state](bool) { state->isCancelled = true; }});
}
