#pragma once

#include <vector>

#include "framework/serializer/RComponent.h"

// Put into a scene to learn whether these are found without a save.
class RComponentTest : public Component {
 public:
  NOT_STORED std::vector<RComponent> Components;

 private:
  void OnStart() override {
    for (RComponent& component : Components) component.FindStoredComponent(nullptr);
  }
};
