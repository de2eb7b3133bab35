#pragma once

#include <coroutine>
#include <memory>
#include <type_traits>
#include <utility>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Scene.h"

// What a routine waits for: a moment, or until `isOver` says so.
struct RoutineWait {
  enum class For { NextFrame, EndOfFrame, PhysicsStep, GameTime, RealTime, Condition };
  For what = For::NextFrame;
  double due = 0;
  bool (*isOver)(void* condition) = nullptr;
  void* condition = nullptr;
};

struct RoutineState;

// Something that takes several frames:
//
//   Routine Bell::RingTwice() {
//     Ring();
//     co_await Seconds{0.5f};
//     Ring();
//   }
//   Start(RingTwice());
//
// Calling the method only makes the routine; its first step runs inside Start. It ends with its host, and
// always with the object whose method it is. Take parameters by value: references are gone after the first
// wait. Everything awaited needs a constructor, and a lambda a name of its own: g++ 12 destroys some
// temporaries inside co_await twice.
class [[nodiscard]] Routine {
 public:
  struct promise_type;
  using Handle = std::coroutine_handle<promise_type>;

  Routine(Routine&& other) noexcept : _handle(std::exchange(other._handle, nullptr)) {}
  Routine& operator=(Routine&& other) noexcept {
    std::swap(_handle, other._handle);
    return *this;
  }
  ~Routine() {
    if (_handle) _handle.destroy();
  }

  // For whoever advances it by hand: runs up to the next wait, whatever that waits for. False when it has
  // ended.
  bool Step();

 private:
  friend class Later;
  explicit Routine(Handle handle) : _handle(handle) {}
  Handle _handle;
};

struct Routine::promise_type {
  // The first component among the object whose method this is and the parameters.
  template <class T, class... A>
  explicit promise_type(T& self, A&&... a) {
    static_assert(kOwner<std::remove_reference_t<T>> || (kOwner<std::remove_reference_t<A>> || ...),
                  "a routine needs a component: as its object or as a parameter");
    Take(self);
    (Take(a), ...);
  }

  Routine get_return_object() { return Routine(Handle::from_promise(*this)); }
  std::suspend_always initial_suspend() noexcept { return {}; }
  std::suspend_always final_suspend() noexcept { return {}; }
  void return_void() {}
  void unhandled_exception();

  Ref<Component> owner;
  RoutineWait wait;
  RoutineState* state = nullptr;  // once started

 private:
  template <class T>
  static constexpr bool kOwner =
      std::is_convertible_v<T*, const Component*> || std::is_convertible_v<T, const Component*>;
  template <class T>
  void Take(T& value) {
    if (owner.InstanceId()) return;
    if constexpr (std::is_convertible_v<T*, const Component*>) {
      owner = const_cast<Component*>(static_cast<const Component*>(&value));
    } else if constexpr (std::is_convertible_v<T, const Component*>) {
      owner = const_cast<Component*>(static_cast<const Component*>(value));
    }
  }
};

// Tells whether a started routine still runs, also when it ended inside its own start, and stops it.
class RUNTIME RoutineHandle {
 public:
  RoutineHandle() = default;
  explicit RoutineHandle(std::shared_ptr<RoutineState> state) : _state(std::move(state)) {}
  bool IsRunning() const;
  void Stop();

 private:
  std::shared_ptr<RoutineState> _state;
};

// --- what can be awaited ---

struct RoutineMoment {
  explicit RoutineMoment(RoutineWait::For what, double seconds = 0) : wait{what, seconds} {}
  bool await_ready() const { return false; }
  void await_suspend(Routine::Handle routine) const;
  void await_resume() const {}
  RoutineWait wait;
};

struct NextFrame : RoutineMoment {
  NextFrame() : RoutineMoment(RoutineWait::For::NextFrame) {}
};
struct EndOfFrame : RoutineMoment {
  EndOfFrame() : RoutineMoment(RoutineWait::For::EndOfFrame) {}
};
struct PhysicsStep : RoutineMoment {
  PhysicsStep() : RoutineMoment(RoutineWait::For::PhysicsStep) {}
};
struct Seconds : RoutineMoment {
  explicit Seconds(float seconds) : RoutineMoment(RoutineWait::For::GameTime, seconds) {}
};
struct RealSeconds : RoutineMoment {
  explicit RealSeconds(float seconds) : RoutineMoment(RoutineWait::For::RealTime, seconds) {}
};

// Until the condition, asked once a frame, is true. Asked first before the wait: what is true already costs
// no frame.
template <class Condition>
class Until {
 public:
  explicit Until(Condition condition) : _condition(std::move(condition)) {}
  bool await_ready() { return _condition(); }
  void await_suspend(Routine::Handle routine) {
    routine.promise().wait = {RoutineWait::For::Condition, 0,
                              [](void* self) { return static_cast<Until*>(self)->_condition(); }, this};
  }
  void await_resume() const {}

 private:
  Condition _condition;
};

// Another routine, started on the same host: `co_await Wave();`. It ends with the one that waits for it.
class RoutineStep {
 public:
  explicit RoutineStep(Routine routine) : _routine(std::move(routine)) {}
  ~RoutineStep() { _running.Stop(); }
  bool await_ready() const { return false; }
  bool await_suspend(Routine::Handle waiting);
  void await_resume() const {}

 private:
  Routine _routine;
  RoutineHandle _running;
};
inline RoutineStep operator co_await(Routine routine) { return RoutineStep(std::move(routine)); }

// One that was started before, and a scene on its way.
inline auto operator co_await(RoutineHandle running) {
  return Until([running = std::move(running)] { return !running.IsRunning(); });
}
inline auto operator co_await(std::shared_ptr<SceneLoad> load) {
  return Until([load = std::move(load)] { return load->isDone; });
}
