#pragma once

#include <concepts>
#include <cstdint>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

#include "engine/reflection/Reflection.h"

// Bits of Object::hideFlags. With all bits of kNeverSaved set, an object or component is left out of saves,
// and references to it are saved as none.
enum HideFlags : std::int32_t {
  kHideNone = 0,
  kHideInHierarchy = 1,
  kHideInInspector = 2,
  kNotInEditorSave = 4,
  kNotEditable = 8,
  kNotInBuildSave = 16,
  kNotUnloaded = 32,
  kNeverSaved = kNotInEditorSave | kNotInBuildSave | kNotUnloaded,
};

// Everything that has an identity: scene objects, components, data assets, pictures, sounds.
class Object {
 public:
  Object(const Object&) = delete;
  Object& operator=(const Object&) = delete;
  virtual ~Object();

  RUNTIME std::int32_t hideFlags = kHideNone;

  virtual std::string_view Name() const = 0;
  std::string Description() const;  // "name (type)", for the log

  // 1 or more, and never given to another object in this process: a key that outlives the object.
  int InstanceId() const { return _instanceId; }
  const ClassInfo& Class() const { return *_class; }
  bool IsSaved() const { return (hideFlags & kNeverSaved) != kNeverSaved; }

  // The object that has this id, or nullptr when it is gone.
  static Object* ById(int instanceId);
  // Every T there is, templates and assets too, in order of creation.
  template <class T>
  static void FindAll(std::vector<T*>& found);

 protected:
  Object();

 private:
  friend Object* MakeObject(const ClassInfo& type);
  const ClassInfo* _class = nullptr;
  int _instanceId;
};

// Objects are always made this way, since it tells them their class. Scene objects, components and data
// assets have their own ways in, which end here.
Object* MakeObject(const ClassInfo& type);
template <class T>
T* MakeObject() {
  return static_cast<T*>(MakeObject(ClassOf<T>::info));
}

// The T in an object, or nullptr. T may be an interface; for a class a walk up the class tables is quicker
// than a dynamic_cast.
template <class T, class From>
T* As(From* object) {
  if constexpr (std::derived_from<T, Object> && std::derived_from<From, Object>) {
    for (const ClassInfo* type = object ? &object->Class() : nullptr; type; type = type->Base()) {
      if (type == &ClassOf<std::remove_const_t<T>>::info) return static_cast<T*>(object);
    }
    return nullptr;
  } else {
    return dynamic_cast<T*>(object);
  }
}

class MissingReference : public std::runtime_error {
 public:
  explicit MissingReference(const ClassInfo& type);  // of what is none
  explicit MissingReference(const std::string& why) : std::runtime_error(why) {}
};

// Which ids are alive. Two loads for a question, whatever the number of objects.
class Identities {
 public:
  static Object* Find(int id) { return _pages[unsigned(id) / kPage][unsigned(id) % kPage]; }

 private:
  friend class Object;
  friend class World;
  static constexpr unsigned kPage = 4096;
  static int Enter(Object* object);
  static void Leave(int id);
  static std::vector<Object*> All();  // in order of creation
  static Object*** _pages;
};

template <class T>
void Object::FindAll(std::vector<T*>& found) {
  found.clear();
  for (Object* object : Identities::All()) {
    if (T* one = As<T>(object)) found.push_back(one);
  }
}
