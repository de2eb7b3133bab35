#pragma once

#include "game/progress/screens/UIScreen.h"

// The screen of a wheel.
class UIWheel : public UIContentScreen {
 public:
  Task<> Show() override;  // activates the wheel before designers' events run
};
