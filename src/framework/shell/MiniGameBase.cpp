/*
 * Keeps the runner's count of games in play in step with the games: a start raises it, a stop
 * lowers it, and a stop at zero logs an error and leaves it there.
 */
#include "framework/shell/MiniGameBase.h"

#include "framework/utility/Debug.h"

int& MiniGameBase::RunningMiniGames() {
  if (!_managerRunner) _managerRunner = ManagerRunner::FindManagerRunner();
  return _managerRunner->RunningMiniGames;
}

void MiniGameBase::StartGame() {
  OnGameStart(GameName);
  IsPlaying = true;
  ++RunningMiniGames();
}

void MiniGameBase::StopGame(int score, int highScore) {
  OnGameStop(score, highScore);
  IsPlaying = false;
  int& running = RunningMiniGames();
  if (running >= 1) {
    --running;
  } else {
    Debug::LogError(
        "Trying to stop a MiniGame but RunningMiniGames <= 0 already. Something must have gone wrong.");
    running = 0;
  }
}
