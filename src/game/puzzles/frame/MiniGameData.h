#pragma once

#include "framework/rooms/Room.h"
#include "game/progress/rewards/MiniGameManagerBase.h"
#include "game/puzzles/frame/PowerupDataBase.h"

// A puzzle, as the menu and its room know it.
class MiniGameData : public MiniGameDataBase {
 public:
  Ref<Sprite> activeButtonSprite, inactiveButtonSprite;
  Ref<Room> room;
  Ref<SceneObject> miniGameTemplate;  // its name is the key of what the game remembers
  std::vector<Ref<PowerupDataBase>> powerups;
};

// All puzzles in the order of the menu.
class MiniGameButtonData : public DataAsset {
 public:
  struct Data {
    int activeState = 0;  // at the very first, see MiniGameButton::ButtonStates
    Ref<MiniGameData> miniGameData;
  };

  std::vector<Data> MiniData;
};
