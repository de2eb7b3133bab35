#pragma once

#include "engine/maths/Maths.h"
#include "engine/time/Time.h"

// Small children tap two or three times where once is enough. What would end at the second tap what it has
// begun at the first one, or take another coin, takes all of them for one. The button clicks each time.
class QuickTaps {
 public:
  static constexpr double kNextTap = 0.5;  // seconds from one tap to the next, where one is meant

  explicit QuickTaps(double nextTap = kNextTap) : _nextTap(nextTap) {}

  // Asked once for each tap. One that finds the machine busy is never the first: after others it is one of
  // them, and alone it was too early, so the next one counts.
  bool IsFirst(bool isBusy = false) {
    const double now = Time::Now();
    const bool isNew = now - _last > _nextTap + Time::kSameMoment;
    if (!isNew || !isBusy) _last = now;
    return isNew && !isBusy;
  }

 private:
  double _nextTap;
  double _last = -kInfinity;
};
