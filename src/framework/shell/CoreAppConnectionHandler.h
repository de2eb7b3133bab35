#pragma once

#include <memory>

#include "engine/objects/Event.h"
#include "engine/time/PerGame.h"
#include "framework/files/FileInterfaceConnection.h"

// The games of a family keep their saves with its hub app while that runs, and each in its own files
// otherwise.
class CoreAppConnectionHandler {
 public:
  static bool IsCoreApp();   // this game is the hub, or has none
  static void Initialize();  // goes over to the hub's files if it runs

  // While it is checked whether the hub still keeps the saves, the managers rest and nobody hears yet that
  // the app has the player's attention again.
  static inline PerGame<bool> waitForCoreAppPopup;
  static inline PerGame<Event<>> OnFocusUnlocked;
  static void UnlockEvents() {
    *waitForCoreAppPopup = false;
    (*OnFocusUnlocked)();
  }

 private:
  void TryToConnect();
  void OnLost();

  std::shared_ptr<FileInterface::FileInterfaceConnection> _connection;
};
