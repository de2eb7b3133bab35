/*
 * Keeps the current file interface per game, hands it out with or without finishing Scribe's work
 * first, and tells listeners when it is replaced.
 */
#include "framework/files/AppFileInterface.h"

#include "engine/log/Log.h"
#include "engine/reflection/TypeName.h"
#include "framework/files/Scribe.h"

namespace {

PerGame<std::shared_ptr<IFileInterface>> current;

}  // namespace

std::shared_ptr<IFileInterface> AppFileInterface::FileInterface() {
  Scribe::Finish();
  return *current;
}

std::shared_ptr<IFileInterface> AppFileInterface::ForScribe() { return *current; }

void AppFileInterface::SetFileInterface(std::shared_ptr<IFileInterface> value) {
  // Setting the same interface again is no change, so nothing is logged and no listener is called.
  if (value == *current) return;
  *current = value;
  Log::Information("Someone set the interface to: " +
                   (value ? value->RootPath() + ' ' + TypeName(typeid(*value)) : "null"));
  (*FileInterfaceChanged)(value.get());
}
