#pragma once

#include "engine/controls/Button.h"
#include "game/progress/screens/UIScreen.h"

// The screen of the albums. What is on it goes on while it is hidden.
class UIStickerBookScreen : public UIScreen {
 public:
  Ref<Transform> packSpawnPositoin, cardSpawnPositoin;  // kept for files, as the next two
  Ref<Button> goToWheelScreen, goToOpenPackScreen;

  Task<> Show() override;
  Task<> Hide() override;
};
