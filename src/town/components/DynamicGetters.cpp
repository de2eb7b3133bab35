#include "town/components/DynamicGetters.h"

#include "framework/shell/ManagerRunner.h"

namespace {

const ClassInfo* ClassIn(const ValueType* type) { return type ? type->record : nullptr; }

bool IsA(const ValueType* type, const ClassInfo& base) {
  const ClassInfo* known = ClassIn(type);
  return known && known->Is(base);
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
  if (getComponentIn == GetComponentInType::Parent) return found->object->GetAbove(type, Inactive::Include);
  Component* own = found->object->Get(type);
  return own || getComponentIn != GetComponentInType::Children ? own : found->object->GetBelow(type);
}

bool DynamicGetComponent::ShouldShow(const ValueType* type) const {
  return IsA(type, getComponentIn == GetComponentInType::Runner ? ClassOf<ManagerBase>::info
                                                                : ClassOf<Component>::info);
}

Value DynamicGetReference::GetObject() {
  const ClassInfo* type = ClassIn(serializableType);
  const SceneObject* thing = crossSceneReference.SceneObject();
  return type && thing ? thing->Get(*type) : nullptr;
}

bool DynamicGetReference::ShouldShow(const ValueType* type) const {
  return IsA(type, ClassOf<Component>::info);
}
