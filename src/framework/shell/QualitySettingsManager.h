#pragma once

#include "engine/device/Device.h"
#include "engine/time/FrameLoop.h"
#include "framework/shell/ManagerBase.h"

namespace Framework::Core::Managers {

// How smoothly the game runs. The screen never goes dark while a child looks at it.
class QualitySettingsManager : public ManagerBase {
 public:
  NOT_STORED int TargetFramerate = 30;  // frames per second

  int Order() const override { return ManagerOrder::QUALITY_MANAGER; }
  void HandleAwake(ManagerRunner*) override {
    FrameLoop::SetFrameRate(TargetFramerate);
    Device::Get().staysAwake = true;
  }
};

}  // namespace Framework::Core::Managers
