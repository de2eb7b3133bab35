/*
 * Counts handles and reports the new count through CountChanged when one is handed out or disposed
 * of.
 */
#include "framework/utility/RefCounter.h"

RefCounter::Handle RefCounter::GetHandle() {
  Handle handle(_self);
  CountChanged(this, ++_refCount);
  return handle;
}

void RefCounter::Handle::Dispose() {
  // Emptying the handle first makes a second Dispose do nothing, so one handle is never subtracted
  // twice.
  const auto machine = std::exchange(_machine, nullptr);
  RefCounter* counter = machine ? *machine : nullptr;
  if (counter) counter->CountChanged(counter, --counter->_refCount);
}
