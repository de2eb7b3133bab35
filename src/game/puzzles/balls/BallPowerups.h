#pragma once

#include "game/puzzles/balls/MinigameBallController.h"

class BallSortPowerupDataBase : public PowerupFor<MinigameBallController> {
 public:
  ~BallSortPowerupDataBase() override = 0;
};
inline BallSortPowerupDataBase::~BallSortPowerupDataBase() = default;

// Whatever its name says, it gives no moves.
class PowerUpDataBallAdd5Moves : public BallSortPowerupDataBase {
  void Activate(MinigameBallController* game) const override { game->MakeStars(); }
};

class PowerUpDataBallRainbow : public BallSortPowerupDataBase {
  void Activate(MinigameBallController* game) const override { game->ColorRainbow(); }
};

class PowerUpDataBallBomb : public BallSortPowerupDataBase {
 public:
  int Multiplier() const override { return 0; }

 private:
  void Activate(MinigameBallController* game) const override { game->GetBomb(); }
};
