#pragma once

#include "engine/objects/DataAsset.h"
#include "framework/utility/RefCounter.h"

// A counter that objects of several scenes share.
class ScriptableHandle : public DataAsset {
 public:
  RefCounter& Counter() { return _counter; }
  [[nodiscard]] RefCounter::Handle GetHandle() { return _counter.GetHandle(); }

 private:
  RefCounter _counter;
};
