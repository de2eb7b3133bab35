#pragma once

#include <concepts>
#include <span>
#include <string>
#include <vector>

#include "engine/objects/Component.h"
#include "engine/objects/Ref.h"
#include "engine/objects/Transform.h"

class Scene;

// A thing in a scene: a place in the hierarchy and the components that make it what it is.
//
// An object that belongs to no scene is a template: it can be set up, searched and copied, and no hook runs
// on it.
class SceneObject final : public Object {
 public:
  RUNTIME std::string name;
  RUNTIME std::string tag = "Untagged";
  RUNTIME int layer = 0;  // 0 to 31
  RUNTIME bool isStatic = false;

  // Set by the engine.
  Transform* transform = nullptr;
  Scene* scene = nullptr;  // nullptr: a template

  // An empty active object, at the root of the active scene or below `parent`.
  static SceneObject* Create(std::string name, Transform* parent = nullptr);
  static SceneObject* CreateTemplate(std::string name, Transform* parent = nullptr);

  std::string_view Name() const override { return name; }

  bool IsActive() const { return _active; }                        // its own flag
  bool IsActiveInHierarchy() const { return _activeInHierarchy; }  // all above are active too
  void SetActive(bool active);

  Component* Add(const ClassInfo& type);
  template <class T>
  T* Add() {
    return static_cast<T*>(Add(ClassOf<T>::info));
  }
  template <class T>
  T* GetOrAdd() {
    T* found = Get<T>();
    return found ? found : Add<T>();
  }
  std::span<Component* const> Components() const { return _components; }  // the transform first

  // Searches by class, base class or interface. Below: itself first, depth-first. Above: itself first.
  //
  //   for (Collider2D* one : object->All<Collider2D>()) one->SetEnabled(false);
  //
  // Whoever searches in every frame keeps a list and has it filled by GetAll and the like, or visits.
  template <class T>
  T* Get() const;
  template <class T>
  std::vector<T*> All() const;
  template <class T>
  std::vector<T*> AllBelow(Inactive inactive = Inactive::Skip) const;
  template <class T>
  void GetAll(std::vector<T*>& found) const;
  template <class T>
  T* GetBelow(Inactive inactive = Inactive::Skip) const;
  template <class T>
  void GetAllBelow(std::vector<T*>& found, Inactive inactive = Inactive::Skip) const;
  template <class T>
  T* GetAbove(Inactive inactive = Inactive::Skip) const;
  template <class T>
  void GetAllAbove(std::vector<T*>& found, Inactive inactive = Inactive::Skip) const;

  // For a class that only content names.
  Component* Get(const ClassInfo& type) const;
  Component* GetBelow(const ClassInfo& type, Inactive inactive = Inactive::Skip) const;
  Component* GetAbove(const ClassInfo& type, Inactive inactive = Inactive::Skip) const;

  // Calls visit(T*) for each on this object, or on it and all below, until one answers true. Answers whether
  // one did.
  template <class T, class Visitor>
  bool Visit(Visitor&& visit) const;
  template <class T, class Visitor>
  bool VisitBelow(Visitor&& visit, Inactive inactive = Inactive::Skip) const;

 private:
  friend class World;
  bool _active = true;
  bool _activeInHierarchy = false;
  bool _joining = false;  // active, but OnEnable has not come yet
  bool _destroyed = false;
  std::uint32_t _hooks = 0;  // all that its components override, or did before they were removed
  std::vector<Component*> _components;
};

// Ends an object with all below it, a component or an asset. Deferred: it is alive and usable until the
// frame's destruction phase, or until that phase of the first frame after `seconds`.
void Destroy(Object* object, float seconds = 0);
void DestroyNow(Object* object);
// Whether it, or something above it, waits for that, however long.
bool IsBeingDestroyed(const Object* object);

// --- searches ---

template <class T, class Visitor>
bool SceneObject::Visit(Visitor&& visit) const {
  for (std::size_t i = 0; i < _components.size(); ++i) {  // the visitor may add some
    if (T* found = As<T>(_components[i]); found && visit(found)) return true;
  }
  return false;
}

template <class T, class Visitor>
bool SceneObject::VisitBelow(Visitor&& visit, Inactive inactive) const {
  if (inactive == Inactive::Skip && !_active) return false;
  if (Visit<T>(visit)) return true;
  for (int i = 0; i < transform->ChildCount(); ++i) {
    if (transform->Child(i)->object->template VisitBelow<T>(visit, inactive)) return true;
  }
  return false;
}

template <class T>
T* SceneObject::Get() const {
  T* result = nullptr;
  Visit<T>([&](T* found) { return (result = found); });
  return result;
}

template <class T>
void SceneObject::GetAll(std::vector<T*>& all) const {
  all.clear();
  Visit<T>([&](T* found) { return all.push_back(found), false; });
}

template <class T>
std::vector<T*> SceneObject::All() const {
  std::vector<T*> all;
  GetAll(all);
  return all;
}

template <class T>
std::vector<T*> SceneObject::AllBelow(Inactive inactive) const {
  std::vector<T*> all;
  GetAllBelow(all, inactive);
  return all;
}

template <class T>
T* SceneObject::GetBelow(Inactive inactive) const {
  T* result = nullptr;
  VisitBelow<T>([&](T* found) { return (result = found); }, inactive);
  return result;
}

template <class T>
void SceneObject::GetAllBelow(std::vector<T*>& all, Inactive inactive) const {
  all.clear();
  VisitBelow<T>([&](T* found) { return all.push_back(found), false; }, inactive);
}

template <class T>
T* SceneObject::GetAbove(Inactive inactive) const {
  for (const Transform* at = transform; at; at = at->Parent()) {
    if (inactive == Inactive::Skip && !at->object->IsActive()) continue;
    if (T* found = at->object->template Get<T>()) return found;
  }
  return nullptr;
}

template <class T>
void SceneObject::GetAllAbove(std::vector<T*>& all, Inactive inactive) const {
  all.clear();
  for (const Transform* at = transform; at; at = at->Parent()) {
    if (inactive == Inactive::Skip && !at->object->IsActive()) continue;
    at->object->template Visit<T>([&](T* found) { return all.push_back(found), false; });
  }
}

template <class T>
T* Component::Get() const {
  return object->Get<T>();
}
