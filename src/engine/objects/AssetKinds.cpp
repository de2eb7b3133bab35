/*
 * Loads an asset from a file through reflection: it looks up the static Load of the class that
 * takes one string, calls it and hands on the object it answers.
 */
#include "engine/objects/AssetKinds.h"

#include <bit>
#include <stdexcept>

#include "engine/reflection/ValueTypes.h"

Asset* LoadAsset(const ClassInfo& type, const std::string& file) {
  const ValueType* const parameters[] = {&valueType<std::string>};
  const auto load = type.FindMethod("Load", parameters);
  // The result has to be an Asset or derived from it, since the static_cast at the end checks
  // nothing.
  if (!load || !load->isStatic || !load->result || !load->result->record ||
      !load->result->record->Is(ClassOf<Asset>::info)) {
    throw std::invalid_argument("a " + std::string(type.name) + " is no file");
  }
  std::string path = file;
  void* const arguments[] = {&path};
  struct {  // a pointer of the class's own type
    alignas(void*) unsigned char bytes[sizeof(void*)] = {};
  } answer;
  load(nullptr, arguments, &answer);
  auto* object = std::bit_cast<Object*>(answer);  // every class of objects begins with its Object
  if (!object) throw std::runtime_error(file + " cannot be read");
  return static_cast<Asset*>(object);
}
