#pragma once

#include "framework/identity/ShareableTag.h"
#include "framework/rooms/Room.h"
#include "framework/rooms/SaveManager.h"
#include "framework/services/AnalyticsEventPipe.h"
#include "game/progress/cards/OrvelPassRewardData.h"
#include "game/progress/rewards/MiniGameManagerBase.h"

// Prizes that lead somewhere. But for power-ups they wait for a reward screen, which offers to go there.

class MiniGamePowerUpRewardData : public OrvelPassRewardData {
 public:
  SaveManager::PowerupType powerupType = SaveManager::PowerupType::BubbleRainbow;
  int value = 0;

  void Claim() override;

 private:
  AnalyticsEventPipe _analytics;
};

// A puzzle that can be played from now on.
class MiniGameRewardData : public OrvelPassRewardData {
 public:
  TYPED("MiniGameData") Ref<MiniGameDataBase> miniGameData;

  void Claim() override;
  ::Room* WhereToTry() const override;  // all rooms have the menu of puzzles
};

// New looks for things of a room.
class SkinRewardData : public OrvelPassRewardData {
 public:
  std::string SkinName;
  std::vector<Ref<SkinTag>> SkinTags;
  Ref<::Room> Room;

  void CheckContent() const;
  void Claim() override;
  ::Room* WhereToTry() const override { return Room; }
};

// Something to play with, which stands in a room.
class DraggableRewardData : public OrvelPassRewardData {
 public:
  Ref<::Room> Room;

  bool IsToy() const override { return true; }
  void Claim() override;
  ::Room* WhereToTry() const override { return Room; }
};
