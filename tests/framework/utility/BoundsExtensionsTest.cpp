/*
 * Checks that GetPhysicsBounds measures the colliders below an object as if its scale were 1, and
 * which colliders it counts.
 */
#include "framework/utility/space/BoundsExtensions.h"

#include <gtest/gtest.h>

#include "engine/objects/World.h"
#include "engine/physics/BoxCollider2D.h"

namespace {

TEST(PhysicsBounds, AreThoseOfAnObjectAtItsTrueSize) {
  SceneObject* toy = SceneObject::Create("toy");
  toy->transform->SetPosition({3, 0, 0});
  // Without any collider the bounds are tiny rather than empty.
  EXPECT_NEAR(GetPhysicsBounds(toy->transform).Size().x, 0.01f, 1e-5f);
  const auto addPart = [toy](float x) {
    auto* part = SceneObject::Create("part", toy->transform)->Add<BoxCollider2D>();
    part->transform->SetPosition({x, 0, 0});
    return part;
  };
  const BoxCollider2D* left = addPart(2);
  addPart(4);
  toy->transform->SetLocalScale({2, 2, 1});

  // The parts were placed at x 2 and 4 before scaling. At scale 1 they reach from 1.5 to 4.5,
  // hence 1.5 to each side.
  EXPECT_EQ(GetPhysicsBounds(toy->transform).extents, Vector3(1.5f, 0.5f, 0));
  EXPECT_EQ(GetPhysicsBounds(toy->transform, [&](const Collider2D* part) { return part == left; }).center,
            Vector3(2, 0, 0));
  left->object->SetActive(false);
  EXPECT_EQ(GetPhysicsBounds(toy->transform).center, Vector3(4, 0, 0));
  EXPECT_EQ(GetPhysicsBounds(toy->transform, {}, Inactive::Include).center, Vector3(3, 0, 0));
  // Measuring must leave the scale as it was.
  EXPECT_EQ(toy->transform->LocalScale(), Vector3(2, 2, 1));
  EndGame();
}

}  // namespace
