#include "framework/rooms/SaveStage.h"

#include "framework/files/AppFileInterface.h"
#include "framework/files/Commit.h"

namespace Framework::Core {

using namespace FileInterface;

SaveStage::SaveStage() : _original(AppFileInterface::FileInterface()) {
  if (std::dynamic_pointer_cast<FileInterfaceSandbox>(_original)) return;
  Commit::FinishPending(*_original);
  _sandbox = std::make_shared<FileInterfaceSandbox>(_original);
  _sandbox->CreateDirectories();
  AppFileInterface::SetFileInterface(_sandbox);
}

SaveStage::~SaveStage() {
  if (_sandbox) AppFileInterface::SetFileInterface(_original);
}

void SaveStage::Finish() {
  if (_sandbox) _sandbox->Finish();
}

}  // namespace Framework::Core
