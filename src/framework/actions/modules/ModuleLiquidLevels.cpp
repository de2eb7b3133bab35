#include "framework/actions/modules/ModuleLiquidLevels.h"

#include <cmath>

#include "framework/utility/space/SpriteColor.h"

namespace {

constexpr float kTilt = 5;  // degrees

}  // namespace

// Its depth stays: a camera leaves out what lies before its near plane, and would not cut the picture.
void ModuleLiquidLevels::Update(float angle) {
  if (target) target->SetRotation(Quaternion::Euler(CalculateRotation(orientation, angle)));
}

Vector3 ModuleLiquidLevels::CalculateRotation(float orientation, float angle) {
  const float direction = orientation * kPi;
  return {std::cos(direction + kPi) * kTilt, std::sin(direction - kPi) * kTilt, angle};
}

void ModuleLiquidLevels::Tint(const Color& color) {
  if (!target) return;
  if (!std::exchange(_found.isReady, true)) {
    target->object->VisitBelow<SpriteRenderer>(
        [this](SpriteRenderer* sprite) { return _found.sprites.emplace_back(sprite), false; },
        Inactive::Include);
  }
  for (SpriteRenderer* sprite : Existing(_found.sprites)) SetSpriteColor(sprite, color);
}
