/*
 * A tap shakes the children of one transform for kShaking seconds and, halfway through, lets the
 * spawner behind the GUID reference make an item.
 */
#include "sights/cookers/TreatMachine.h"

#include "engine/tween/Tweens.h"
#include "town/components/SimpleSpawner.h"

namespace {

constexpr float kShaking = 1, kUntilTreat = 0.5f;             // seconds
constexpr float kShakePosition = 0.05f, kShakeRotation = 40;  // units, degrees

}  // namespace

void TreatMachine::OnStart() {
  if (buttonClickable) buttonClickable->onPointerTap += {this, &TreatMachine::Shake};
}

void TreatMachine::Shake() {
  for (Transform* part : animatedTransformsParent->Children()) {
    // Parts shift only in x and y and turn about z, so they stay in the plane of the picture.
    Tweens::ShakePosition(part, {kShakePosition, kShakePosition, 0}, kShaking);
    Tweens::ShakeRotation(part, {0, 0, kShakeRotation}, kShaking);
  }
  Invoke(&TreatMachine::SpawnTreat, kUntilTreat);
}

void TreatMachine::SpawnTreat() {
  // The reference is resolved only now; if it finds no spawner, the machine just rattles.
  if (auto* spawner = spawnerGuidReference.Get<SimpleSpawner>()) spawner->SpawnItem();
}
