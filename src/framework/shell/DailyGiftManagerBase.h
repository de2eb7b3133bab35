#pragma once

#include "engine/objects/Event.h"
#include "framework/shell/ManagerBase.h"

// The present of each day, as the menus below it know it.
class DailyGiftManagerBase : public ManagerBase {
 public:
  Event<> OnCollectLater, OnCollected, OnCollectTry;  // what the child has chosen in the window

  int Order() const override { return ManagerOrder::DAILYGIFT_MANAGER; }

  virtual int GiftIndex() const = 0;  // of the last one that was given, from 0; -1: none yet
  virtual void ShowCurrentDayGiftWindow() = 0;
};
