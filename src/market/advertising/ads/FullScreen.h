#pragma once

#include "framework/utility/RefCounter.h"

// Held by whatever fills the screen: fingers let go, the game is silent, and nobody interrupts.
class FullScreen {
 public:
  FullScreen();
  ~FullScreen();
  FullScreen(const FullScreen&) = delete;

 private:
  RefCounter::Handle _peace, _noFingers;
};
