#pragma once

#include "framework/actions/DataHolders.h"

// What a flag says, as it is: a data holder that is asked for its value moves on to the next one.
inline bool IsTrue(const DataHolderBool* flag) {
  return flag && !flag->values.empty() && flag->values.front();
}
