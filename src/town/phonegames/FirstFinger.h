#pragma once

#include <optional>

#include "engine/input/Touch.h"
#include "engine/reflection/Markers.h"

// The first finger that was put down beside all controls. It counts until it is lifted. Where a child taps a
// button once more that has just gone, nothing is pressed, but she may go on from there.
class RUNTIME FirstFinger {
 public:
  // This frame's, or nullptr.
  const Touch* Find() {
    for (const Touch& touch : Touches::All()) {
      const bool isNew = touch.phase == TouchPhase::Began;
      const bool begins = touch.isLate ? !isNew && !touch.IsOver() : isNew;
      if (touch.isTaken || (_finger ? touch.finger != *_finger : !begins)) continue;
      _finger = touch.finger;
      if (touch.IsOver()) _finger.reset();
      return &touch;
    }
    return nullptr;
  }
  void Forget() { _finger.reset(); }

 private:
  std::optional<int> _finger;
};
