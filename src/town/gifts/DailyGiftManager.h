#pragma once

#include "framework/events/Interogation.h"
#include "framework/rooms/RoomManager.h"
#include "framework/rooms/SaveManager.h"
#include "framework/shell/DailyGiftManagerBase.h"
#include "town/gifts/DailyGiftManagerData.h"

class ManagerRunner;

// One present a day, seven days long, in their order; no day is lost by staying away. A window offers the
// next one while the child plays in a room with gifts. Each game of the family has presents of its own.
class DailyGiftManager : public DailyGiftManagerBase {
 public:
  // For good: whoever wants peace for a while holds ManagerRunner::DoNotInterrupt.
  NOT_STORED bool enableDailyGifts = true;
  MAYBE NOT_STORED Ref<DailyGiftManagerData> data;

  // Somebody else hands it over, and calls Collect in the end.
  Interogation<> shouldGiveGift;
  Event<> OnWindowShow;

  int GiftIndex() const override { return _giftIndex; }
  bool GiftWasReceived(const DailyGiftBase* gift) const {
    return !data || data->GetDailyGiftIndex(gift) <= _giftIndex;
  }
  bool IsInRoomWithGifts() const;
  bool ShouldReceiveGift() const;  // the child has taken it, and is on the way to its room

  void ShowCurrentDayGiftWindow() override;
  void TryToCollectGift();       // the child wants it now
  void TryToCollectGiftLater();  // no window comes by itself until then
  void Collect();                // in its room
  void ResetDailyGift();         // the first one comes again, after its delay

  void HandleStart(ManagerRunner* runner) override;
  void HandleUpdate(ManagerRunner* runner) override;

 private:
  void CheckRoomTriggeringStatus();
  bool IsDue() const;
  void StopWaiting() { _isTriggeringRoom = false; }

  Ref<RoomManager> _roomManager;
  Ref<SaveManager> _saveManager;
  Ref<DailyGiftMenu> _dailyGiftMenu;
  RoutineHandle _visit;  // to the present's room
  int _giftIndex = -1;
  float _remainingTime = 0;        // seconds to play where there are gifts
  bool _isTriggeringRoom = false;  // that time runs
  bool _shouldCollectGiftLater = false;
};
