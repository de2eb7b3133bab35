#include "framework/utility/Physics2DExtensions.h"

#include <gtest/gtest.h>

#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"
#include "engine/physics/CircleCollider2D.h"

using namespace Framework::Utility;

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
      {{0, 0}, true, true},          {{1.4f, 0}, true, true},   {{1.6f, 0}, false, false},
      {{1.45f, 1.45f}, true, false},  // in the corner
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
  circle->SetEnabled(false);
  EXPECT_TRUE(IsColliderAInsideColliders(small, both));
  box->SetEnabled(false);
  EXPECT_FALSE(IsColliderAInsideColliders(small, both));
  EndGame();
}

}  // namespace
