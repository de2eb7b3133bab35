/*
 * Small doubles of the album manager, the rewarded film and the two wheel controllers, with public
 * fields by which a test sets their answers or sees that they were called.
 */
#pragma once

#include "game/progress/pass/WheelBases.h"
#include "game/progress/rewards/AlbumManagerBase.h"
#include "market/advertising/places/RewardedAdHandler.h"

// Shows each album at once.
class Shelf : public AlbumManagerBase {
 public:
  Ref<AlbumDataHolder> albums;

  const AlbumDataHolder* GetDataHolder() const override { return albums; }
  Task<> ActivateCorectAlbum(const CardElementData*) override { co_return; }
};

// Has a film, which may tear.
class Cinema : public RewardedAdHandler {
 public:
  bool isTorn = false;

  Task<bool> WatchRewardedAd() override {
    // The co_return below makes this a coroutine, so the exception goes to the task and not
    // straight to the caller.
    if (isTorn) throw std::runtime_error("the film is torn");
    co_return true;
  }
};

class FairWheel : public WheelControllerBase {
 public:
  bool isRigged = false;

  void LetVipWin() override { isRigged = true; }
};
class FairWheelPrizes : public WheelRewardControllerBase {};
