#pragma once

#include "engine/objects/Component.h"
#include "engine/objects/Task.h"

// Starts the online services of the machine. Nothing depends on whether that works.
class EngineServicesInitializer : public Component {
 public:
  static constexpr char Environment[] = "production";

 private:
  void OnStart() override { StartServices(); }
  Task<> StartServices();
};
