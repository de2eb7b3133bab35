/*
 * Switches one of two objects off and the other on, and tells listeners before and after. The
 * action first checks that it is enabled, then lets its module do the swap, then calls the base,
 * and last refits the colliders of its item if that is asked for. Execute, Revert and Toggle of
 * the module all end in Swap, and only the direction differs.
 */
#include "framework/actions/ActionSceneObjectSwap.h"

#include "framework/actions/ActionSwitch.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/Debug.h"

void ActionModuleSceneObjectSwap::Swap(Transform* target, Transform* swap, bool isForward) {
  if (target) targetSceneObject = target->object;
  if (swap) swapTargetSceneObject = swap->object;
  if (!targetSceneObject || !swapTargetSceneObject) {
    return Debug::LogWarning("Framework.Actions.ActionModuleSceneObjectSwap target or swap GO are null.");
  }
  // Both objects are held here before the start events are told, so a listener that gives the
  // module other targets does not change which two are switched now.
  const Ref<SceneObject> off = isForward ? targetSceneObject : swapTargetSceneObject;
  const Ref<SceneObject> on = isForward ? swapTargetSceneObject : targetSceneObject;
  isForward ? Tell(OnExecuteStart, ExecuteStart) : Tell(OnRevertStart, RevertStart);
  off->SetActive(false);
  on->SetActive(true);
  isForward ? Tell(OnExecuteEnd, ExecuteEnd) : Tell(OnRevertEnd, RevertEnd);
}

void ActionModuleSceneObjectSwap::Toggle(Transform* target, Transform* swap) {
  if (!targetSceneObject) return;
  Tell(OnToggleStart, ToggleStart);
  // Checked again, since a listener of the toggle start may have cleared the target. An active
  // target means forward: it goes off and the other one comes on.
  if (targetSceneObject) Swap(target, swap, targetSceneObject->IsActive());
  Tell(OnToggleEnd, ToggleEnd);
}

// --- the action ---

void ActionSceneObjectSwap::OnStart() {
  if (updateOnStart) IsOn() ? Execute() : Revert();
}

void ActionSceneObjectSwap::Execute() {
  if (!IsEnabled()) return;
  actionModule.Execute();
  ActionBase::Execute();
  UpdateColliders();
}

void ActionSceneObjectSwap::Revert() {
  if (!IsEnabled()) return;
  actionModule.Revert();
  ActionBase::Revert();
  UpdateColliders();
}

void ActionSceneObjectSwap::Toggle() {
  if (!IsEnabled()) return;
  actionModule.Toggle();
  UpdateColliders();
}

void ActionSceneObjectSwap::UpdateColliders() const {
  if (updateColliders) UpdateDraggableColliders(this);
}

void UpdateDraggableColliders(const Component* onItem) {
  if (auto* item = onItem->Get<Draggable>()) return item->CalculateColliders(true, true);
  Debug::LogWarningCat(onItem->Class().name, " no draggable found to update colliders on: ", onItem);
}
