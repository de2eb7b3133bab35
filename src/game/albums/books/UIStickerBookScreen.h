#pragma once

#include "engine/controls/Button.h"
#include "game/progress/screens/UIScreen.h"

// The screen of the albums. It is hidden by its size, so that cards and tweens on it go on meanwhile.
class UIStickerBookScreen : public UIScreen {
 public:
  MAYBE Ref<Transform> packSpawnPositoin, cardSpawnPositoin;  // kept for files, as the next two
  MAYBE Ref<Button> goToWheelScreen, goToOpenPackScreen;

  Task<> Show() override;
  Task<> Hide() override;
};
