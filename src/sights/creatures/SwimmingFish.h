#pragma once

#include "town/movement/SmoothTransformMovement.h"

// Swims about for ever, one round after the other.
class SwimmingFish : public Component {
 public:
  Ref<SmoothTransformMovement> smoothMovement;
  bool swimOnStart = true;

  void StartSwimming() { smoothMovement->StartMovement(); }
  void StopSwimming() { smoothMovement->StopMovement(); }

 private:
  void OnStart() override {
    smoothMovement->OnMovementEnded += {this, &SwimmingFish::StartSwimming};
    if (swimOnStart) StartSwimming();
  }
};
