/*
 * Steps in before a press is handled. If the finger meets no input, the surroundings are searched,
 * and the press is given to the input whose middle is nearest.
 */
#include "town/things/Aim.h"

#include "engine/physics/Collider2D.h"
#include "framework/shell/InputManager.h"

namespace {

constexpr float kFinger = 1.2f;  // units: 2 cm on a tablet

}  // namespace

void Aim::OnStart() {
  if (auto* input = Find<InputManager>()) input->pointerBeforeDown += {this, &Aim::BeforeDown};
}

void Aim::BeforeDown(Vector2 place, int pointerID, int pointerIndex) {
  auto* input = Find<InputManager>();
  if (input->FindInput(place)) return;
  const auto around = BoxCastForBlockers(place, {kFinger, kFinger}, 0, input->raycastLayerMask).blockers;
  IInput* nearest = nullptr;
  float least = kFinger;
  for (IBlocker* one : around) {
    auto* thing = dynamic_cast<IInput*>(one);
    if (!thing || !one->GetCollider()) continue;
    const Vector2 middle = one->GetCollider()->WorldBounds().center.XY(), way = place - middle;
    // The box also meets the edges of large things, so the middle is tested too. It has to be less
    // than 0.6 away on both axes: (0.5, 0.5) counts, (0.7, 0) does not.
    const bool isTouched = std::max(std::abs(way.x), std::abs(way.y)) < kFinger / 2;
    // Whoever hides or ignores it from its own place does so from here, too.
    if (!isTouched || way.Length() > least || input->FindInput(middle) != thing) continue;
    nearest = thing;
    least = way.Length();
  }
  if (nearest) input->AddExplicitInput(nearest, place, pointerID, pointerIndex);
}
