#pragma once

#include "engine/objects/Event.h"
#include "framework/actions/ActionBase.h"
#include "framework/events/FrameworkEvent.h"

// What switches an object off and on, at once.
class ActionModuleSceneObject {
 public:
  Ref<SceneObject> targetSceneObject;
  Event<> OnExecuteStart, OnExecuteEnd, OnRevertStart, OnRevertEnd, OnToggleStart, OnToggleEnd;
  FrameworkEvent ExecuteStart, ExecuteEnd, RevertStart, RevertEnd, ToggleStart, ToggleEnd;
};

// Switches one object off and another one on, and back.
class ActionModuleSceneObjectSwap : public ActionModuleSceneObject {
 public:
  Ref<SceneObject> swapTargetSceneObject;

  // Objects that are named take the places of those from content.
  void Execute(Transform* target = nullptr, Transform* swap = nullptr) { Swap(target, swap, true); }
  void Revert(Transform* target = nullptr, Transform* swap = nullptr) { Swap(target, swap, false); }
  void Toggle(Transform* target = nullptr, Transform* swap = nullptr);

 private:
  void Swap(Transform* target, Transform* swap, bool isForward);
};

class ActionSceneObjectSwap : public ActionBase {
 public:
  ActionModuleSceneObjectSwap actionModule;
  bool updateColliders = false;  // of the item that it is on
  bool updateOnStart = false;    // shows what was shown before a load, and tells so

  void Execute() override;
  void Revert() override;
  virtual void Toggle();

 private:
  void OnStart() override;
  void UpdateColliders() const;
};

// Fits the colliders of an item to its present pictures.
void UpdateDraggableColliders(const Component* onItem);
