#pragma once

#include "framework/interaction/QuickTaps.h"

// In the climbing games each tap is a jump, as quickly as a child can look. Small children tap two or three
// times where they mean one jump, and look only then: a second or third tap leads nobody to the worse side.
class RUNTIME JumpTaps {
 public:
  bool IsJump(bool toLeft, bool isOtherSideBetter);  // asked once for each tap

 private:
  QuickTaps _taps;
  bool _toLeft = false;
  double _firstTap = 0, _lastJump = 0;  // game time; the first one of several quick ones
};
