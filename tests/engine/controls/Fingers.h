#pragma once

#include "engine/input/Touch.h"
#include "tests/engine/controls/Screenful.h"
#include "tests/engine/controls/diaries/Diary.h"

// Touches a screen, a frame for each step.
class Fingers : public Screenful {
 protected:
  static void Press(Vector2 place, int finger = 0) {
    Touches::Press(finger, Pixels(place));
    FrameLoop::Step();
  }
  static void Move(Vector2 place, int finger = 0) {
    Touches::Move(finger, Pixels(place));
    FrameLoop::Step();
  }
  static void Release(int finger = 0) {
    Touches::Release(finger);
    FrameLoop::Step();
  }
  static void Tap(Vector2 place, int finger = 0) {
    Press(place, finger);
    Release(finger);
  }
};
