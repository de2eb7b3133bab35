#pragma once

#include "engine/objects/Value.h"

// Supplies another object at the moment of a call: what is wired to it happens to that one.
class StandIn {
 public:
  virtual Value GetObject() = 0;
  virtual const ValueType* GetObjectType() const = 0;  // nullptr when it has none to offer

 protected:
  ~StandIn() = default;
};
