#pragma once

#include "engine/objects/SceneObject.h"

// Copies a template or a live object with all below it: every designer's and stored field has its present
// value, references inside lead into the copy, outer ones stay, code subscribers are left out. The name gets
// "(Clone)" appended.
SceneObject* Copy(const SceneObject* original);  // at the root of the active scene
SceneObject* Copy(const SceneObject* original, Transform* parent, bool keepWorldPlacement = false);
SceneObject* Copy(const SceneObject* original, const Vector3& position, const Quaternion& rotation,
                  Transform* parent = nullptr);
// A template of its own, for whoever wants to set up the copy before it comes to life.
SceneObject* CopyAsTemplate(const SceneObject* original);

// The same for whoever knows the object by one of its components: answers the copy's.
template <class T, class... Place>
requires std::derived_from<T, Component> T* Copy(const T* original, Place&&... place) {
  if (!original) throw MissingReference(ClassOf<T>::info);
  SceneObject* copy = Copy(original->object, std::forward<Place>(place)...);
  const auto components = original->object->Components();
  for (std::size_t i = 0; i < components.size(); ++i) {
    if (components[i] == original) return static_cast<T*>(copy->Components()[i]);
  }
  return nullptr;
}

// Gives an object of the same class all designer's and stored fields of another.
void CopyFields(Object* to, const Object* from);

// Brings a template to life, as a copy would be: at the scene's root, or below `parent` with its local
// values.
void BringToLife(SceneObject* made, Transform* parent = nullptr);
