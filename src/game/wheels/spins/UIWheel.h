#pragma once

#include "game/progress/screens/UIScreen.h"

// The screen of a wheel.
class UIWheel : public UIContentScreen {
 public:
  Task<> Show() override;  // the wheel is there when designers hear of it
};
