#pragma once

#include "engine/time/FrameLoop.h"

// Lets the whole game stand still until it is disposed of. Only tasks go on, so it has to be one of them that
// disposes.
class GamePauser {
 public:
  [[nodiscard]] static GamePauser Pause() { return {}; }
  GamePauser(const GamePauser&) = delete;
  ~GamePauser() { Dispose(); }

  void Dispose() {
    if (std::exchange(_isPausing, false)) FrameLoop::RunAlone(_before);
  }

 private:
  GamePauser() { FrameLoop::RunAlone(Phase::Posted); }

  const std::optional<Phase> _before = FrameLoop::PhaseAlone();
  bool _isPausing = true;
};
