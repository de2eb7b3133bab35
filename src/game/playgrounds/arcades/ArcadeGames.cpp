/*
 * Shared steps for ending a game, keeping its record and finding the way out.
 */
#include "game/playgrounds/arcades/ArcadeGames.h"

#include "engine/device/Settings.h"

namespace {

constexpr float kExitDelay = 0.1f;  // seconds, for the button to be seen

}  // namespace

bool KeepRecord(const char* key, int score, int& record) {
  // An equal score is no record, so with a record of 0 a score of 0 stores nothing.
  if (score <= record) return false;
  record = score;
  Settings::SetInt(key, record);
  return true;
}

void LeadBack(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise) {
  if (!exit) return;
  exit->goToRoom = Settings::GetText("roomName", otherwise) == "living" ? living : kidsRoom;
}

void Leave(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise) {
  // Reads the setting again, so the room follows what it says at the moment of leaving.
  LeadBack(exit, living, kidsRoom, otherwise);
  if (exit) exit->LoadRoom(kExitDelay);
}

void StopIfPlaying(MiniGameBase& game, int score, int record) {
  if (game.IsPlaying) game.StopGame(score, record);
}
