/*
 * Tells whether colliders lie inside others, from a single pair up to two groups, and whether a
 * walker still has ground. The tests build on each other: the one for groups asks
 * IsColliderAInsideColliders, which asks IsInsideCollider, which begins with the bounds.
 */
#include "framework/utility/space/Physics2DExtensions.h"

#include <algorithm>

#include "engine/physics/BoxCollider2D.h"

namespace {

constexpr float kBesideOutline = 0.004f;  // world units

}  // namespace

bool BoundsIsEncapsulated(const Bounds& encapsulator, const Bounds& encapsulating) {
  return encapsulator.Contains(encapsulating.Min()) && encapsulator.Contains(encapsulating.Max());
}

bool IsInsideCollider(const Collider2D* a, const Collider2D* b) {
  const Bounds inner = a->WorldBounds();
  Bounds outer = b->WorldBounds();
  // Contains looks at z as well, but depth must not decide here.
  outer.center.z = inner.center.z;
  if (!BoundsIsEncapsulated(outer, inner)) return false;
  if (&b->Class() == &ClassOf<BoxCollider2D>::info) return true;

  const std::optional<Gap> gap = a->GapTo(b);
  if (!gap || gap->distance >= 0) return false;
  const Vector2 step = gap->normal * kBesideOutline;
  const bool aReachesOut = a->Contains(gap->pointB - step);
  const bool bGoesOn = b->Contains(gap->pointA + step);
  // If just one of the two points is contained, `a` counts as inside; if neither is, it does not.
  // If both are, `pointB` moved back by the step has to lie in `b` too.
  return aReachesOut != bGoesOn || (aReachesOut && b->Contains(gap->pointB - step));
}

bool IsColliderAInsideColliders(const Collider2D* a, std::span<Collider2D* const> colliders) {
  return std::ranges::any_of(
      colliders, [a](const Collider2D* b) { return b->IsActiveAndEnabled() && IsInsideCollider(a, b); });
}

bool AreCollidersAInsideCollidersB(std::span<Collider2D* const> collidersA,
                                   std::span<Collider2D* const> collidersB) {
  return std::ranges::all_of(collidersA, [collidersB](const Collider2D* a) {
    // Those that are switched off are passed over, so a list without an active one counts as
    // inside.
    return !a->IsActiveAndEnabled() || IsColliderAInsideColliders(a, collidersB);
  });
}

bool GoesOn(const Collider2D* surface, Vector2 feet, bool goingLeft) {
  if (surface->isTrigger) return surface->Contains(feet);
  const Bounds area = surface->WorldBounds();
  // On ground from x 2 to 6, somebody at 7 who goes left still has it before them; at 1 no longer.
  return goingLeft ? feet.x >= area.Min().x : feet.x <= area.Max().x;
}
