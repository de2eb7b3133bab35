#pragma once

#include "engine/objects/Event.h"
#include "framework/shell/ManagerRunner.h"

// A small game inside a room. While one is played other features hold back, see
// ManagerRunner::RunningMiniGames. Derived games call both of its methods when they begin and end.
class MiniGameBase : public Component {
 public:
  std::string GameName;
  bool IsPlaying = false;

  Event<const std::string&> OnGameStart;  // with its name
  Event<int, int> OnGameStop;             // with score and high score

  virtual void StartGame() = 0;
  virtual void StopGame(int score, int highScore) = 0;

 private:
  int& RunningMiniGames();

  Ref<ManagerRunner> _managerRunner;
};
