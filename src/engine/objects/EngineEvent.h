#pragma once

#include <array>

#include "engine/objects/Event.h"
#include "engine/objects/WiredCall.h"

// Something that happens in the engine's own components, for designers and for code. Designers' calls come
// first, then handlers in order of adding. Saves hold neither.
template <class... Args>
class EngineEventOf {
 public:
  NOT_STORED std::vector<WiredCall> calls;  // wired in content

  void operator+=(const Handler<void(Args...)>& handler) { _handlers += handler; }
  void operator-=(const Handler<void(Args...)>& handler) { _handlers -= handler; }
  void RemoveAll() { _handlers.Clear(); }  // but not what designers wired

  void operator()(Args... arguments) const {
    if (!calls.empty()) {
      const std::array<Value, sizeof...(Args)> values{Value(arguments)...};
      for (const WiredCall& call : calls) {
        Guarded("a designer's call", call.target.Get(), [&] { call.Call(values); });
      }
    }
    _handlers(arguments...);
  }

 private:
  Event<Args...> _handlers;
};

class EngineEvent : public EngineEventOf<> {};
