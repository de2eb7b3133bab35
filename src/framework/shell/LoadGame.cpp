#include "framework/shell/LoadGame.h"

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/objects/Scene.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/ScreenManagerBase.h"

void LoadGame::OnCreate() {
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
}

void LoadGame::OnStart() {
  ScreenManagerBase* screens = *ScreenManagerBase::Instance;
  if (screens) screens->HideCoreAppPopups();
  Log::Information("LoadGame Start");
  CoreAppConnectionHandler::ClearUnlockedEvent();
  if (Device::Get().IsStorageLow()) {
    if (screens) screens->ShowNoSpacePopup();
    Log::Error("The device doesn't have enough space", this);
    return;
  }
  Log::Information("Has Enough Space");
  if (CoreAppConnectionHandler::IsCoreApp()) return StartLoad();
  Log::Information("Initialize");
  *CoreAppConnectionHandler::StateChanged += {this, &LoadGame::StartLoad};
  CoreAppConnectionHandler::Initialize();
}

// With the hub's files or the game's own.
void LoadGame::StartLoad() {
  *CoreAppConnectionHandler::StateChanged -= {this, &LoadGame::StartLoad};
  Log::Information("StartLoad");
  if (_skyAnimation) {
    _skyAnimation->Play();
    Scenes::Survive(_skyAnimation->transform->Root()->object);
  }
  Scenes::Load(SceneToLoad);
}
