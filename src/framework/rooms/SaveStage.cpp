#include "framework/rooms/SaveStage.h"

#include "framework/files/AppFileInterface.h"
#include "framework/files/Commit.h"

namespace Framework::Core {

using namespace FileInterface;

SaveStage::SaveStage()
    : _original(AppFileInterface::FileInterface()),
      _sandbox(std::make_shared<FileInterfaceSandbox>(_original)) {
  Commit::FinishPending(*_original);
  _sandbox->CreateDirectories();
  AppFileInterface::SetFileInterface(_sandbox);
}

SaveStage::~SaveStage() { AppFileInterface::SetFileInterface(_original); }

}  // namespace Framework::Core
