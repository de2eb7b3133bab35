#pragma once

#include "framework/navigation/RoomNavigator.h"
#include "framework/shell/MiniGameBase.h"
#include "town/components/ShowNumber.h"

// What the three games have in common, each of which fills a room of its own.

// A better score takes the place of the record, for good. Whether it did.
bool KeepRecord(const char* key, int score, int& record);

inline void Show(SceneObject* object, bool isShown) {
  if (object) object->SetActive(isShown);
}

// The setting "roomName" tells from which cabinet the child came: it leads to `living` if it says so, else to
// the other one.
void LeadBack(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise = "abc");

// The same, and out. The game goes on until its room is left: the child may have to stay.
void Leave(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise = "abc");

// Whoever was told that a game began hears of its end, once, also when the child leaves or begins anew.
void StopIfPlaying(MiniGameBase& game, int score, int record);
