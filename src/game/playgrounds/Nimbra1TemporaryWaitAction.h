#pragma once

#include "framework/interaction/Clickable.h"

// Presses a button without a finger. Only its pointerDown is invoked, since nothing ever lets go of it.
class Nimbra1TemporaryWaitAction : public Component {
 public:
  float waitTime = 0;  // seconds until then
  Ref<Clickable> clickableToActivate;
  bool loopOnStart = false;  // again and again, from the beginning

  void Execute() { Invoke(&Nimbra1TemporaryWaitAction::Press, waitTime); }

 private:
  void OnStart() override {
    if (loopOnStart) Execute();
  }
  void Press() {
    if (loopOnStart) Execute();
    clickableToActivate->PointerDown(clickableToActivate->transform->Position().XY(), 0, 1);
  }
};
