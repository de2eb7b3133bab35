#pragma once

#include <algorithm>
#include <functional>
#include <vector>

#include "engine/objects/SceneObject.h"

// A parameter that takes components and scene objects alike.
struct TransformOf {
  Transform* transform = nullptr;

  TransformOf(std::nullptr_t) {}
  template <class T>
  requires requires(const T& thing) { thing->transform; }
  TransformOf(const T& thing) : transform(thing ? thing->transform : nullptr) {}

  Transform* operator->() const { return transform; }
};

inline float GetXPosition(TransformOf at) { return at->Position().x; }
inline float GetYPosition(TransformOf at) { return at->Position().y; }
inline float GetZPosition(TransformOf at) { return at->Position().z; }
inline float GetLocalXPosition(TransformOf at) { return at->LocalPosition().x; }
inline float GetLocalYPosition(TransformOf at) { return at->LocalPosition().y; }
inline float GetLocalZPosition(TransformOf at) { return at->LocalPosition().z; }

// The other coordinates stay.
inline void SetXPosition(TransformOf at, float x) {
  at->SetPosition({x, at->Position().y, at->Position().z});
}
inline void SetYPosition(TransformOf at, float y) {
  at->SetPosition({at->Position().x, y, at->Position().z});
}
inline void SetZPosition(TransformOf at, float z) {
  at->SetPosition({at->Position().x, at->Position().y, z});
}
inline void SetLocalXPosition(TransformOf at, float x) {
  at->SetLocalPosition({x, at->LocalPosition().y, at->LocalPosition().z});
}
inline void SetLocalYPosition(TransformOf at, float y) {
  at->SetLocalPosition({at->LocalPosition().x, y, at->LocalPosition().z});
}
inline void SetLocalZPosition(TransformOf at, float z) {
  at->SetLocalPosition({at->LocalPosition().x, at->LocalPosition().y, z});
}

// In degrees around z.
inline float GetRotation(TransformOf at) { return at->Angle(); }
inline float GetLocalRotation(TransformOf at) { return at->LocalAngle(); }
inline void SetRotation(TransformOf at, float degrees) { at->SetAngle(degrees); }
inline void SetLocalRotation(TransformOf at, float degrees) { at->SetLocalAngle(degrees); }
inline void SetPositionAndRotation(TransformOf at, const Vector3& position, float degrees) {
  at->SetPosition(position);
  at->SetAngle(degrees);
}
inline void SetLocalPositionAndRotation(TransformOf at, const Vector3& position, float degrees) {
  at->SetLocalPosition(position);
  at->SetLocalAngle(degrees);
}

inline void SetLocalScale(TransformOf at, float scale) { at->SetLocalScale({scale, scale, scale}); }
// The scale along z becomes 1.
inline void SetLocalScale(TransformOf at, Vector2 scale) { at->SetLocalScale({scale.x, scale.y, 1}); }
inline void SetLocalScale(TransformOf at, const Vector3& scale) { SetLocalScale(at, scale.XY()); }

// It stays where it is in the world. Without a parent it goes to the root of its scene.
inline void SetParent(TransformOf child, TransformOf parent) { child->SetParent(parent.transform); }
inline void SetNullParent(TransformOf child) { child->SetParent(nullptr); }
inline bool HasParent(TransformOf child) { return child.transform && child->Parent(); }
inline bool IsChildOf(TransformOf child, TransformOf parent) {
  return child->IsBelow(parent.transform);
}  // or the same
// 2 is the parent's parent, anything less the parent. nullptr above the root.
inline Transform* GetNthParent(TransformOf child, int nth) { return child->Above(std::max(nth, 1)); }

inline void DestroyChildren(TransformOf parent) {
  for (int i = parent->ChildCount(); i-- > 0;) Destroy(parent->Child(i)->object);
}

// To be copied, not in any scene.
inline bool IsTemplate(TransformOf thing) { return !thing->object->scene; }
// Among the components of its object.
inline int IndexOnSceneObject(const Component* component) {
  return IndexOf(component->object->Components(), component);
}

// The first that the predicate accepts, or nullptr.
template <class T, class Predicate>
T* GetComponentWhere(TransformOf on, Predicate&& shouldAccept) {
  T* result = nullptr;
  on->object->Visit<T>([&](T* found) { return std::invoke(shouldAccept, found) && (result = found); });
  return result;
}
// From the object itself upwards, inactive ones included.
template <class T, class Predicate>
T* GetFirstComponentInParent(TransformOf from, Predicate&& isOk) {
  for (Transform* at = from.transform; at; at = at->Parent()) {
    if (T* found = GetComponentWhere<T>(at, isOk)) return found;
  }
  return nullptr;
}

// On the object and all below it, inactive ones included.
template <class T, class Predicate>
std::vector<T*> FindAllComponentsOfTypeRecursive(TransformOf from, Predicate&& isOk) {
  auto all = from->object->template AllBelow<T>(Inactive::Include);
  std::erase_if(all, [&](T* found) { return !isOk(found); });
  return all;
}

template <class T>
void ComponentSetActive(TransformOf on, bool enabled) {
  if (T* component = on->object->Get<T>()) component->SetEnabled(enabled);
}
template <class T, class Predicate>
void ComponentsSetActive(TransformOf on, bool enabled, Predicate&& shouldSet) {
  on->object->Visit<T>([&](T* found) {
    if (shouldSet(found)) found->SetEnabled(enabled);
    return false;
  });
}
