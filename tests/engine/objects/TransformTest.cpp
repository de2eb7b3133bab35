/*
 * Checks how the local and world values of a Transform hang together when it changes its parent,
 * when a parent has a zero or negative scale, and when something above it moves. Each test gets
 * two fresh objects at the top level and ends the game afterwards.
 */
#include <gtest/gtest.h>

#include "engine/objects/Copy.h"
#include "engine/objects/World.h"

namespace {

class TransformTest : public testing::Test {
 protected:
  void TearDown() override { EndGame(); }
  static void ExpectNear(const Vector3& actual, const Vector3& expected) {
    EXPECT_NEAR(actual.x, expected.x, 1e-4f);
    EXPECT_NEAR(actual.y, expected.y, 1e-4f);
    EXPECT_NEAR(actual.z, expected.z, 1e-4f);
  }
  Transform* parent = SceneObject::Create("parent")->transform;
  Transform* child = SceneObject::Create("child")->transform;
};

TEST_F(TransformTest, ANewParentKeepsThePlaceOrTheLocalValues) {
  struct Case {
    const char* name;
    Vector3 scale;
    float angle;
  };
  // The cases cover a scale of zero, which cannot be divided out, and mirrored axes, where angles
  // change their sense of turning.
  for (const Case& one : {Case{"turned", {2, 2, 1}, 30}, Case{"mirrored", {-1, 1, 1}, 45},
                          Case{"flat in z", {1, 1, 0}, 0}, Case{"upside down", {3, -3, 1}, 200}}) {
    SCOPED_TRACE(one.name);
    parent->SetPosition({5, 1, 0});
    parent->SetLocalScale(one.scale);
    parent->SetAngle(one.angle);
    // The previous round left the child below the parent, so it is released first and then given
    // its world values anew.
    child->SetParent(nullptr);
    child->SetLocalScale({1, 1, 1});
    child->SetPosition({1, 2, 0});
    child->SetAngle(20);
    // A point off the centre reveals a wrong angle or scale, which the position alone would hide.
    const Vector3 nose = child->ToWorld({1, 0.5f, 0});
    child->SetParent(parent);
    ExpectNear(child->Position(), {1, 2, 0});
    ExpectNear(child->ToWorld({1, 0.5f, 0}), nose);
    EXPECT_NEAR(child->Angle(), 20, 1e-2f);
    child->SetParent(nullptr);
    ExpectNear(child->ToWorld({1, 0.5f, 0}), nose);
    const SceneObject* copy = Copy(child->object, {1, 2, 0}, Quaternion::Euler(0, 0, 20), parent);
    ExpectNear(copy->transform->Position(), {1, 2, 0});
    EXPECT_NEAR(copy->transform->Angle(), 20, 1e-2f);
    // With false the local values are kept instead, so the child moves to wherever the parent
    // takes them.
    child->SetParent(parent, false);
    ExpectNear(child->Position(), parent->ToWorld(child->LocalPosition()));
  }
}

TEST_F(TransformTest, AnAxisOfScaleZeroNeverGivesInfiniteValues) {
  parent->SetLocalScale({0, 2, 0});
  child->SetPosition({3, 4, 0});
  child->SetLocalScale({1.5f, 1, 1});
  child->SetParent(parent);
  // Along y the parent's scale divides out: 4 / 2 = 2, and 1 / 2 = 0.5 for the scale. Along x
  // nothing can be divided by 0, so the position becomes 0 and the scale stays 1.5.
  ExpectNear(child->LocalPosition(), {0, 2, 0});
  ExpectNear(child->LocalScale(), {1.5f, 0.5f, 1});
  parent->SetLocalScale({1, 1, 1});
  // The 3 along x was lost on the way and does not come back with the parent's scale.
  ExpectNear(child->Position(), {0, 2, 0});
}

TEST_F(TransformTest, ChangesAreSeenAtOnceBelow) {
  child->SetParent(parent, false);
  child->SetLocalPosition({1, 0, 0});
  const unsigned version = child->Version();
  ExpectNear(child->Position(), {1, 0, 0});
  parent->SetAngle(90);
  ExpectNear(child->Position(), {0, 1, 0});
  // The version changes although only the parent was touched, so whoever compares versions notices
  // moves from above too.
  EXPECT_NE(child->Version(), version);
  parent->SetParent(child);
  EXPECT_EQ(parent->Parent(), nullptr) << "nobody stands below itself";
}

}  // namespace
