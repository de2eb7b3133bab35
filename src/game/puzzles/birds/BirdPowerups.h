/*
 * Connects power-ups to the bird game by handing each activation on to one of its methods. Only
 * the singing has something to undo; the added branch and moves stay.
 */
#pragma once

#include "game/puzzles/birds/MiniGameBirdSorter.h"

class BirdSortPowerupDataBase : public PowerupFor<MiniGameBirdSorter> {
 public:
  ~BirdSortPowerupDataBase() override = 0;
};
/* A pure virtual destructor still needs a body, as those of the derived classes call it. */
inline BirdSortPowerupDataBase::~BirdSortPowerupDataBase() = default;

class PowerUpDataBirdsSortAddBranch : public BirdSortPowerupDataBase {
 public:
  /* Asks the game, since the offer depends on its level and its branches. */
  bool IsOffered(const FreemiumMinigameBase* game) const override {
    return As<const MiniGameBirdSorter>(game)->CanAddBranch();
  }

 private:
  void Activate(MiniGameBirdSorter* game) const override { game->AddBranch(); }
};

class PowerUpDataBirdsSortAddMoves : public BirdSortPowerupDataBase {
  void Activate(MiniGameBirdSorter* game) const override { game->AddExtra5Moves(); }
};

class PowerUpDataBirdsSortBirdsSing : public BirdSortPowerupDataBase {
  void Activate(MiniGameBirdSorter* game) const override { game->AddBirdTrashSound(); }
  void Deactivate(MiniGameBirdSorter* game) const override { game->ResetBirdsSound(); }
};
