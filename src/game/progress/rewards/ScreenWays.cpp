/*
 * Changes rooms to reach the progress screens and to leave them. LeadTo notes the wanted screen
 * before it asks for the room, so that Wanted is right by the time the room appears.
 */
#include "game/progress/rewards/ScreenWays.h"

#include "framework/rooms/RoomManager.h"

void ScreenWays::BeginElsewhere() {
  auto* saves = Find<SaveManager>();
  if (saves->uniqueJson.LastRoomName == STICKER_ROOM) saves->SetLastLoadedRoom(FAILSAFE_ROOM);
}

bool ScreenWays::HasButtons(const Room* room) {
  // No room at all counts as one without buttons.
  return room && room->name != STICKER_ROOM && room->RoomType != Room::RoomTypes::MainMenu &&
         room->menuPreset != MenuPreset::Disabled;
}

void ScreenWays::LeadTo(ScreenIndex screen) {
  _wanted = screen;
  Find<RoomManager>()->SaveUnloadAndGoToRoom(STICKER_ROOM, RoomManager::kOwnStart);
}

bool ScreenWays::LeadTo(Room* room) {
  return room && Find<RoomManager>()->SaveUnloadAndGoToRoom(room, RoomManager::kOwnStart);
}

void ScreenWays::LeadBack() { Find<RoomManager>()->SaveUnloadAndGoBack(); }
