#pragma once

#include "framework/events/FrameworkEvent.h"

// Beside a game of the arcade, which tells designers through it how it goes.
class ArcadeEvents : public Component {
 public:
  class FrameworkEventPoints : public FrameworkEventOf<int> {};

  FrameworkEventPoints scored;    // with the points so far
  FrameworkEventPoints gameOver;  // with all of them; where none are counted, 1 is won and 0 is lost
};

inline void TellScored(const Component* game, int points) {
  if (auto* events = game->Get<ArcadeEvents>()) events->scored.Invoke(points);
}

inline void TellGameOver(const Component* game, int points) {
  if (auto* events = game->Get<ArcadeEvents>()) events->gameOver.Invoke(points);
}
