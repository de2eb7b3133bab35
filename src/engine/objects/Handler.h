#pragma once

#include <cstring>
#include <functional>
#include <memory>
#include <tuple>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/log/Border.h"
#include "engine/objects/Object.h"

// A handler of any signature. Nearly all that handlers and their lists do is done here, once for all
// signatures: every event has one of its own, and the compiler would pay for each.
class RUNTIME AnyHandler {
 public:
  int order = 0;  // in its list; among equals the one that was added first comes first

  bool IsAlive() const { return _id == 0 || Identities::Find(_id); }
  const Object* Owner() const { return Identities::Find(_id); }
  bool operator==(const AnyHandler& other) const;

  // Only with the types of its own signature.
  template <class Result, class... Args>
  Result Call(Args... args) const {
    return reinterpret_cast<Result (*)(const Target&, Args&...)>(_call)(_target, args...);
  }

 protected:
  struct Target {
    void* receiver;
    alignas(void*) unsigned char method[16] = {};
    std::shared_ptr<void> closure;

    template <class Method>
    Method As() const {
      Method result;
      std::memcpy(&result, method, sizeof result);
      return result;
    }
  };

  template <class T, class Receiver>
  AnyHandler(T* owner, Receiver* receiver)
      : _target{const_cast<void*>(static_cast<const void*>(receiver)), {}, {}} {
    if constexpr (std::is_base_of_v<Object, T>) {
      _id = owner->InstanceId();
    } else if constexpr (std::is_polymorphic_v<T>) {  // an interface, mostly an object's
      if (const auto* object = dynamic_cast<const Object*>(owner)) _id = object->InstanceId();
    }
  }

  template <class Method, class Result, class... Args>
  void Set(Method method, Result (*call)(const Target&, Args&...)) {
    static_assert(sizeof method <= sizeof _target.method);
    std::memcpy(_target.method, &method, sizeof method);
    _call = reinterpret_cast<void (*)()>(call);
  }

  Target _target;

 private:
  int _id = 0;
  void (*_call)() = nullptr;
};

// Calls it with as many of the arguments as it takes: the first ones, else the first behind the sender.
template <class Result, std::size_t skipped = 0, class Function, class... Args, std::size_t... first>
Result CallWithFirst(Function& call, const std::tuple<Args&...>& args, std::index_sequence<first...>) {
  using All = std::tuple<Args&...>;
  if constexpr (std::is_invocable_v<Function&, std::tuple_element_t<skipped + first, All>...>) {
    return static_cast<Result>(std::invoke(call, std::get<skipped + first>(args)...));
  } else if constexpr (sizeof...(first) > 0) {
    return CallWithFirst<Result, skipped>(call, args, std::make_index_sequence<sizeof...(first) - 1>());
  } else {
    static_assert(skipped == 0 && sizeof...(Args) > 1,
                  "a handler takes the first arguments of its event, the first behind the sender, or none");
    return CallWithFirst<Result, 1>(call, args, std::make_index_sequence<sizeof...(Args) - 1>());
  }
}

// Whom to call: a receiver and its method, {this, &Bin::OnDropped}. Two are equal when object and method are.
// The method takes the first arguments that it needs, and may leave out the first of all, the sender. When
// the receiver is an Object, the handler ends with it.
//
// In place of a method it takes a lambda, which is equal only to copies of the same handler: keep one to
// remove it.
template <class Signature>
class Handler;

template <class Result, class... Args>
class RUNTIME Handler<Result(Args...)> : public AnyHandler {
 public:
  template <class T, class Class, class R, class... P>
  Handler(T* receiver, R (Class::*method)(P...)) : Handler(receiver, static_cast<Class*>(receiver), method) {}
  template <class T, class Class, class R, class... P>
  Handler(T* receiver, R (Class::*method)(P...) const)
      : Handler(receiver, static_cast<Class*>(receiver), method) {}

  // A receiver that an object holds, such as a module: the handler ends with that object.
  template <class T, class Class, class Method>
  Handler(T* owner, Class* receiver, Method method) : AnyHandler(owner, receiver) {
    Set(
        method, +[](const Target& target, Args&... args) -> Result {
          auto* object = static_cast<Class*>(target.receiver);
          const auto call = target.As<Method>();
          // Nearly all take all or none, and the compiler is quicker with these.
          if constexpr (std::is_invocable_v<Method, Class*, Args&...>) {
            return static_cast<Result>((object->*call)(args...));
          } else if constexpr (std::is_invocable_v<Method, Class*>) {
            return static_cast<Result>((object->*call)());
          } else {
            auto bound = std::bind_front(call, object);
            return CallWithFirst<Result>(bound, std::tie(args...), std::index_sequence_for<Args...>());
          }
        });
  }

  template <class T, class Function>
  requires(std::is_class_v<Function>) Handler(T* owner, Function function) : AnyHandler(owner, owner) {
    _target.closure = std::make_shared<Function>(std::move(function));
    Set(
        nullptr, +[](const Target& target, Args&... args) -> Result {
          auto& call = *static_cast<Function*>(target.closure.get());
          return CallWithFirst<Result>(call, std::tie(args...), std::index_sequence_for<Args...>());
        });
  }

  // For subscribers that know the event by its name only.
  Handler(Object* receiver, EventType::Handler handler) : AnyHandler(receiver, receiver) {
    Set(
        handler, +[](const Target& target, Args&... args) -> Result {
          void* const arguments[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
          target.As<EventType::Handler>()(static_cast<Object*>(target.receiver), arguments);
          if constexpr (!std::is_void_v<Result>) return Result();
        });
  }

  Result operator()(Args... args) const { return Call<Result, Args...>(std::forward<Args>(args)...); }
};

// Handlers in their order. Whoever walks it sees the list as it was when the walk began, whatever the
// handlers do to it, or to the object that holds it.
class RUNTIME HandlerList {
 public:
  HandlerList() = default;
  ~HandlerList() { Clear(); }
  // Subscribers belong to one object: a copy begins without.
  HandlerList(const HandlerList&) {}
  HandlerList& operator=(const HandlerList&) { return *this; }
  HandlerList(HandlerList&& other) noexcept : _list(std::exchange(other._list, nullptr)) {}
  HandlerList& operator=(HandlerList&& other) noexcept {
    std::swap(_list, other._list);
    return *this;
  }

  void Add(const AnyHandler& handler);
  bool Contains(const AnyHandler& handler) const;
  bool Remove(const AnyHandler& handler);  // the one that was added last; false when there is none
  void Clear() {
    if (_list) Release(std::exchange(_list, nullptr));
  }
  std::size_t Count() const;  // of those that are alive

  // Calls visit(handler) for each whose receiver is alive when its turn comes.
  template <class Visit>
  void Walk(Visit&& visit) const {
    if (!_list) return;
    const Reading reading(_list);
    for (const AnyHandler& handler : reading.list->handlers) {
      if (handler.IsAlive()) visit(handler);
    }
  }

 private:
  struct List {
    int uses = 1;
    std::vector<AnyHandler> handlers;
  };
  struct Reading {
    List* list;
    explicit Reading(List* read) : list(read) { ++list->uses; }
    ~Reading() { Release(list); }
  };

  static void Release(List* list);
  std::vector<AnyHandler>& Own();  // a list that nobody else is reading

  List* _list = nullptr;
};
