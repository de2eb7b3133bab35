/*
 * Two tests of a creature against its zone: a loose one, for which one touching collider is
 * enough, and a strict one, for which the picture's extent has to fit.
 */
#include "sights/water/CreatureZone.h"

#include "engine/drawing/Sprite.h"

bool IsTouching(const Collider2D* zone, std::span<const Ref<Collider2D>> own) {
  return std::ranges::any_of(own, [&](const Collider2D* one) { return one && one->Touches(zone); });
}

bool IsWhollyIn(const Collider2D* zone, const SpriteRenderer* picture, Vector2 middle) {
  // Without a picture only the middle counts.
  if (!picture || !picture->sprite) return zone->Contains(middle);
  const Vector2 size = picture->sprite->Bounds().Size() / 2;
  // The middles of the four sides are tested, not the corners. A sprite 2 wide and 1 high around
  // (0, 0) gives (-1, 0), (1, 0), (0, 0.5) and (0, -0.5).
  const Vector2 edges[] = {{-size.x, 0}, {size.x, 0}, {0, size.y}, {0, -size.y}};
  return std::ranges::all_of(edges, [&](Vector2 edge) { return zone->Contains(middle + edge); });
}
