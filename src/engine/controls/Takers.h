#pragma once

#include "engine/controls/Pointer.h"
#include "engine/objects/SceneObject.h"

// The nearest object from here up that has a component for one of these, such as IPointerClick.
template <class... Takers>
SceneObject* FindTaker(SceneObject* object) {
  const auto takes = [](auto* taker) { return dynamic_cast<Component*>(taker)->IsActiveAndEnabled(); };
  for (const Transform* at = object ? object->transform : nullptr; at; at = at->Parent()) {
    if ((at->object->Visit<Takers>(takes) || ...)) return at->object;
  }
  return nullptr;
}
