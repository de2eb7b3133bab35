/*
 * Moves a platform floor by floor: each tap picks the next floor, and lever angle, platform height
 * and rope length are all derived from that one index and tweened over the same second.
 */
#include "sights/travel/StreetWindowCleanerElevator.h"

#include "engine/drawing/SpriteRenderer.h"
#include "engine/tween/Tweens.h"
#include "framework/utility/Debug.h"

namespace {

constexpr float kFloorDuration = 1;  // seconds

}  // namespace

void StreetWindowCleanerElevator::OnStart() {
  if (leverClickable) leverClickable->onPointerTap += {this, &StreetWindowCleanerElevator::Move};
  if (!ropeToScale) return;
  const auto* rope = ropeToScale->object->GetBelow<SpriteRenderer>();
  if (!rope) return Debug::LogWarningCat(ropeToScale, " needs to have a SpriteRendere!");
  if (const Sprite* picture = rope->sprite) ropeSpriteHeight = picture->rect.height / picture->pixelsPerUnit;
}

void StreetWindowCleanerElevator::CalculateCurrentStateIndex() {
  if (floorCount < 2) return;  // there is nowhere to go
  const int next = currentStateIndex + direction;
  // With three floors the index runs 0, 1, 2, 1, 0: at 2 the next would be 3, so the direction
  // turns before the step.
  if (next < 0 || next >= floorCount) direction = next < 0 ? 1 : -1;
  currentStateIndex += direction;
}

float StreetWindowCleanerElevator::Between(float first, float last) const {
  return floorCount < 2 ? first : first + (last - first) * float(currentStateIndex) / float(floorCount - 1);
}

void StreetWindowCleanerElevator::Move() {
  CalculateCurrentStateIndex();
  const float angle = Between(leverRotationLimit.x, leverRotationLimit.y);
  if (leverToRotate) {
    Tweens::RotateLocal(leverToRotate, {0, 0, angle}, kFloorDuration)->SetEase(Ease::OutBack);
  }
  if (!verticalTarget) return;
  // The limits are swapped because floor 0 is the highest.
  const float height = Between(verticalGlobalLimit.y, verticalGlobalLimit.x);
  _motor.Play(movingTargetAudiClip, this);
  Tweens::MoveY(verticalTarget, height, kFloorDuration)->SetEase(Ease::Linear)->onComplete +=
      {this, [this] { _motor.Stop(); }};
  // Above zero only if OnStart found a rope, so ropeToScale needs no test of its own.
  if (ropeSpriteHeight <= 0) return;
  const float length = ropeToScale->Position().y - height;
  // A pivot 6 units above the platform and a picture 2 units high give scale 3.
  Tweens::ScaleY(ropeToScale, length / ropeSpriteHeight, kFloorDuration)->SetEase(Ease::Linear);
}
