#include "framework/shell/CoreAppConnectionHandler.h"

#include "engine/device/Device.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/shell/GameInformations.h"
#include "framework/shell/ManagerRunner.h"

using namespace FileInterface;
using Framework::Core::Managers::ManagerRunner;

static PerGame<CoreAppConnectionHandler> instance;

bool CoreAppConnectionHandler::IsCoreApp() {
  const GameInformations* game = GameInformations::Instance();
  return !game || game->Data.CoreAppIdentifier == Device::Get().app;
}

void CoreAppConnectionHandler::Initialize() {
  instance->TryToConnect();
  *waitForCoreAppPopup = false;
}

void CoreAppConnectionHandler::TryToConnect() {
  const std::string& hub = GameInformations::Instance()->Data.CoreAppIdentifier;
  if (!FileInterfaceConnection::TryCreate(hub, _connection)) {
    _connection = nullptr;
    return;
  }
  AppFileInterface::SetFileInterface(_connection->FileInterface);
  Log::Information("Connected and FilteInterface set");
  for (Event<>* lost : {&_connection->OnDisconnected, &_connection->OnDied, &_connection->OnNullBinding}) {
    *lost += {this, &CoreAppConnectionHandler::OnLost};
  }
}

// Nothing could be saved any more, so the game begins again with its own files.
void CoreAppConnectionHandler::OnLost() {
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
  Log::Information("Reload everything");
  if (ManagerRunner* runner = ManagerRunner::FindManagerRunner()) {
    *waitForCoreAppPopup = true;  // until it has begun
    runner->ReloadGame();
  }
}
