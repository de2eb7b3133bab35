#pragma once

#include "engine/tween/Tweens.h"

// How small creatures get from place to place. Their pictures look left.

inline void LookAhead(Transform* who, bool toTheRight) {
  who->SetLocalScale({toTheRight ? -1.0f : 1.0f, 1, 1});
}

// In an arc whose form the curve of the height gives. The answer ends with the flight.
inline Tween* FlyTo(Transform* who, Vector2 place, float seconds, const AnimationCurve& height) {
  Tweens::MoveX(who, place.x, seconds)->SetEase(Ease::Linear);
  return Tweens::MoveY(who, place.y, seconds)->SetEase(height);
}
