/*
 * Finds an orderable template by its key tag, and fills one box with the templates in `load`; with
 * nothing loaded, no box is made.
 */
#include "town/errands/DraggablesTruck.h"

#include "framework/identity/KeyTag.h"
#include "framework/interaction/Draggable.h"

SceneObject* DraggablesTruck::GetGiftWithTag(const std::string& keyTag) const {
  for (SceneObject* item : sceneObjects) {
    const auto* thing = item ? item->Get<Draggable>() : nullptr;
    if (thing && thing->keyTag && thing->keyTag->name == keyTag) return item;
  }
  return nullptr;
}

void DraggablesTruck::LoadBoxes() {
  if (DraggablesTruckBox* filled = load.empty() ? nullptr : AddBox(box.Get())) filled->items = load;
}
