#pragma once

#include <memory>

#include "framework/shell/EnvironmentManagerBase.h"
#include "town/light/FlatLightController.h"

// The manager of day and weather, as what is lit knows it.
class FlatLightManagerBase : public EnvironmentManagerBase {
 public:
  NOT_STORED std::shared_ptr<FlatLightController> flatLightManager;  // none: it is always day
};
