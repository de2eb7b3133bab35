#pragma once

#include <optional>

#include "engine/input/Touch.h"
#include "engine/reflection/Markers.h"

// The first finger that was put down beside all controls, but for one that taps a button once more that has
// just gone. It counts until it is lifted.
class RUNTIME FirstFinger {
 public:
  // This frame's, or nullptr.
  const Touch* Find() {
    for (const Touch& touch : Touches::All()) {
      const bool isNew = touch.phase == TouchPhase::Began;
      if (touch.isTaken || touch.isLate || (_finger ? touch.finger != *_finger : !isNew)) continue;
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
