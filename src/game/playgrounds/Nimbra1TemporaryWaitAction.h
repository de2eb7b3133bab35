#pragma once

#include "framework/interaction/Clickable.h"

// Presses a button by itself. Nobody lets go of it: only its pointerDown is heard.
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
    if (clickableToActivate)
      clickableToActivate->PointerDown(clickableToActivate->transform->Position().XY(), 0, 1);
  }
};
