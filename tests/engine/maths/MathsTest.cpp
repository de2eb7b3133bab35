/*
 * Checks the number helpers at their edges: halves, empty ranges, negative input and angles across
 * 360.
 */
#include "engine/maths/Maths.h"

#include <gtest/gtest.h>

TEST(Maths, RoundsHalvesToTheEvenNeighbour) {
  const std::pair<float, int> cases[] = {{0.5f, 0},  {1.5f, 2},   {2.5f, 2},  {2.51f, 3},
                                         {-0.5f, 0}, {-1.5f, -2}, {-2.5f, -2}};
  for (const auto& [value, rounded] : cases) {
    EXPECT_EQ(RoundToInt(value), rounded) << value;
    EXPECT_EQ(Round(value), rounded) << value;
  }
}

TEST(Maths, ApproximatelyGrowsWithTheNumbers) {
  EXPECT_TRUE(Approximately(0.1f + 0.2f, 0.3f));
  EXPECT_TRUE(Approximately(1e6f, 1e6f + 0.5f));
  // The tolerance grows with the numbers: 0.5 is nothing beside a million, but 0.00001 counts
  // beside 1.
  EXPECT_FALSE(Approximately(1, 1.00001f));
  EXPECT_TRUE(Approximately(0, 0));
  EXPECT_FALSE(Approximately(0, 1e-30f));
}

TEST(Maths, BlendsStayBetweenTheirEnds) {
  EXPECT_EQ(Lerp(2, 4, 1.5f), 4);
  EXPECT_EQ(Lerp(2, 4, -1), 2);
  EXPECT_EQ(InverseLerp(4, 2, 3.5f), 0.25f);
  EXPECT_EQ(InverseLerp(2, 4, 9), 1);
  // An empty range answers 0 instead of dividing by 0.
  EXPECT_EQ(InverseLerp(3, 3, 5), 0);
  EXPECT_EQ(SmoothStep(0, 10, 0.25f), 1.5625f);
}

TEST(Maths, MoveTowardsLandsExactly) {
  float value = 0;
  // Three steps reach about -0.9, and the fourth stops at -1 exactly. A negative step, as below,
  // leads away from the target.
  for (int i = 0; i < 4; i++) value = MoveTowards(value, -1, 0.3f);
  EXPECT_EQ(value, -1);
  EXPECT_EQ(MoveTowards(0, 1, -0.5f), -0.5f);
}

TEST(Maths, RepeatsBelowZeroToo) {
  EXPECT_EQ(Repeat(5.5f, 2), 1.5f);
  EXPECT_EQ(Repeat(-0.5f, 2), 1.5f);
  EXPECT_EQ(Repeat(3, 0), 0);
  // Past the end it turns round: 2.5 becomes 4 - 2.5 = 1.5.
  EXPECT_EQ(BackAndForth(2.5f, 2), 1.5f);
  EXPECT_EQ(BackAndForth(-0.5f, 2), 0.5f);
}

TEST(Maths, AnglesGoTheShorterWayRound) {
  EXPECT_EQ(DeltaAngle(350, 10), 20);
  EXPECT_EQ(DeltaAngle(10, -10), -20);
  // 900 is two full turns and 180, and a half turn counts as positive.
  EXPECT_EQ(DeltaAngle(0, 900), 180);
  EXPECT_EQ(LerpAngle(350, 10, 0.25f), 355);
}
