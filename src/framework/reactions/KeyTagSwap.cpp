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
    const auto found = std::ranges::find(holder->values, defaultKeyTag);
    if (found == holder->values.end()) continue;
    holder->SetValue(swapKeyTag, int(found - holder->values.begin()), false);
  }
}
