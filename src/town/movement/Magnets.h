#pragma once

#include "framework/interaction/Clickable.h"

// Stays under the finger that presses it, but never leaves its board.
class Magnets : public Component {
 public:
  Ref<Transform> min, max;  // opposite corners of the board

 private:
  void OnStart() override;
  void Hold(HoldInputData finger) { MoveTo(finger.worldPosition); }
  void Release(UpInputData finger);
  void MoveTo(Vector2 finger);
};
