#pragma once

#include "engine/drawing/Sprite.h"
#include "framework/rooms/SaveManager.h"

class FreemiumMinigameBase;

// Help in a puzzle. A kind only tells what it does: which ones are on is known to the game that is played.
class PowerupDataBase : public DataAsset {
 public:
  ~PowerupDataBase() override = 0;

  // The player has a number of each type, which several kinds may share.
  SaveManager::PowerupType powerupType = SaveManager::PowerupType::BubbleRainbow;
  int price = 100;  // Hearts. Below 0 an advertisement is watched instead, if there is one
  int fuelMultiplyer = 1;
  Ref<Sprite> spriteIcon;
  bool shouldNotStayTogled = false;  // it works at once, and again with each use

  virtual void TurnOn(FreemiumMinigameBase* game) const = 0;
  virtual void TurnOff(FreemiumMinigameBase* game) const = 0;
  virtual bool IsOffered(const FreemiumMinigameBase*) const { return true; }
  virtual int Multiplier() const { return fuelMultiplyer; }
};
inline PowerupDataBase::~PowerupDataBase() = default;

// The same for one game:
//
//   class Bomb : public PowerupFor<PopIt> {
//     void Activate(PopIt* game) const override { game->ActivateBomb(); }
//     void Deactivate(PopIt* game) const override { game->DeactivateBomb(); }
//   };
template <class Game>
class PowerupFor : public PowerupDataBase {
 public:
  ~PowerupFor() override = 0;

  void TurnOn(FreemiumMinigameBase* game) const final { Activate(As<Game>(game)); }
  void TurnOff(FreemiumMinigameBase* game) const final { Deactivate(As<Game>(game)); }

 private:
  virtual void Activate(Game* game) const = 0;
  virtual void Deactivate(Game*) const {}
};
template <class Game>
PowerupFor<Game>::~PowerupFor() = default;
