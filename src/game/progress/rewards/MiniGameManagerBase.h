#pragma once

#include "framework/shell/ManagerBase.h"

// A puzzle that can be won, as the rooms below the puzzles know it.
class MiniGameDataBase : public DataAsset {
 public:
  ~MiniGameDataBase() override = 0;
};
inline MiniGameDataBase::~MiniGameDataBase() = default;

// All puzzles.
class MiniGameManagerBase : public ManagerBase {
 public:
  RUNTIME Ref<MiniGameDataBase> CurrentMiniGameData;  // that is won, opened or played

  int Order() const override { return ManagerOrder::MINIGAME_MANAGER; }
  virtual void UnlockMiniGame(const MiniGameDataBase* game) = 0;
};
