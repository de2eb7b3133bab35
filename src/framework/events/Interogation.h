#pragma once

#include "engine/objects/Handler.h"

// A question that an object asks before it does something, so that others can refuse without being known:
//
//   Interogation<Socket*> shouldBeRemoved;
//   toy->shouldBeRemoved += {this, &Glue::LetsGo};
//   if (shouldBeRemoved.AnyFalse(socket)) return;
//
// Predicates are asked in ascending order until the answer is settled. One that is already there is not added
// again, one that throws has no say, and each ends with its object.
template <class... T>
class RUNTIME Interogation {
 public:
  using InterogationDelegate = Handler<bool(T...)>;

  void AddListener(InterogationDelegate func, int order) {
    func.order = order;
    if (!_interrogations.Contains(func)) _interrogations.Add(func);
  }
  void operator+=(InterogationDelegate func) { AddListener(std::move(func), int(_interrogations.Count())); }
  void operator-=(const InterogationDelegate& func) { _interrogations.Remove(func); }
  void Listen(bool on, const InterogationDelegate& func) { on ? * this += func : * this -= func; }

  // Without predicates the answer is false for "any" and true for "all".
  bool AnyTrue(T... value) const { return Any(true, value...); }
  bool AnyFalse(T... value) const { return Any(false, value...); }
  bool AnyFalse(T... value, const Object*& who) const { return Any(false, value..., &who); }  // the first one
  bool AllTrue(T... value) const { return !Any(false, value...); }
  bool AllFalse(T... value) const { return !Any(true, value...); }

 private:
  bool Any(bool wanted, T&... value, const Object** who = nullptr) const {
    bool found = false;
    _interrogations.Walk([&](const AnyHandler& func) {
      if (found) return;
      Guarded("a veto hook", func.Owner(), [&] { found = func.Call<bool, T...>(value...) == wanted; });
      if (found && who) *who = func.Owner();
    });
    return found;
  }

  HandlerList _interrogations;
};
