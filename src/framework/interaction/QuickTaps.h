#pragma once

#include <utility>

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"

// Small children tap two or three times where once is enough. What would end at the second tap what it has
// begun at the first one, or take another coin, takes all of them for one. The button clicks each time.
class QuickTaps {
 public:
  static constexpr double kNextTap = 0.5;  // seconds from one tap to the next, where one is meant

  explicit QuickTaps(double nextTap = kNextTap) : _nextTap(nextTap) {}

  // Asked once for each tap.
  bool IsFirst() {
    const double now = Time::Now();
    return now - std::exchange(_last, now) > _nextTap + Time::kSameMoment;
  }

 private:
  double _nextTap;
  double _last = -kInfinity;
};
