/*
 * Forwards StartGame and StopGame unchanged to MiniGameBase through public overrides, so that
 * outside code can call both.
 */
#pragma once

#include "framework/shell/MiniGameBase.h"

class ArcadeGame : public MiniGameBase {
 public:
  void StartGame() override { MiniGameBase::StartGame(); }
  void StopGame(int score, int highScore) override { MiniGameBase::StopGame(score, highScore); }
};
