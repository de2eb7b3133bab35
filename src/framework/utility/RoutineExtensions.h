#pragma once

#include <functional>

#include "engine/objects/Routine.h"

// Does something once a frame, and at least once, as long as it should. Ends with its owner.
inline Routine ExecuteWhile(Component* /*owner*/, std::function<bool()> shouldExecute,
                            std::function<void()> executeCallback, std::function<void()> endCallback = {}) {
  for (executeCallback(); shouldExecute(); executeCallback()) co_await NextFrame();
  if (endCallback) endCallback();
}
