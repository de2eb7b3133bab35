#include "framework/files/AppFileInterface.h"

#include <cxxabi.h>

#include <regex>
#include <typeinfo>

#include "engine/log/Log.h"

namespace FileInterface {
namespace {

PerGame<std::shared_ptr<IFileInterface>> current;

std::string TypeName(const IFileInterface& files) {
  const std::unique_ptr<char, decltype(&std::free)> name(
      abi::__cxa_demangle(typeid(files).name(), nullptr, nullptr, nullptr), &std::free);
  return std::regex_replace(name.get(), std::regex("::"), ".");
}

}  // namespace

std::shared_ptr<IFileInterface> AppFileInterface::FileInterface() { return *current; }

void AppFileInterface::SetFileInterface(std::shared_ptr<IFileInterface> value) {
  if (value == *current) return;
  *current = value;
  Log::Information("Someone set the interface to: " +
                   (value ? value->RootPath() + ' ' + TypeName(*value) : "null"));
  (*FileInterfaceChanged)(value.get());
}

}  // namespace FileInterface
