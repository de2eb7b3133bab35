#pragma once

#include "framework/actions/DataHolders.h"

// What a shop sells has two holders: one with the shop's tag, and a flag that tells whether it is paid for.

inline bool IsProduct(const Component* thing, KeyTag* shop) {
  auto* kinds = thing->Get<DataHolderKeyTag>();
  return kinds && kinds->ValueExists(shop);
}

// The flag is the holder's first value. What has none costs nothing.
inline bool IsPaidFor(const Component* thing) {
  auto* paid = thing->Get<DataHolderBool>();
  return !paid || (!paid->values.empty() && paid->values.front());
}
