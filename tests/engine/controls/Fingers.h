/*
 * Turns touches given in layout units into pixels and runs one frame after each, so that the frame
 * has handled a touch before the next one follows. The touch helpers leave _clock alone; time
 * between taps passes through Wait.
 */
#pragma once

#include "engine/input/Touch.h"
#include "engine/time/Time.h"
#include "tests/engine/controls/Screenful.h"
#include "tests/engine/controls/diaries/Diary.h"

// Touches a screen, a frame for each step.
class Fingers : public Screenful {
 protected:
  Fingers() { Time::SetClock(&_clock); }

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
  void Wait(float seconds) {
    const int frames = int(std::lround(seconds * float(FrameLoop::FrameRate())));
    for (int i = 0; i < frames; ++i) {
      // The clock moves first, so that the frame sees the new time.
      _clock.Advance(1.0 / FrameLoop::FrameRate());
      FrameLoop::Step();
    }
  }

 private:
  ManualClock _clock;
};
