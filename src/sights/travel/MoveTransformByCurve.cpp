/*
 * Moves its transform to endPosition and back to the local origin without end: Go starts three
 * tweens, and the end of the scale tween calls the opposite way.
 */
#include "sights/travel/MoveTransformByCurve.h"

#include "engine/time/Random.h"
#include "engine/tween/Tweens.h"

void MoveTransformByCurve::Execute() {
  Go(endPosition, movementCurve, scaleRange.y, &MoveTransformByCurve::Revert);
}

void MoveTransformByCurve::Revert() {
  Go({}, revertMovementCurve, scaleRange.x, &MoveTransformByCurve::Execute);
}

void MoveTransformByCurve::Go(Vector2 to, const AnimationCurve& height, float scale,
                              void (MoveTransformByCurve::*then)()) {
  // Drawn once for each way and shared, so that position and scale start together and end
  // together.
  const float delay = float(Random::Range(3, 7));  // seconds
  Tweens::MoveLocalX(transform, to.x, animationDuration)->SetEase(Ease::Linear)->SetDelay(delay);
  Tweens::MoveLocalY(transform, to.y, animationDuration)->SetEase(height)->SetDelay(delay);
  Tweens::Scale(transform, scale, animationDuration)
      ->SetEase(revertMovementCurve)
      ->SetDelay(delay)
      ->onComplete += {this, then};
}
