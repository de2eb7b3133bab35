#pragma once

#include "game/puzzles/balls/MinigameBalls.h"

// How many balls, tubes and moves a level has.
class BallCustomLevel : public DataAsset {
 public:
  int level = 1;       // from the third one on a brick lies on a tube
  int index = 0;       // kept for files, as bombCount
  int colorCount = 3;  // with four balls each
  int bombCount = 0;
  int eprubeteCount = 4;
  int baseScore = 10;  // Fuel, besides what the moves are worth that are left
  int movesCount = 20;

  bool HasBrick() const;

  // Templates for the balls of this level, in random order. The brick comes last, so it lies on top.
  std::vector<MinigameBallBase*> DrawBalls(std::vector<Ref<MinigameBall>> colors,
                                           MinigameBallBase* brick) const;
};
