#include "town/components/DynamicGetters.h"

#include "framework/shell/ManagerRunner.h"

namespace {

const ClassInfo* ClassIn(const ValueType* type) { return type ? type->record : nullptr; }

bool IsA(const ValueType* type, const ClassInfo& base) {
  const ClassInfo* known = ClassIn(type);
  return known && known->Is(base);
}

Component* PartOf(const SceneObject* thing, const ClassInfo& type) {
  for (Component* component : thing->Components()) {
    if (component->Class().Is(type)) return component;
  }
  return nullptr;
}

}  // namespace

Value DynamicGetComponent::GetObject() {
  const ClassInfo* type = ClassIn(serializableType);
  if (!type) return {};
  if (getComponentIn != GetComponentInType::Runner) return Find(*type);
  const auto* runner = ManagerRunner::FindManagerRunner();
  return runner ? runner->GetManager(*type) : nullptr;
}

Component* DynamicGetComponent::Find(const ClassInfo& type) const {
  Transform* from = target ? target.Get() : transform;
  const Transform* found = ModuleHierarchyExplorer::GetTransform(hierarchyExplorers, from);
  if (!found) return nullptr;
  Component* component = PartOf(found->object, type);
  if (getComponentIn == GetComponentInType::Parent) {
    while (!component && (found = found->Parent())) component = PartOf(found->object, type);
  } else if (getComponentIn == GetComponentInType::Children && !component) {
    found->object->VisitBelow<Transform>(
        [&](const Transform* below) { return (component = PartOf(below->object, type)) != nullptr; });
  }
  return component;
}

bool DynamicGetComponent::ShouldShow(const ValueType* type) const {
  return IsA(type, getComponentIn == GetComponentInType::Runner ? ClassOf<ManagerBase>::info
                                                                : ClassOf<Component>::info);
}

Value DynamicGetReference::GetObject() {
  const ClassInfo* type = ClassIn(serializableType);
  const SceneObject* thing = crossSceneReference.SceneObject();
  return type && thing ? PartOf(thing, *type) : nullptr;
}

bool DynamicGetReference::ShouldShow(const ValueType* type) const {
  return IsA(type, ClassOf<Component>::info);
}
