#include "town/errands/Parking.h"

#include "framework/input/IBlocker.h"
#include "framework/interaction/Draggable.h"
#include "framework/utility/space/BoundsExtensions.h"

namespace {

constexpr float kAxles = 1.25f;  // world units: what is on the pavement stands higher
constexpr float kHeight = 0.4f;  // of what is looked at there
constexpr float kStep = 0.2f;
constexpr float kFarthest = 7;  // where it is still in view

// People and toys make room.
bool IsInTheWay(const Component* thing, const Component* car) {
  return thing && !thing->transform->IsBelow(car->transform) && !thing->object->GetAbove<Draggable>();
}

}  // namespace

float Parking::Find(const Component* car, float wanted) {
  const Bounds own = CalculateBoundsFromRenderers(car);
  const auto isFree = [&](float x) {
    const Vector2 place{x + own.center.x - car->transform->Position().x, kAxles};
    return std::ranges::none_of(
        BoxCastForBlockers(place, {own.Size().x, kHeight}, 0, LayerMask{-1}).blockers,
        [&](IBlocker* one) { return IsInTheWay(dynamic_cast<const Component*>(one), car); });
  };
  for (float way = 0; way <= kFarthest; way += kStep) {
    if (isFree(wanted - way)) return wanted - way;
    if (isFree(wanted + way)) return wanted + way;
  }
  return wanted;
}
