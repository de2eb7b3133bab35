/*
 * Supplies the steps that ActionSwitch calls during a switch: the picture goes to the renderer of
 * the target, and the colliders are refitted once the end events have been told.
 */
#include "framework/actions/ActionSpriteSwap.h"

#include "framework/actions/ActionSceneObjectSwap.h"
#include "framework/utility/Debug.h"

void ActionSpriteSwap::OnStart() {
  if (!Renderer()) {
    return Debug::LogWarningCat(
        Class().name, " does not have a <b>SpriteRenderer</b> to swap sprites for <b>", object->name, "</b>");
  }
  if (updateOnStart) IsOn() ? Execute() : Revert();
}

void ActionSpriteSwap::Show(bool isOn) {
  if (SpriteRenderer* renderer = Renderer()) renderer->sprite = isOn ? swap : original;
}

void ActionSpriteSwap::AfterSwitch() const {
  if (updateColliders) UpdateDraggableColliders(this);
}
