/*
 * Connects power-ups to the bubble game by handing each activation on to one of its methods. Bees
 * and rainbow are switched on and off again, while the halved count is a single change.
 */
#pragma once

#include "game/puzzles/bubbles/MiniGameBubble.h"

class BubblePowerupDataBase : public PowerupFor<MiniGameBubble> {
 public:
  ~BubblePowerupDataBase() override = 0;
};
/* Defined inline so that several sources can include this header. */
inline BubblePowerupDataBase::~BubblePowerupDataBase() = default;

class PowerUpDataBubbleBee : public BubblePowerupDataBase {
  void Activate(MiniGameBubble* game) const override { game->ProtectBees(true); }
  void Deactivate(MiniGameBubble* game) const override { game->ProtectBees(false); }
};

class PowerUpDataBubbleDecrement : public BubblePowerupDataBase {
  void Activate(MiniGameBubble* game) const override { game->CutRemainingBubblesCountInHalf(); }
};

class PowerUpDataBubbleRainbow : public BubblePowerupDataBase {
  void Activate(MiniGameBubble* game) const override { game->ShowRainbow(true); }
  void Deactivate(MiniGameBubble* game) const override { game->ShowRainbow(false); }
};
