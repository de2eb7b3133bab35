#pragma once

#include "engine/drawing/Sprite.h"
#include "framework/identity/GuidComponent.h"
#include "framework/rooms/Room.h"

class DailyGiftBase;
class DailyGiftMenu;

// The seven presents, and when a child gets them.
class DailyGiftManagerData : public DataAsset {
 public:
  static constexpr int kDays = 7;

  struct Gift {
    Ref<Sprite> icon;
    GuidReference reference;   // to an object with a DailyGiftBase
    MAYBE Ref<Room> room;      // where that stands
    std::string failSafeName;  // of the present, where the reference leads to something around it
  };

  MAYBE NOT_STORED Ref<DailyGiftMenu> menuTemplate;
  NOT_STORED std::vector<Gift> dailyGifts;  // the first day first
  NOT_STORED float primalDelay = 120;       // seconds in rooms with gifts, before the first window
  NOT_STORED float secondaryDelay = 3;      // ... and before each later one, until the next start
  NOT_STORED bool triggerInAllRooms = false;
  NOT_STORED std::vector<Ref<Room>> roomsWithGifts;

  const Gift* GetDailyGift(int day) const;  // from 0
  DailyGiftBase* GetDailyGiftBase(int day) const;
  int GetDailyGiftIndex(const DailyGiftBase* gift) const;  // -1: it is none
};
