#pragma once

#include "framework/rooms/Room.h"

// The ways to the screens of progress, and back to where the player came from. All of them are in one room,
// whose UIScreenController shows the wanted one.
class RUNTIME ScreenWays {
 public:
  static constexpr const char* STICKER_ROOM = "AlbumRoomAsset";     // where the screens are
  static constexpr const char* FAILSAFE_ROOM = "N1StreetViewRoom";  // in its place when a game begins

  // By their place in the UIScreenController.
  enum class ScreenIndex {
    None = -1,
    StickerBook = 0,
    PackOpening = 1,
    StickerWheel = 2,
    Reward = 3,
    OrvelPass = 4,
    OrvelPassWheel = 5,
    OrvelPassVipWheel = 6,
    RoboWheel = 7,
    OrvelPassReward = 8,
    RoboWheelReward = 9,
  };

  static void BeginElsewhere();              // a new start never leads to the screens
  static bool HasButtons(const Room* room);  // that lead there

  ScreenIndex Wanted() const { return _wanted; }
  void LeadTo(ScreenIndex screen);
  static bool LeadTo(Room* room);  // false when the child has to stay
  static void LeadBack();

 private:
  ScreenIndex _wanted = ScreenIndex::None;
};
