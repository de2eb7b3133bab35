#include "engine/time/PerGame.h"

#include <utility>

namespace {
GameState* madeLast = nullptr;
}

void GameState::Remember() { _madeBefore = std::exchange(madeLast, this); }

void GameState::End() {
  while (madeLast) {
    GameState* state = std::exchange(madeLast, madeLast->_madeBefore);
    state->Clear();
  }
}
