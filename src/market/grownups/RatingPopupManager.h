#pragma once

#include "engine/objects/Task.h"
#include "framework/services/BaseManager.h"
#include "framework/shell/DailyGiftManagerBase.h"

// After each present but the first, lets the store ask parents how they like the game. Whether it does is the
// store's business.
class RatingPopupManager : public BaseManager<RatingPopupManager> {
 private:
  void OnStart() override;
  void AskAfterFirstGift();
  Task<> RequestRatingWindow();

  Ref<DailyGiftManagerBase> _dailyGiftManager;
};
