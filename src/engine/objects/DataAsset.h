#pragma once

#include "engine/objects/Object.h"

// Something with a name that many share and no scene owns: data, pictures, sounds.
class Asset : public Object {
 public:
  RUNTIME std::string name;
  std::string_view Name() const override { return name; }
};

// What designers configure once for all: one shared instance per process, outliving rooms. Changes made while
// playing are never written back to content.
class DataAsset : public Asset {
 protected:
  friend class World;
  virtual void OnCreate() {}
  virtual void OnDestroy() {}  // only when OnCreate ran

 private:
  bool _isCreated = false;
};

// An asset of its own, made while playing. Its maker destroys it.
DataAsset* MakeAsset(const ClassInfo& type, std::string name);
template <class T>
T* MakeAsset(std::string name = {}) {
  return static_cast<T*>(MakeAsset(ClassOf<T>::info, std::move(name)));
}
DataAsset* CloneAsset(const DataAsset* original);
template <class T>
T* CloneAsset(const T* original) {
  return static_cast<T*>(CloneAsset(static_cast<const DataAsset*>(original)));
}
