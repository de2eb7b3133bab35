#pragma once

#include "engine/objects/Event.h"
#include "framework/shell/ManagerBase.h"

namespace Framework::Core::Managers {

// The present of each day, as the menus below it know it.
class DailyGiftManagerBase : public ManagerBase {
 public:
  Event<> OnCollectLater, OnCollected, OnCollectTry;  // what the child has chosen in the window

  int Order() const override { return ManagerOrder::DAILYGIFT_MANAGER; }

  virtual void ShowCurrentDayGiftWindow() = 0;
};

}  // namespace Framework::Core::Managers
