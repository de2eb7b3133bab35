/*
 * Lets powerups switch a state of the running minigame: Activate turns it on, and Deactivate turns
 * the same one off. The classes add no fields, so what is on at the moment is known to the game
 * alone.
 */
#pragma once

#include "game/puzzles/popit/MiniGamePopIt.h"

class PopItPowerupDataBase : public PowerupFor<MiniGamePopIt> {
 public:
  ~PopItPowerupDataBase() override = 0;
};
/* A pure destructor still needs a body, because the destructors of derived classes call it. */
inline PopItPowerupDataBase::~PopItPowerupDataBase() = default;

class PowerUpDataPopItBomb : public PopItPowerupDataBase {
  void Activate(MiniGamePopIt* game) const override { game->SetBomb(true); }
  void Deactivate(MiniGamePopIt* game) const override { game->SetBomb(false); }
};

class PowerUpDataPopItRainbow : public PopItPowerupDataBase {
  void Activate(MiniGamePopIt* game) const override { game->SetRainbow(true); }
  void Deactivate(MiniGamePopIt* game) const override { game->SetRainbow(false); }
};

class PowerUpDataPopItSound : public PopItPowerupDataBase {
  void Activate(MiniGamePopIt* game) const override { game->SetSounds(true); }
  void Deactivate(MiniGamePopIt* game) const override { game->SetSounds(false); }
};
