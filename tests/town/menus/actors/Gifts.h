#pragma once

#include "framework/shell/DailyGiftManagerBase.h"

class Gifts : public Framework::Core::Managers::DailyGiftManagerBase {
 public:
  int windows = 0;  // that were opened
  void ShowCurrentDayGiftWindow() override { ++windows; }
};
