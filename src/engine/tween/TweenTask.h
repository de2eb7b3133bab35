#pragma once

#include "engine/objects/Task.h"
#include "engine/tween/Tween.h"

// For tasks: `co_await Over(Tweens::Scale(transform, 1, 0.5f))`. Also when it is killed or its target is gone.
inline Task<> Over(TweenHandle tween) {
  return When([tween] { return !tween; });
}
