#pragma once

#include <memory>

#include "engine/objects/Event.h"
#include "engine/objects/Task.h"
#include "engine/time/PerGame.h"
#include "framework/files/FileInterfaceConnection.h"

// The games of a family keep their saves with its hub app while that runs, and each in its own files
// otherwise. Where they are changes only with a new start of the game.
class CoreAppConnectionHandler {
 public:
  enum class ConnectionState { Connecting = 0, Connected = 1, Disconnected = 2, FailedToConnect = 3 };
  enum class CurrentStatus {
    Default = 0,
    WasAndIsConnected = 1,
    WasConnectedButNotAnymore = 2,
    WasNotConnectedButMaybeWillBeNow = 3,
    WasNotConnectedAndWillNotBeNow = 4
  };

  static bool IsCoreApp();  // this game is the hub, or has none

  // Goes over to the hub's files if it runs. StateChanged tells what has come of it, in a later frame.
  static void Initialize();
  static ConnectionState State();
  static inline PerGame<Event<bool>> StateChanged;  // connected or not
  static CurrentStatus GetCurrentStatus();

  // The player is back, and the hub may have come or gone meanwhile.
  static void CheckAfterFocus();

  // Invites to the hub before something that needs it. False when nothing was shown. Unless forced, each
  // invitation is shown once until the hub has answered.
  static bool TryToShowPopup(bool force);
  static void PopupCleared();
  static inline PerGame<Event<>> PopUpDisappeared;

  // While it is checked whether the hub still keeps the saves, the managers rest and nobody hears yet that
  // the app has the player's attention again.
  static inline PerGame<bool> waitForCoreAppPopup;
  static inline PerGame<Event<>> OnFocusUnlocked;
  static void UnlockEvents() {
    *waitForCoreAppPopup = false;
    (*OnFocusUnlocked)();
  }
  static void ClearUnlockedEvent() { OnFocusUnlocked->Clear(); }

 private:
  Task<> TryToConnect();
  Task<> ConnectAfterFocus();
  void SetState(ConnectionState state);
  bool IsOnHubFiles() const;
  void BeginAlone();
  static void ReloadGame();
  static void OpenStore();

  std::shared_ptr<FileInterfaceConnection> _connection;
  ConnectionState _state = ConnectionState::Connecting;
  bool _isConnecting = false;
};
