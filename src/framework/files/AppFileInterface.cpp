#include "framework/files/AppFileInterface.h"

#include <cxxabi.h>

#include <cstdlib>
#include <typeinfo>

#include "engine/log/Log.h"
#include "framework/files/Scribe.h"

namespace {

PerGame<std::shared_ptr<IFileInterface>> current;

std::string TypeName(const IFileInterface& files) {
  char* readable = abi::__cxa_demangle(typeid(files).name(), nullptr, nullptr, nullptr);
  std::string name = readable;
  std::free(readable);
  for (std::size_t at; (at = name.find("::")) != name.npos;) name.replace(at, 2, ".");
  return name;
}

}  // namespace

std::shared_ptr<IFileInterface> AppFileInterface::FileInterface() {
  Scribe::Finish();
  return *current;
}

std::shared_ptr<IFileInterface> AppFileInterface::ForScribe() { return *current; }

void AppFileInterface::SetFileInterface(std::shared_ptr<IFileInterface> value) {
  if (value == *current) return;
  *current = value;
  Log::Information("Someone set the interface to: " +
                   (value ? value->RootPath() + ' ' + TypeName(*value) : "null"));
  (*FileInterfaceChanged)(value.get());
}
