#include "framework/actions/modules/ModuleHierarchyExplorer.h"

#include "framework/utility/TextExtensions.h"
#include "framework/utility/space/TransformExtensions.h"

namespace {

Transform* ChildAt(const Transform* parent, int index) {
  return parent && index >= 0 && index < parent->ChildCount() ? parent->Child(index) : nullptr;
}

}  // namespace

Transform* ModuleHierarchyExplorer::GetTransform(std::span<const ModuleHierarchyExplorer> way,
                                                 Transform* from) {
  for (const ModuleHierarchyExplorer& step : way) from = step.GetTransform(from);
  return from;
}

Transform* ModuleHierarchyExplorer::GetTransform(Transform* from) const {
  if (!from) return nullptr;
  switch (find) {
    case Find::Parent:
      return from->Parent();
    case Find::NthParent:
      return GetNthParent(from, nth);
    case Find::ParentByName: {
      Transform* above = from->Parent();
      while (above && !IsMeant(above)) above = above->Parent();
      return above;
    }
    case Find::ChildByName:
      return FindChild(from);
    case Find::ChildByIndex:
      return ChildAt(from, byIndex);
    case Find::SiblingByName:
      return from->Parent() ? FindChild(from->Parent()) : nullptr;
    case Find::SiblingByIndex:
      return ChildAt(from->Parent(), byIndex);
  }
  return nullptr;
}

bool ModuleHierarchyExplorer::IsMeant(const Transform* found) const {
  return strictCompare ? found->Name() == byName : HasText(found->Name(), byName);
}

Transform* ModuleHierarchyExplorer::FindChild(const Transform* parent) const {
  for (Transform* child : parent->Children()) {
    if (recursive && !child->object->IsActive()) continue;
    if (IsMeant(child)) return child;
    if (!recursive) continue;
    if (Transform* found = FindChild(child)) return found;
  }
  return nullptr;
}
