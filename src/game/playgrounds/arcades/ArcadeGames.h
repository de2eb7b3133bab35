#pragma once

#include "framework/navigation/RoomNavigator.h"
#include "framework/shell/MiniGameBase.h"
#include "town/components/ShowNumber.h"

// What the three games have in common, each of which fills a room of its own.

// Stores a score that is better than the record. Answers whether it was.
bool KeepRecord(const char* key, int score, int& record);

// The setting "roomName" tells from which cabinet the child came: it leads to `living` if it says so, else to
// the other one.
void LeadBack(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise = "abc");

// The same, and leaves the room. The game goes on until then, for the child may have to stay.
void Leave(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise = "abc");

// Tells listeners of MiniGameBase that the game is over, if it was on. Call it wherever a game can end, also
// when the child leaves or begins anew: it tells them only once.
void StopIfPlaying(MiniGameBase& game, int score, int record);
