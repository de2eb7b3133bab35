/*
 * Connects a game to the hub app so that it works on the hub's files, and returns it to its own
 * files when the connection is lost. Initialize starts the first attempt; CheckAfterFocus looks at
 * the situation again when the player is back and reconnects, begins alone or unlocks events.
 * Changing between the two sets of files after the start goes along with ReloadGame.
 * TryToShowPopup tells players about the hub and records what they have seen.
 */
#include "framework/shell/CoreAppConnectionHandler.h"

#include "engine/device/Device.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/services/GamesData.h"
#include "framework/shell/CoreAppInformationSaver.h"
#include "framework/shell/GameInformations.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/ScreenManagerBase.h"

static PerGame<CoreAppConnectionHandler> instance;

namespace {

const GameInformations::CoreAppConnectionData& Hub() { return GameInformations::Instance()->Data; }

bool IsHubInstalled() {
  const GamesData* games = GamesData::Instance();
  // Without GamesData the hub counts as not installed.
  return games && games->IsAppInstalled(Hub().CoreAppGameId);
}

}  // namespace

bool CoreAppConnectionHandler::IsCoreApp() {
  const GameInformations* game = GameInformations::Instance();
  // Without game informations the app is taken for the hub itself, so CheckAfterFocus does
  // nothing.
  return !game || game->Data.CoreAppIdentifier == Device::Get().app;
}

// --- the connection ---

void CoreAppConnectionHandler::Initialize() {
  *waitForCoreAppPopup = false;
  instance->TryToConnect();
}

CoreAppConnectionHandler::ConnectionState CoreAppConnectionHandler::State() { return instance->_state; }

void CoreAppConnectionHandler::SetState(ConnectionState state) {
  _state = state;
  (*StateChanged)(state == ConnectionState::Connected);
}

Task<> CoreAppConnectionHandler::TryToConnect() {
  // The exchange returns the old value: the first caller gets false and goes on, while one that
  // comes during the wait gets true and leaves.
  if (std::exchange(_isConnecting, true)) co_return;
  // Set directly instead of through SetState, so that listeners hear of results and not of the
  // attempt.
  _state = ConnectionState::Connecting;
  _connection = nullptr;  // a hub answers each game once at a time
  _connection = co_await FileInterfaceConnection::TryCreateAsync(Hub().CoreAppIdentifier, {});
  _isConnecting = false;
  if (!_connection || !_connection->FileInterface) {
    _connection = nullptr;
    SetState(ConnectionState::FailedToConnect);
    co_return;
  }
  // The hub's files are in place before SetState tells listeners of the connection.
  AppFileInterface::SetFileInterface(_connection->FileInterface);
  Log::Information("Connected and FilteInterface set");
  CoreAppInformationSaver::Save({});
  // A loss may be reported by more than one of these events; all lead to BeginAlone, which acts on
  // the first.
  for (Event<>* lost : {&_connection->OnDisconnected, &_connection->OnDied, &_connection->OnNullBinding}) {
    *lost += {this, &CoreAppConnectionHandler::BeginAlone};
  }
  SetState(ConnectionState::Connected);
}

bool CoreAppConnectionHandler::IsOnHubFiles() const {
  // Having a connection is not enough: its file interface must also be the one in use.
  return _connection && AppFileInterface::FileInterface() == _connection->FileInterface;
}

// Nothing could be saved any more, so the game begins again with its own files.
void CoreAppConnectionHandler::BeginAlone() {
  if (_state != ConnectionState::Connected) return;  // it was noticed before
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
  // The state changes before the reload, so a further report of the loss ends at the check above.
  SetState(ConnectionState::Disconnected);
  ReloadGame();
}

void CoreAppConnectionHandler::ReloadGame() {
  Log::Information("Reload everything");
  // The flag is raised only if there is a runner to reload the game; otherwise nobody is made to
  // wait.
  if (ManagerRunner* runner = ManagerRunner::FindManagerRunner()) {
    *waitForCoreAppPopup = true;  // until it has begun
    runner->ReloadGame();
  }
}

// --- when the player is back ---

CoreAppConnectionHandler::CurrentStatus CoreAppConnectionHandler::GetCurrentStatus() {
  const auto files = AppFileInterface::FileInterface();
  if (!files) return CurrentStatus::Default;
  if (instance->IsOnHubFiles()) {
    // The state may still say Connected although the hub has gone, so the hub is asked directly,
    // and an exception means that it no longer answers.
    try {
      files->DirectoryExists(files->RootPath());  // any answer will do
      return CurrentStatus::WasAndIsConnected;
    } catch (const std::exception&) {
      return CurrentStatus::WasConnectedButNotAnymore;
    }
  }
  // Files that are neither the hub's nor the plain local ones fit no case here, and
  // CheckAfterFocus then leaves everything alone.
  if (!dynamic_cast<SimpleFileInterface*>(files.get())) return CurrentStatus::Default;
  return IsHubInstalled() ? CurrentStatus::WasNotConnectedButMaybeWillBeNow
                          : CurrentStatus::WasNotConnectedAndWillNotBeNow;
}

void CoreAppConnectionHandler::CheckAfterFocus() {
  if (IsCoreApp()) return;
  switch (GetCurrentStatus()) {
    case CurrentStatus::WasAndIsConnected:
      return UnlockEvents();
    case CurrentStatus::WasConnectedButNotAnymore:
      return instance->BeginAlone();
    case CurrentStatus::WasNotConnectedButMaybeWillBeNow:
      *waitForCoreAppPopup = true;
      // Events stay held back during the attempt. A failure unlocks them, while a success leads to
      // a reload.
      instance->ConnectAfterFocus();
      return;
    case CurrentStatus::WasNotConnectedAndWillNotBeNow: {
      const ScreenManagerBase* screens = *ScreenManagerBase::Instance;
      const bool isShown = screens && screens->IsBigCoreAppPopupShown();
      // While the popup is on the screen, its own callback does this. If it was never shown, there
      // is nothing to clear.
      if (!isShown && CoreAppInformationSaver::Load().installCoreAppPopupShowed) PopupCleared();
      return;
    }
    case CurrentStatus::Default:
      return;
  }
}

Task<> CoreAppConnectionHandler::ConnectAfterFocus() {
  co_await TryToConnect();
  if (_state == ConnectionState::Connected) {
    // Until now the game ran on its own files, so it has to load again from the hub's.
    ReloadGame();
  } else {
    UnlockEvents();
  }
}

// --- what players are told ---

bool CoreAppConnectionHandler::TryToShowPopup(bool force) {
  ScreenManagerBase* screens = *ScreenManagerBase::Instance;
  if (!screens || GetCurrentStatus() == CurrentStatus::WasAndIsConnected) return false;
  const bool isInstalled = IsHubInstalled();
  auto information = CoreAppInformationSaver::Load();
  // A reference into the record, so that setting it below marks the right flag before saving. The
  // two are separate: a player who was asked to install the hub is still shown the small popup
  // after doing so.
  bool& wasShown = isInstalled ? information.batteryPopupShowed : information.installCoreAppPopupShowed;
  if (wasShown && !force) return false;
  if (isInstalled) {
    Log::Information("Home is installed");
    screens->ShowSmallCoreAppPopup(Hub().SmallPopupMessage, PopupCleared);
  } else {
    // OpenStore is a callback of its own and unlocks nothing; that is left to PopupCleared.
    screens->ShowBigCoreAppPopup(true, Hub().BigPopupMessage, PopupCleared, OpenStore);
  }
  wasShown = true;
  CoreAppInformationSaver::Save(information);
  return true;
}

void CoreAppConnectionHandler::PopupCleared() {
  (*PopUpDisappeared)();
  // Listeners hear that the popup is gone before events are unlocked.
  UnlockEvents();
}

void CoreAppConnectionHandler::OpenStore() {
  if (GamesData* games = GamesData::Instance()) games->ShowParentalControl(Hub().CoreAppGameId);
}
