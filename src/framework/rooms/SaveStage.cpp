#include "framework/rooms/SaveStage.h"

#include "framework/files/AppFileInterface.h"
#include "framework/files/Commit.h"
#include "framework/files/Scribe.h"

namespace Framework::Core {

using namespace FileInterface;

SaveStage::SaveStage() : _original(AppFileInterface::FileInterface()) {
  if (std::dynamic_pointer_cast<FileInterfaceSandbox>(_original)) return;
  Commit::FinishPending(*_original);
  _sandbox = std::make_shared<FileInterfaceSandbox>(_original);
  _sandbox->CreateDirectories();
  AppFileInterface::SetFileInterface(_sandbox);
}

SaveStage::~SaveStage() { Leave(); }

void SaveStage::Leave() {
  if (std::exchange(_sandbox, nullptr)) AppFileInterface::SetFileInterface(_original);
}

void SaveStage::Finish() {
  if (_sandbox) _sandbox->Finish();
}

std::shared_future<void> SaveStage::FinishLater() {
  const auto finish = [sandbox = _sandbox] {
    if (sandbox) sandbox->Finish();
  };
  Leave();
  return Scribe::Begin(finish);
}

}  // namespace Framework::Core
