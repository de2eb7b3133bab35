#include "game/playgrounds/arcades/ArcadeGames.h"

#include "engine/device/Settings.h"

bool KeepRecord(const char* key, int score, int& record) {
  if (score <= record) return false;
  record = score;
  Settings::SetInt(key, record);
  return true;
}

void LeadBack(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise) {
  if (!exit) return;
  exit->goToRoom = Settings::GetText("roomName", otherwise) == "living" ? living : kidsRoom;
}

void StopIfPlaying(MiniGameBase& game, int score, int record) {
  if (game.IsPlaying) game.StopGame(score, record);
}
