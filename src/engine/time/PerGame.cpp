#include "engine/time/PerGame.h"

#include <utility>

#include "engine/time/MainThread.h"

namespace {
GameState* madeLast = nullptr;
}

void GameState::Remember() { _madeBefore = std::exchange(madeLast, this); }

void GameState::End() {
  Workers::End();  // first: what still runs may use any of the state
  MainThread::Forget();
  while (madeLast) {
    GameState* state = std::exchange(madeLast, madeLast->_madeBefore);
    state->Clear();
  }
}
