#pragma once

#include "framework/shell/DailyGiftManagerBase.h"

class Gifts : public DailyGiftManagerBase {
 public:
  int windows = 0;  // that were opened
  int GiftIndex() const override { return 0; }
  void ShowCurrentDayGiftWindow() override { ++windows; }
};
