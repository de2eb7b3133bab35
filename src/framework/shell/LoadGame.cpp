#include "framework/shell/LoadGame.h"

#include "engine/device/Device.h"
#include "engine/input/Keys.h"
#include "engine/log/Log.h"
#include "engine/objects/Scene.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/shell/CoreAppConnectionHandler.h"
#include "framework/shell/ScreenManagerBase.h"

namespace {

void Quit() { Device::Get().isQuitting = true; }

}  // namespace

void LoadGame::OnCreate() {
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
}

void LoadGame::OnStart() {
  ScreenManagerBase* screens = *ScreenManagerBase::Instance;
  if (screens) screens->HideCoreAppPopups();
  Log::Information("LoadGame Start");
  CoreAppConnectionHandler::ClearUnlockedEvent();
  _isDeviceFull = Device::Get().IsStorageLow();
  if (!_isDeviceFull) return FindSave();
  if (_skyAnimation) _skyAnimation->object->SetActive(false);
  if (screens) screens->ShowNoSpacePopup(&Quit);
  Log::Error("The device doesn't have enough space", this);
}

void LoadGame::OnUpdate() {
  if (!_isDeviceFull) return;
  if (Keys::WentDown(Key::Back)) Quit();
  _isDeviceFull = Device::Get().IsStorageLow();
  if (_isDeviceFull) return;
  if (_skyAnimation) _skyAnimation->object->SetActive(true);
  FindSave();
}

void LoadGame::FindSave() {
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
