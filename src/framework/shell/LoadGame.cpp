#include "framework/shell/LoadGame.h"

#include "engine/device/Device.h"
#include "engine/log/Log.h"
#include "engine/objects/Scene.h"
#include "framework/files/AppFileInterface.h"
#include "framework/files/SimpleFileInterface.h"
#include "framework/shell/CoreAppConnectionHandler.h"

namespace Framework::Core {
namespace {

constexpr int kTooLittleStorage = 99;  // MB

}

void LoadGame::OnCreate() {
  using namespace FileInterface;
  AppFileInterface::SetFileInterface(std::make_shared<SimpleFileInterface>(Device::Get().files));
}

void LoadGame::OnStart() {
  Log::Information("LoadGame Start");
  if (Device::Get().FreeStorage() <= kTooLittleStorage) {
    Log::Error("The device doesn't have enough space", this);
    return;
  }
  Log::Information("Has Enough Space");
  if (!CoreAppConnectionHandler::IsCoreApp()) CoreAppConnectionHandler::Initialize();
  if (_skyAnimation) {
    _skyAnimation->Play();
    Scenes::Survive(_skyAnimation->transform->Root()->object);
  }
  Scenes::Load(SceneToLoad);
}

}  // namespace Framework::Core
