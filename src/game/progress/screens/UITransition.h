#pragma once

#include "engine/controls/Image.h"
#include "game/progress/screens/UIScreen.h"

// Turns the whole screen white, and clears it again.
class UITransition : public UIScreen {
 public:
  Ref<Image> whiteScreen;
  float duration = 1;  // seconds

  Task<> Show() override;
  Task<> Hide() override;
  void SetWhiteScreen();  // at once
};
