#pragma once

#include <vector>

#include "framework/actions/modules/ModuleHierarchyExplorer.h"
#include "framework/events/FrameworkEventListener.h"
#include "framework/identity/GuidComponent.h"

// Stand for other things in designer events: what is wired to one of them happens to what it finds at that
// moment.

// A component near an object, or a manager.
class DynamicGetComponent : public DynamicEventParameter {
 public:
  enum class GetComponentInType {
    Self = 0,
    Parent = 1,    // or the nearest one above
    Children = 2,  // or the first one below
    Runner = 3,    // a manager
  };

  MAYBE Ref<Transform> target;                              // its own unless set
  std::vector<ModuleHierarchyExplorer> hierarchyExplorers;  // the way from there
  GetComponentInType getComponentIn = GetComponentInType::Self;
  SerializableType serializableType;

  void SetTarget(Transform* newTarget) { target = newTarget; }
  Value GetObject() override;
  const ValueType* GetObjectType() const override { return serializableType; }
  bool ShouldShow(const ValueType* type) const;  // whether designers may choose it

 private:
  Component* Find(const ClassInfo& type) const;
};

// What a method answers.
class DynamicGetObject : public DynamicEventParameter {
 public:
  mutable FrameworkEventListener objectProvider;

  Value GetObject() override { return objectProvider.Invoke(); }
  const ValueType* GetObjectType() const override { return objectProvider.GetReturnType(); }
};

// A component of a thing in another scene.
class DynamicGetReference : public DynamicEventParameter {
 public:
  GuidReference crossSceneReference;
  SerializableType serializableType;

  Value GetObject() override;
  const ValueType* GetObjectType() const override { return serializableType; }
  bool ShouldShow(const ValueType* type) const;
};
