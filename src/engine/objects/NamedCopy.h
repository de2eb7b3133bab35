#pragma once

#include "engine/objects/Copy.h"

// A copy that keeps the name of its original: what is looked for by name is found again.
template <class T, class... Place>
T* NamedCopy(const T* original, Place&&... place) {
  T* copy = Copy(original, std::forward<Place>(place)...);
  if constexpr (std::is_same_v<T, SceneObject>) {
    copy->name = original->name;
  } else {
    copy->object->name = original->object->name;
  }
  return copy;
}
