/*
 * Puts a sandbox in place of the current file interface, so that writes gather there until Finish;
 * a stage begun within another has none, and its Rest, GoOn and Finish do nothing.
 */
#include "framework/rooms/SaveStage.h"

#include "framework/files/AppFileInterface.h"
#include "framework/files/Commit.h"
#include "framework/files/Scribe.h"

SaveStage::SaveStage(const char* folder) : _original(AppFileInterface::FileInterface()) {
  if (std::dynamic_pointer_cast<FileInterfaceSandbox>(_original)) return;
  Commit::FinishPending(*_original);
  _sandbox = std::make_shared<FileInterfaceSandbox>(_original, folder);
  _sandbox->CreateDirectories();
  GoOn();
}

SaveStage::~SaveStage() { Rest(); }

void SaveStage::Rest() {
  if (_sandbox && AppFileInterface::ForScribe() == _sandbox) {
    AppFileInterface::SetFileInterface(_original);
  }
}

void SaveStage::GoOn() {
  if (_sandbox) AppFileInterface::SetFileInterface(_sandbox);
}

void SaveStage::Finish() {
  if (_sandbox) _sandbox->Finish();
}

std::shared_future<void> SaveStage::FinishLater() {
  // Must come before the exchange: with _sandbox emptied, Rest would leave the sandbox installed.
  Rest();
  return Scribe::Begin([sandbox = std::exchange(_sandbox, nullptr)] {
    if (sandbox) sandbox->Finish();
  });
}
