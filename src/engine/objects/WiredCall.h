#pragma once

#include <string>
#include <vector>

#include "engine/objects/Value.h"

// A call that a designer wires in content, written as "lamp.Flash" or ["lamp.Shine", 0.5]. A record that
// keeps one takes it in a public method:
//
//   void Wire(const WiredCall& call);
struct STORED WiredCall {
  struct Argument {
    const ValueType* type;  // of the method's parameter
    Value constant;
    int fromEvent = -1;  // number of the event's own argument that takes its place
  };

  Ref<Object> target;
  std::string method;
  RUNTIME std::vector<Argument> arguments;
};
