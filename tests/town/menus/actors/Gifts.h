#pragma once

#include "framework/shell/DailyGiftManagerBase.h"

class Gifts : public DailyGiftManagerBase {
 public:
  int windows = 0;  // that were opened
  int given = 0;    // the last present
  int GiftIndex() const override { return given; }
  void ShowCurrentDayGiftWindow() override { ++windows; }
};
