#pragma once

#include "framework/events/FrameworkEvent.h"

class Tally : public Component {
 public:
  virtual void Count() { ++sum; }
  virtual void Add(int amount, bool twice) { sum += twice ? 2 * amount : amount; }
  bool IsBelow(int limit) { return sum < limit; }
  RUNTIME int sum = 0;
};

// A second one, or the compiler guesses whom the plain loop calls and inlines it.
class DoubleTally : public Tally {
 public:
  void Count() override { sum += 2; }
  void Add(int amount, bool twice) override { Tally::Add(2 * amount, twice); }
};
