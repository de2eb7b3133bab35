#pragma once

#include <cstdint>
#include <span>

#include "engine/maths/Vector.h"

enum class TouchPhase { Began, Moved, Stationary, Ended, Cancelled };

// A finger on the screen.
struct Touch {
  int finger = 0;  // the smallest free number, kept until release; the mouse is 0
  TouchPhase phase = TouchPhase::Began;
  Vector2 position;           // in pixels from the lower left corner
  bool isTaken = false;       // by a control: the things in the room leave it alone
  bool isLate = false;        // one of several quick taps that were meant for what lay there before
  bool hasTravelled = false;  // one of quick taps at one place that have led into this room and go on
  std::int64_t source = 0;

  bool IsOver() const { return phase == TouchPhase::Ended || phase == TouchPhase::Cancelled; }
};

namespace Touches {

// This frame's. A press and release between two frames shows as began, then ended one frame later.
std::span<Touch> All();

// What screen, mouse, tests and scripts report, seen from the next frame on. `source` is any number that
// tells the fingers apart.
void Press(std::int64_t source, Vector2 position);
void Move(std::int64_t source, Vector2 position);
void Release(std::int64_t source);
void CancelAll();

}  // namespace Touches
