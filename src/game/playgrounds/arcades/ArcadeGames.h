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

inline constexpr float kExitDelay = 0.1f;  // seconds, for the button to be seen

// The setting "roomName" tells from which cabinet the child came: it leads to `living` if it says so, else to
// the other one.
void LeadBack(RoomNavigator* exit, Room* living, Room* kidsRoom, const char* otherwise = "abc");

// Whoever was told that a game began hears of its end, once, also when the child leaves or begins anew.
void StopIfPlaying(MiniGameBase& game, int score, int record);
