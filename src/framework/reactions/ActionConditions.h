#pragma once

#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"
#include "framework/interaction/RawConditions.h"

// Does different things by what its target is like. What the conditions were about becomes the target of
// further components, for as long as the child plays: saves hold none of these.
class ActionConditions : public ActionBase {
 public:
  enum class ModuleType { Execute = 0, Revert = 1, ExecuteAndRevert = 2 };
  enum class SourceType { None = 0, Self = 1, General = 2, Custom = 3 };  // the action's own or the module's
  enum class TriggerType {
    None = 0,
    DraggableTap = 1,
    DraggablePointerDown = 2,
    DraggablePointerUp = 3,
    DraggableSocketEnter = 4,
    DraggableSocketExit = 5,
  };
  class FrameworkTransformDelegate : public FrameworkEventTransform {};

  struct Module {
    bool enabled = true;
    ModuleType type = ModuleType::Execute;
    SourceType sourceType = SourceType::None;
    FrameworkTransformDelegate executeEvents, revertEvents;  // with the action's target
    Ref<SceneObject> source;
    RawConditions::Block block;
    Ref<Component> component;                // gets what they were about as its target
    std::vector<TriggerType> triggerEvents;  // saves have it; nothing asks for it

    void CheckContent() const {
      if (sourceType == SourceType::None) block.CheckWithoutSource();
    }
  };

  Ref<SceneObject> source;
  Ref<Transform> result;  // what the last conditions were about
  std::vector<Module> modules;

  using ActionBase::Execute;
  using ActionBase::Revert;
  void Execute() override;
  void Revert() override;
  void Execute(Component* on);
  void Revert(Component* on);

  void ModuleSetActive(INDEX_OF(modules) int index, bool active);
  void ModuleToggleActive(INDEX_OF(modules) int index, bool active) { ModuleSetActive(index, !active); }
  void ModuleExclusiveActive(INDEX_OF(modules) int index);
  void ModuleSetActiveAll(bool active);  // the other way round: true switches them off

 private:
  void OnStart() override;
  void Walk(ModuleType left, FrameworkTransformDelegate Module::*events);
  bool Check(const Module& module);
  const SceneObject* SourceOf(const Module& module) const;

  void GiveTarget(Component* component, Transform* target);
  void TakeTargetsBack();
  void PlayOn();

  struct Given {
    Ref<Component> component;
    Ref<Transform> target;
  };
  std::vector<Given> _taken;  // before the last save
};
