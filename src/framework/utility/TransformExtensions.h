#pragma once

#include <vector>

#include "engine/objects/SceneObject.h"
#include "framework/utility/Framework.h"

namespace Framework::Utility {

// Where a component or a scene object is, for functions that take either.
struct Place {
  Transform* transform = nullptr;

  Place(std::nullptr_t) {}
  template <class T>
  requires requires(const T& thing) { thing->transform; }
  Place(const T& thing) : transform(thing ? thing->transform : nullptr) {}

  Transform* operator->() const { return transform; }
};

inline float GetXPosition(Place at) { return at->Position().x; }
inline float GetYPosition(Place at) { return at->Position().y; }
inline float GetLocalXPosition(Place at) { return at->LocalPosition().x; }
inline float GetLocalYPosition(Place at) { return at->LocalPosition().y; }

// The other coordinates stay.
inline void SetXPosition(Place at, float x) { at->SetPosition({x, at->Position().y, at->Position().z}); }
inline void SetYPosition(Place at, float y) { at->SetPosition({at->Position().x, y, at->Position().z}); }
inline void SetLocalXPosition(Place at, float x) {
  at->SetLocalPosition({x, at->LocalPosition().y, at->LocalPosition().z});
}
inline void SetLocalYPosition(Place at, float y) {
  at->SetLocalPosition({at->LocalPosition().x, y, at->LocalPosition().z});
}

// In degrees around z.
inline void SetRotation(Place at, float degrees) { at->SetAngle(degrees); }
inline void SetLocalRotation(Place at, float degrees) { at->SetLocalAngle(degrees); }
inline void SetLocalPositionAndRotation(Place at, const Vector3& position, float degrees) {
  at->SetLocalPosition(position);
  at->SetLocalAngle(degrees);
}

inline void SetLocalScale(Place at, float scale) { at->SetLocalScale({scale, scale, scale}); }
// The scale along z becomes 1.
inline void SetLocalScale(Place at, Vector2 scale) { at->SetLocalScale({scale.x, scale.y, 1}); }
inline void SetLocalScale(Place at, const Vector3& scale) { SetLocalScale(at, scale.XY()); }

// It stays where it is in the world. Without a parent it goes to the root of its scene.
inline void SetParent(Place child, Place parent) { child->SetParent(parent.transform); }
inline void SetNullParent(Place child) { child->SetParent(nullptr); }
inline bool HasParent(Place child) { return child.transform && child->Parent(); }
inline bool IsChildOf(Place child, Place parent) { return child->IsBelow(parent.transform); }  // or the same
// 2 is the parent's parent, anything less the parent. nullptr above the root.
inline Transform* GetNthParent(Place child, int nth) { return child->Above(std::max(nth, 1)); }

// The first that the predicate accepts, or nullptr.
template <class T, class Predicate>
T* GetComponentWhere(Place on, Predicate&& shouldAccept) {
  T* result = nullptr;
  on->object->Visit<T>([&](T* found) { return shouldAccept(found) && (result = found); });
  return result;
}
// From the object itself upwards, inactive ones included.
template <class T, class Predicate>
T* GetFirstComponentInParent(Place from, Predicate&& isOk) {
  for (Transform* at = from.transform; at; at = at->Parent()) {
    if (T* found = GetComponentWhere<T>(at, isOk)) return found;
  }
  return nullptr;
}

template <class T>
void ComponentSetActive(Place on, bool enabled) {
  if (T* component = on->object->Get<T>()) component->SetEnabled(enabled);
}

}  // namespace Framework::Utility
