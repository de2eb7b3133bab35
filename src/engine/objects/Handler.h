#pragma once

#include <cstring>
#include <memory>
#include <type_traits>
#include <utility>
#include <vector>

#include "engine/log/Border.h"
#include "engine/objects/Object.h"

// Whom to call: a receiver and its method, {this, &Bin::OnDropped}. Two are equal when object and method are.
// The method may leave out the arguments altogether. When the receiver is an Object, the handler ends with
// it.
//
// In place of a method it takes a lambda, which is equal only to copies of the same handler: keep one to
// remove it.
template <class Signature>
class Handler;

template <class Result, class... Args>
class RUNTIME Handler<Result(Args...)> {
 public:
  template <class T, class Class, class R, class... P>
  Handler(T* receiver, R (Class::*method)(P...)) : Handler(receiver, static_cast<Class*>(receiver), method) {}
  template <class T, class Class, class R, class... P>
  Handler(T* receiver, R (Class::*method)(P...) const)
      : Handler(receiver, static_cast<Class*>(receiver), method) {}

  template <class T, class Function>
  requires(std::is_class_v<Function>) Handler(T* owner, Function function)
      : _receiver(Address(owner)),
        _id(IdOf(owner)),
        _closure(std::make_shared<Function>(std::move(function))) {
    _call = [](const Handler& self, Args... args) -> Result {
      return Invoke(*static_cast<Function*>(self._closure.get()), args...);
    };
  }

  // For subscribers that know the event by its name only.
  Handler(Object* receiver, EventType::Handler handler) : _receiver(receiver), _id(receiver->InstanceId()) {
    std::memcpy(_method, &handler, sizeof handler);
    _call = [](const Handler& self, Args... args) -> Result {
      EventType::Handler call;
      std::memcpy(&call, self._method, sizeof call);
      void* const arguments[] = {const_cast<void*>(static_cast<const void*>(&args))..., nullptr};
      call(static_cast<Object*>(self._receiver), arguments);
      if constexpr (!std::is_void_v<Result>) return Result();
    };
  }

  Result operator()(Args... args) const { return _call(*this, args...); }

  bool IsAlive() const { return _id == 0 || Identities::Find(_id); }
  const Object* Owner() const { return Identities::Find(_id); }

  bool operator==(const Handler& other) const {
    return _receiver == other._receiver && _id == other._id && _call == other._call &&
           _closure == other._closure && std::memcmp(_method, other._method, sizeof _method) == 0;
  }

 private:
  template <class T, class Class, class Method>
  Handler(T* receiver, Class* self, Method method) : _receiver(Address(self)), _id(IdOf(receiver)) {
    static_assert(sizeof method <= sizeof _method);
    std::memcpy(_method, &method, sizeof method);
    _call = [](const Handler& handler, Args... args) -> Result {
      Method call;
      std::memcpy(&call, handler._method, sizeof call);
      auto* object = static_cast<Class*>(handler._receiver);
      const auto bound = [&](auto&&... values) -> decltype(auto) { return (object->*call)(values...); };
      if constexpr (std::is_invocable_v<Method, Class*, Args&...>) {
        return static_cast<Result>(bound(args...));
      } else {
        static_assert(std::is_invocable_v<Method, Class*>, "the method takes the event's arguments or none");
        return static_cast<Result>(bound());
      }
    };
  }

  template <class Function>
  static Result Invoke(Function& function, Args&... args) {
    if constexpr (std::is_invocable_v<Function&, Args&...>) {
      return static_cast<Result>(function(args...));
    } else {
      return static_cast<Result>(function());
    }
  }

  template <class T>
  static void* Address(T* receiver) {
    return const_cast<void*>(static_cast<const void*>(receiver));
  }
  template <class T>
  static int IdOf(T* receiver) {
    if constexpr (std::is_base_of_v<Object, T>) {
      return receiver->InstanceId();
    } else {
      return 0;
    }
  }

  void* _receiver;
  int _id;
  alignas(void*) unsigned char _method[16] = {};
  Result (*_call)(const Handler&, Args...);
  std::shared_ptr<void> _closure;
};

// Handlers in order of subscribing. Whoever walks it sees the list as it was when the walk began, whatever
// the handlers do to it, or to the object that holds it.
template <class Signature>
class HandlerList {
 public:
  using Entry = Handler<Signature>;

  HandlerList() = default;
  ~HandlerList() { Release(_list); }
  // Subscribers belong to one object: a copy begins without.
  HandlerList(const HandlerList&) {}
  HandlerList& operator=(const HandlerList&) { return *this; }
  HandlerList(HandlerList&& other) noexcept : _list(std::exchange(other._list, nullptr)) {}
  HandlerList& operator=(HandlerList&& other) noexcept {
    std::swap(_list, other._list);
    return *this;
  }

  void Add(Entry handler) {
    auto& handlers = Own();
    std::erase_if(handlers, [](const Entry& entry) { return !entry.IsAlive(); });
    handlers.push_back(std::move(handler));
  }
  // Removes the entry that was added last; false when there is none.
  bool Remove(const Entry& handler) {
    if (!Contains(handler)) return false;
    auto& handlers = Own();
    for (auto entry = handlers.end(); entry != handlers.begin();) {
      if (*--entry != handler) continue;
      handlers.erase(entry);
      return true;
    }
    return false;
  }
  void Clear() { Release(std::exchange(_list, nullptr)); }

  bool Contains(const Entry& handler) const {
    if (!_list) return false;
    for (const Entry& entry : _list->handlers) {
      if (entry == handler) return true;
    }
    return false;
  }
  std::size_t Count() const {
    std::size_t count = 0;
    if (_list) {
      for (const Entry& entry : _list->handlers) count += entry.IsAlive();
    }
    return count;
  }

  // Calls visit(handler) for each whose receiver is alive when its turn comes, until it answers false.
  template <class Visit>
  void Walk(Visit&& visit) const {
    if (!_list) return;
    struct Reading {
      List* list;
      explicit Reading(List* read) : list(read) { ++list->uses; }
      ~Reading() { Release(list); }
    } reading(_list);
    for (const Entry& entry : reading.list->handlers) {
      if (entry.IsAlive() && !visit(entry)) return;
    }
  }

 private:
  struct List {
    int uses = 1;
    std::vector<Entry> handlers;
  };

  static void Release(List* list) {
    if (list && --list->uses == 0) delete list;
  }

  // A list that nobody else is reading.
  std::vector<Entry>& Own() {
    if (!_list) {
      _list = new List;
    } else if (_list->uses > 1) {
      List* copy = new List{1, _list->handlers};
      Release(std::exchange(_list, copy));
    }
    return _list->handlers;
  }

  List* _list = nullptr;
};
