#pragma once

#include <concepts>
#include <coroutine>
#include <exception>
#include <functional>
#include <memory>
#include <optional>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/objects/Cancellation.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Routine.h"

// What a task has come to. Main thread only.
class TaskResult {
 public:
  enum class Status { Running, Done, Failed, Cancelled };

  virtual ~TaskResult();  // logs a failure that nobody has waited for
  void Finish(Status status, std::exception_ptr failure = nullptr);

  Status status = Status::Running;
  std::exception_ptr failure;
  bool isAwaited = false;
  std::vector<class TaskPromise*> waiting;
};

template <class T>
struct TaskPromiseOf;

template <class T>
struct TaskValue : TaskResult {
  std::optional<T> value;
};
template <>
struct TaskValue<void> : TaskResult {};

// Work that is done some time later: files, downloads, answers of the player.
//
//   Task<News> NewsBoard::Fetch(std::string address) {
//     const std::string text = co_await Download(address);
//     co_return Parse(text);
//   }
//
// It begins at once and goes on in later frames, always on the main thread. When an object runs it, or is the
// first of its parameters, it ends quietly once that object is gone. Several may wait for one, routines too;
// a failure that nobody waits for is logged. As with routines: parameters by value, and nothing without a
// constructor in a co_await.
template <class T = void>
class Task {
 public:
  using promise_type = TaskPromiseOf<T>;

  explicit Task(std::shared_ptr<TaskValue<T>> result) : _result(std::move(result)) {}

  bool IsOver() const { return _result->status != TaskResult::Status::Running; }
  TaskResult::Status Status() const { return _result->status; }

  // Once it is over: the value, or the failure as an exception.
  T Result() const;

  class Awaiter {
   public:
    explicit Awaiter(const Task& task) : _task(task) { _task._result->isAwaited = true; }
    bool await_ready() const { return _task.IsOver(); }
    void await_suspend(Routine::Handle routine) {
      const auto isOver = [](void* self) { return static_cast<Awaiter*>(self)->_task.IsOver(); };
      routine.promise().wait = {RoutineWait::For::Condition, 0, isOver, this};
    }
    template <std::derived_from<TaskPromise> Promise>
    void await_suspend(std::coroutine_handle<Promise> task) {
      _task._result->waiting.push_back(&task.promise());
    }
    T await_resume() const { return _task.Result(); }

   private:
    Task _task;
  };
  Awaiter operator co_await() const { return Awaiter(*this); }

 private:
  std::shared_ptr<TaskValue<T>> _result;
};

// For whoever finishes a task by hand, such as the callback of somebody else. Those who wait go on in the
// next frame.
template <class T = void>
class TaskSource {
 public:
  Task<T> GetTask() const { return Task<T>(_result); }
  bool IsOver() const { return GetTask().IsOver(); }

  template <class Value>
  void SetResult(Value&& value) {
    _result->value.emplace(std::forward<Value>(value));
    FinishLater(TaskResult::Status::Done);
  }
  void SetResult() requires std::is_void_v<T> { FinishLater(TaskResult::Status::Done); }
  void SetFailure(std::exception_ptr failure) { FinishLater(TaskResult::Status::Failed, std::move(failure)); }
  void SetCancelled() { FinishLater(TaskResult::Status::Cancelled); }

 private:
  void FinishLater(TaskResult::Status status, std::exception_ptr failure = nullptr);
  std::shared_ptr<TaskValue<T>> _result = std::make_shared<TaskValue<T>>();
};

// Over when the condition, asked once a frame, is true; cancelled with the token.
Task<> When(std::function<bool()> condition, CancellationToken token = {});
Task<> Delay(float seconds, CancellationToken token = {});  // of game time, a frame at least

// Runs a function that touches no game object on a worker.
template <class Function>
Task<std::invoke_result_t<Function>> OnWorker(Function function);

// --- inside ---

// The part of a running task that lies in its coroutine. It lives until the task ends, finds its owner gone,
// or the game ends.
class TaskPromise {
 public:
  template <class... A>
  explicit TaskPromise(A&... arguments) {
    (Take(arguments), ...);
    Enter();
  }
  TaskPromise(const TaskPromise&) = delete;
  virtual ~TaskPromise() { Leave(); }

  void GoOn();

  std::suspend_never initial_suspend() noexcept { return {}; }
  struct Final {
    bool await_ready() const noexcept { return false; }
    template <class Promise>
    void await_suspend(std::coroutine_handle<Promise> task) const noexcept {
      TaskPromise& promise = task.promise();
      const std::shared_ptr<TaskResult> result = promise.Result();
      const std::exception_ptr failure = promise._failure;
      const bool isCancelled = promise._isCancelled;
      task.destroy();  // what the task holds goes before anybody goes on
      result->Finish(isCancelled ? TaskResult::Status::Cancelled
                     : failure   ? TaskResult::Status::Failed
                                 : TaskResult::Status::Done,
                     failure);
    }
    void await_resume() const noexcept {}
  };
  Final final_suspend() noexcept { return {}; }
  void unhandled_exception();

  virtual std::shared_ptr<TaskResult> Result() const = 0;
  virtual std::coroutine_handle<> Handle() = 0;

 private:
  template <class A>
  void Take(A& argument) {
    using Bare = std::remove_cvref_t<A>;
    if (_ownerId) return;
    if constexpr (std::is_convertible_v<Bare*, const Object*>) {
      _ownerId = argument.InstanceId();
    } else if constexpr (std::is_convertible_v<Bare, const Object*>) {
      if (const Object* object = argument) _ownerId = object->InstanceId();
    }
  }
  void Enter();
  void Leave();

  int _ownerId = 0;
  std::exception_ptr _failure;
  bool _isCancelled = false;
};

template <class T>
struct TaskPromiseFor : TaskPromise {
  using TaskPromise::TaskPromise;
  Task<T> get_return_object() { return Task<T>(result); }
  std::shared_ptr<TaskResult> Result() const override { return result; }
  std::coroutine_handle<> Handle() override {
    return std::coroutine_handle<TaskPromiseOf<T>>::from_promise(static_cast<TaskPromiseOf<T>&>(*this));
  }
  std::shared_ptr<TaskValue<T>> result = std::make_shared<TaskValue<T>>();
};

template <class T>
struct TaskPromiseOf : TaskPromiseFor<T> {
  using TaskPromiseFor<T>::TaskPromiseFor;
  template <class Value>
  void return_value(Value&& value) {
    this->result->value.emplace(std::forward<Value>(value));
  }
};
template <>
struct TaskPromiseOf<void> : TaskPromiseFor<void> {
  using TaskPromiseFor<void>::TaskPromiseFor;
  void return_void() {}
};

template <class T>
T Task<T>::Result() const {
  if (_result->failure) std::rethrow_exception(_result->failure);
  if (_result->status == TaskResult::Status::Cancelled) throw OperationCancelled();
  if constexpr (!std::is_void_v<T>) return _result->value.value();
}

namespace detail {
void FinishLater(std::shared_ptr<TaskResult> result, TaskResult::Status status, std::exception_ptr failure);
void RunOnWorker(std::function<void()> work);
}  // namespace detail

template <class T>
void TaskSource<T>::FinishLater(TaskResult::Status status, std::exception_ptr failure) {
  detail::FinishLater(_result, status, std::move(failure));
}

template <class Function>
Task<std::invoke_result_t<Function>> OnWorker(Function function) {
  using T = std::invoke_result_t<Function>;
  auto source = std::make_shared<TaskSource<T>>();
  detail::RunOnWorker([source, function = std::move(function)]() mutable {
    try {
      if constexpr (std::is_void_v<T>) {
        function();
        source->SetResult();
      } else {
        source->SetResult(function());
      }
    } catch (const OperationCancelled&) {
      source->SetCancelled();
    } catch (...) {
      source->SetFailure(std::current_exception());
    }
  });
  return source->GetTask();
}
