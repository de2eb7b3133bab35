/*
 * Overwrites key tags in the holders of a thing that an event passes in; without a thing nothing
 * changes.
 */
#include "framework/reactions/KeyTagSwap.h"

#include "framework/actions/DataHolders.h"

void KeyTagSwap::SwapKeyTag(Transform* thing) {
  if (!thing) return;
  const auto holders = thing->object->All<DataHolderKeyTag>();
  if (!holders.empty()) holders.back()->SetValue(swapKeyTag, 0, true);
}

void KeyTagSwap::SwapKeyTagByDefaultKeyTag(Transform* thing) {
  if (!thing || !defaultKeyTag) return;
  for (DataHolderKeyTag* holder : thing->object->All<DataHolderKeyTag>()) {
    const int index = IndexOf(holder->values, defaultKeyTag);
    // A holder without the default tag gives an index below 0 and keeps its values.
    if (index >= 0) holder->SetValue(swapKeyTag, index, false);
  }
}
