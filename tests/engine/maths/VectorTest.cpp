/*
 * Pins down the tolerance of vector comparison, the length below which normalizing gives zero, the
 * mixing of flat and spatial operands, and how MoveTowards and SignedAngle behave at their limits.
 */
#include "engine/maths/Vector.h"

#include <gtest/gtest.h>

TEST(Vector, AreEqualWithinAHundredThousandth) {
  EXPECT_TRUE((Vector2{1, 1} == Vector2{1.000005f, 1}));
  EXPECT_FALSE((Vector2{1, 1} == Vector2{1.00002f, 1}));
  EXPECT_FALSE((Vector3{0, 0, 0} == Vector3{0, 0, 0.00002f}));
}

TEST(Vector, TooShortPointsNowhere) {
  // The length is 5e-5, so x becomes 3e-5 / 5e-5 = 0.6, while 1e-5 below is already too short.
  EXPECT_EQ(Vector2(3e-5f, 4e-5f).Normalized().x, 0.6f);
  EXPECT_EQ(Vector2(1e-5f, 0).Normalized().x, 0);
  EXPECT_EQ(Vector3{}.Normalized().z, 0);
}

TEST(Vector, FlatOnesMixWithThoseInSpace) {
  const Vector3 sum = Vector2{1, 2} + Vector3{1, 1, 5};
  EXPECT_EQ(sum, (Vector3{2, 3, 5}));
  EXPECT_TRUE((Vector3{1, 2, 0} == Vector2{1, 2}));
  EXPECT_FALSE((Vector2{1, 2} == Vector3{1, 2, 1}));
  EXPECT_EQ(Distance(Vector2{0, 0}, Vector3{2, 3, 6}), 7);
}

TEST(Vector, MoveTowardsLandsExactly) {
  Vector2 place{1, 1};
  place = MoveTowards(place, {4, 5}, 2.5f);
  EXPECT_EQ(place, (Vector2{2.5f, 3}));
  // The rest of the way is exactly 2.5, so 2.6 would overshoot. The members are compared one by
  // one because == would forgive a small miss.
  place = MoveTowards(place, {4, 5}, 2.6f);
  EXPECT_TRUE(place.x == 4 && place.y == 5);
  EXPECT_EQ(MoveTowards(place, place, -1), place);
}

TEST(Vector, AnglesAreCounterClockwise) {
  EXPECT_FLOAT_EQ(SignedAngle(Vector2::kRight, {0, 3}), 90);
  EXPECT_FLOAT_EQ(SignedAngle(Vector2::kUp, {2, 2}), -45);
  EXPECT_EQ(SignedAngle(Vector2::kUp, Vector2::kZero), 0);
}
