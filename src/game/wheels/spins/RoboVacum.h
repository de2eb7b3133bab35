#pragma once

#include "engine/objects/Task.h"

// A robot that vacuums a room. Whoever taps it gets to its wheel, if there is a spin to be had.
class RoboVacum : public Component {
 private:
  void OnStart() override;
  Task<> GoToWheel();

  bool _isWaiting = false;
};
