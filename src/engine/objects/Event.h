#pragma once

#include <optional>

#include "engine/objects/Handler.h"
#include "engine/reflection/ValueTypes.h"

// Something that happens, for code:
//
//   Event<Bell*> onRang;
//   bell->onRang += {this, &Bin::OnRang};
//
// Subscribed twice, a handler is called twice, and -= removes one. Listen(on, ...) does either. A handler
// that throws does not stop the others.
template <class... Args>
class Event {
 public:
  using Entry = Handler<void(Args...)>;

  void operator+=(const Entry& handler) { _handlers.Add(handler); }
  void operator-=(const Entry& handler) { _handlers.Remove(handler); }
  void Listen(bool on, const Entry& handler) { on ? * this += handler : * this -= handler; }
  void Clear() { _handlers.Clear(); }
  std::size_t Count() const { return _handlers.Count(); }

  void operator()(Args... args) const {
    _handlers.Walk([&](const AnyHandler& handler) {
      Guarded("an event handler", handler.Owner(), [&] { handler.Call<void, Args...>(args...); });
    });
  }

 private:
  HandlerList _handlers;
};

// A question to whoever subscribed. The last answer counts; without subscribers there is none.
template <class Signature>
class Question;

template <class Result, class... Args>
class RUNTIME Question<Result(Args...)> {
 public:
  using Entry = Handler<Result(Args...)>;

  void operator+=(const Entry& handler) { _handlers.Add(handler); }
  void operator-=(const Entry& handler) { _handlers.Remove(handler); }
  std::size_t Count() const { return _handlers.Count(); }

  std::optional<Result> operator()(Args... args) const {
    std::optional<Result> answer;
    _handlers.Walk([&](const AnyHandler& handler) {
      Guarded("an event handler", handler.Owner(), [&] { answer = handler.Call<Result, Args...>(args...); });
    });
    return answer;
  }

 private:
  HandlerList _handlers;
};

// Subscribing by name, see EventField.
template <class T>
struct EventTypeOf;

template <class... Args>
struct EventTypeOf<Event<Args...>> {
  static constexpr const ValueType* parameters[] = {&valueType<std::remove_cvref_t<Args>>..., nullptr};
  static constexpr EventType type = {{parameters, sizeof...(Args)},
                                     [](void* event, Object* receiver, EventType::Handler handler) {
                                       *static_cast<Event<Args...>*>(event) += {receiver, handler};
                                     },
                                     [](void* event, Object* receiver, EventType::Handler handler) {
                                       *static_cast<Event<Args...>*>(event) -= {receiver, handler};
                                     },
                                     [](void* event) { static_cast<Event<Args...>*>(event)->Clear(); }};
};

template <class T>
inline constexpr const EventType& eventType = EventTypeOf<T>::type;
