#pragma once

#include "engine/objects/Event.h"
#include "engine/time/PerGame.h"

// While it is checked whether the hub app of the family still keeps the saves, the managers rest and nobody
// hears yet that the app has the player's attention again.
class CoreAppConnectionHandler {
 public:
  static inline PerGame<bool> waitForCoreAppPopup;
  static inline PerGame<Event<>> OnFocusUnlocked;

  static void UnlockEvents() {
    *waitForCoreAppPopup = false;
    (*OnFocusUnlocked)();
  }
};
