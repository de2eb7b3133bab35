/*
 * Checks when one collider lies wholly inside another, not merely touching or overlapping it. The
 * first test moves a small circle through a box and a larger circle, then tries groups with some
 * colliders switched off. The second uses an outline shaped like an L.
 */
#include "framework/utility/space/Physics2DExtensions.h"

#include <gtest/gtest.h>

#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CircleCollider2D.h"
#include "engine/physics/PolygonCollider2D.h"

namespace {

TEST(Physics2DExtensions, ToldFromWhatOnlyOverlaps) {
  auto* small = SceneObject::Create("small")->Add<CircleCollider2D>();
  small->SetRadius(0.5f);
  auto* box = SceneObject::Create("box")->Add<BoxCollider2D>();
  box->SetSize({4, 4});
  auto* circle = SceneObject::Create("circle")->Add<CircleCollider2D>();
  circle->SetRadius(2);

  const struct {
    Vector2 position;
    bool isInBox, isInCircle;
  } cases[] = {
      {{0, 0}, true, true},      {{1.4f, 0}, true, true},
      {{1.6f, 0}, false, false}, {{1.45f, 1.45f}, true, false},  // in the corner
      {{3, 0}, false, false},
  };
  for (const auto& [position, isInBox, isInCircle] : cases) {
    small->transform->SetPosition(position);
    EXPECT_EQ(IsInsideCollider(small, box), isInBox) << position.x;
    EXPECT_EQ(IsInsideCollider(small, circle), isInCircle) << position.x;
  }

  small->transform->SetPosition({});
  Collider2D* const both[] = {circle, box};
  EXPECT_TRUE(IsColliderAInsideColliders(small, both));
  Collider2D* const far = SceneObject::Create("far")->Add<BoxCollider2D>();
  far->transform->SetPosition({9, 0});
  Collider2D* const those[] = {small, far};
  EXPECT_FALSE(AreCollidersAInsideCollidersB(those, both));
  // Disabled colliders are skipped among those to be tested, so far no longer spoils the result.
  far->SetEnabled(false);
  EXPECT_TRUE(AreCollidersAInsideCollidersB(those, both));
  circle->SetEnabled(false);
  EXPECT_TRUE(IsColliderAInsideColliders(small, both));
  box->SetEnabled(false);
  // With no enabled collider left to lie in, the answer is false.
  EXPECT_FALSE(IsColliderAInsideColliders(small, both));
  EndGame();
}

TEST(Physics2DExtensions, AnOutlineWithABaySeesWhatLiesInTheBay) {
  auto* corner = SceneObject::Create("corner")->Add<PolygonCollider2D>();
  corner->SetPoints({{0, 0}, {6, 0}, {6, 2}, {2, 2}, {2, 6}, {0, 6}});
  auto* ball = SceneObject::Create("ball")->Add<CircleCollider2D>();
  const struct {
    Vector2 position;
    // The last three positions lie within the bounding box of the outline but reach into its bay.
    // At 2.2, 2.2 the ball overlaps both arms, yet its centre is outside.
    bool isInside;
  } cases[] = {{{1, 1}, true},  {{2, 1}, true},  {{1, 5}, true},
               {{4, 4}, false}, {{4, 2}, false}, {{2.2f, 2.2f}, false}};
  for (const auto& [position, isInside] : cases) {
    ball->transform->SetPosition(position);
    EXPECT_EQ(IsInsideCollider(ball, corner), isInside) << position.x << ", " << position.y;
  }
  EndGame();
}

}  // namespace
