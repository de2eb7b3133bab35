#pragma once

#include "engine/objects/Task.h"
#include "engine/tween/Tween.h"

// Over when the tween is, for whatever reason: co_await Over(Tweens::Scale(transform, 1, 0.5f));
inline Task<> Over(TweenHandle tween) {
  return When([tween] { return !tween; });
}
