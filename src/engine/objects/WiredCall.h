#pragma once

#include <span>
#include <string>
#include <vector>

#include "engine/objects/Value.h"

class StandIn;

// A call that a designer wires in content, written as "lamp.Flash" or ["lamp.Shine", 0.5]. A record that
// keeps one takes it in a public method:
//
//   void Wire(const WiredCall& call);
struct STORED WiredCall {
  struct Argument {
    const ValueType* type = nullptr;  // of the method's parameter
    RUNTIME Value constant;
    Ref<Object> object;          // in place of the constant, or a stand-in for one: copies find their own
    RUNTIME int fromEvent = -1;  // number of the event's own argument that takes its place

    StandIn* Supplier() const;  // nullptr while it says itself what to hand over
    Value Get() const;
  };

  Ref<Object> target;
  std::string method;
  std::vector<Argument> arguments;
  RUNTIME bool isForStandIn = false;  // the method is its own, not one of the object that it supplies

  void Wire(const WiredCall& call) { *this = call; }
  void CheckContent() const;
  // Does nothing once the target is gone.
  void Call(std::span<const Value> eventArguments = {}) const;
};
