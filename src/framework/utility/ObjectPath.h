#pragma once

#include <optional>
#include <string>

#include "engine/objects/Object.h"

// Where an asset lies, for whoever wants to load it only when it is needed: "Resources/texts/English.json".
class STORED ObjectPath {
 public:
  ObjectPath() = default;
  explicit ObjectPath(std::string path) : _objectPath(std::move(path)) {}

  void Parse(std::string path) { _objectPath = std::move(path); }  // in content

  const std::string& Path() const { return _objectPath; }
  bool IsAssigned() const { return !_objectPath.empty(); }

  // The name that resources know it by; none when it does not lie below a folder "Resources".
  std::optional<std::string> TryGetPathInResources() const;

  // nullptr when there is none.
  template <class T>
  T* LoadFromResources() const {
    return As<T>(Load(ClassOf<T>::info));
  }

 private:
  Object* Load(const ClassInfo& type) const;

  STORED std::string _objectPath;
};
