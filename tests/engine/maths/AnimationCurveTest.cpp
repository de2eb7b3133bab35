/*
 * Checks curves through keys that hold a time, a value and the slopes on both sides: between the
 * keys, outside them under each wrap mode, and with weights. Most expected numbers can be worked
 * out by hand from the cubic between two keys.
 */
#include "engine/maths/AnimationCurve.h"

#include <gtest/gtest.h>

#include <limits>

TEST(AnimationCurve, ReadyMadeOnes) {
  EXPECT_FLOAT_EQ(AnimationCurve::Linear(1, 10, 3, 20).Evaluate(1.5f), 12.5f);
  // The ease is 3u² - 2u³, so 0.1875 - 0.03125 = 0.15625 at u = 0.25.
  EXPECT_FLOAT_EQ(AnimationCurve::EaseInOut().Evaluate(0.25f), 0.15625f);
  EXPECT_EQ(AnimationCurve::Constant(0.7f).Evaluate(0.3f), 0.7f);
  EXPECT_EQ(AnimationCurve{}.Evaluate(0.5f), 0);
}

TEST(AnimationCurve, WrapsBeforeAndAfterItsKeys) {
  struct {
    WrapMode mode;
    float before, after;  // at 0.5 and 3.5 of a curve from 1 to 3
  } cases[] = {
      {WrapMode::Default, 10, 30}, {WrapMode::Once, 10, 30},     {WrapMode::Clamp, 10, 30},
      {WrapMode::Loop, 25, 15},    {WrapMode::PingPong, 15, 25},
  };
  for (const auto& [mode, before, after] : cases) {
    AnimationCurve curve = AnimationCurve::Linear(1, 10, 3, 30);
    curve.preWrapMode = mode;
    EXPECT_FLOAT_EQ(curve.Evaluate(0.5f), before);
    // Only the mode before the keys is set so far, so the end still holds 30.
    EXPECT_FLOAT_EQ(curve.Evaluate(3.5f), 30);
    curve.postWrapMode = mode;
    EXPECT_FLOAT_EQ(curve.Evaluate(3.5f), after);
    // The last key itself belongs to the curve and is not wrapped to the start.
    EXPECT_FLOAT_EQ(curve.Evaluate(3), 30);
  }
}

TEST(AnimationCurve, TangentsLeadBeyondTheKeys) {
  const AnimationCurve arc{{{0, 0, -5, -5}, {1, 1, 1, 1}}};
  // The slope -5 leaving the first key is weighted by u³ - 2u² + u = 0.140625, the slope 1
  // entering the second by u³ - u² = -0.046875.
  EXPECT_FLOAT_EQ(arc.Evaluate(0.25f), 0.15625f - 5 * 0.140625f - 0.046875f);
  EXPECT_EQ(arc.Evaluate(1), 1);

  const float infinity = std::numeric_limits<float>::infinity();
  // An infinite slope on either side of a stretch holds the earlier value until the next key is
  // reached.
  const AnimationCurve steps{{{0, 1, 0, infinity}, {1, 2, 0, 0}, {2, 3, infinity, 0}}};
  EXPECT_EQ(steps.Evaluate(0.99f), 1);
  EXPECT_EQ(steps.Evaluate(1), 2);
  EXPECT_EQ(steps.Evaluate(1.99f), 2);
  EXPECT_EQ(steps.Evaluate(2), 3);
}

TEST(AnimationCurve, WeightsCountOnlyWhereTheKeySaysSo) {
  // The weights are set but no mode uses them yet, so the curve is still the plain ease.
  AnimationCurve curve{{{0, 0, 0, 0, 0, 0.9f}, {1, 1, 0, 0, 0.9f, 0}}};
  const float plain = AnimationCurve::EaseInOut().Evaluate(0.25f);
  EXPECT_FLOAT_EQ(curve.Evaluate(0.25f), plain);
  curve.keyframes[0].weightedMode = WeightedMode::In;  // the side where no neighbour is
  EXPECT_FLOAT_EQ(curve.Evaluate(0.25f), plain);

  // Both pull: at u = 0.1 the time is 3 * 0.81 * 0.1 * 0.9 + 3 * 0.9 * 0.01 * 0.1 + 0.001, the value 0.028.
  curve.keyframes[0].weightedMode = WeightedMode::Out;
  // The weights of 0.9 now put the inner control points at times 0.9 and 1 - 0.9 = 0.1, the
  // factors used above.
  curve.keyframes[1].weightedMode = WeightedMode::Both;
  EXPECT_NEAR(curve.Evaluate(0.2224f), 0.028f, 1e-5f);
  EXPECT_NEAR(curve.Evaluate(0.5f), 0.5f, 1e-5f);
}

TEST(AnimationCurve, KeysAreAddedByTime) {
  AnimationCurve curve;
  EXPECT_TRUE(curve.AddKey({2, 20}));
  EXPECT_TRUE(curve.AddKey({0, 0}));
  EXPECT_TRUE(curve.AddKey({1, 10}));
  // A time that is already taken is refused, and the old value 10 stays.
  EXPECT_FALSE(curve.AddKey({1, 99}));
  ASSERT_EQ(curve.keyframes.size(), 3u);
  EXPECT_EQ(curve.Evaluate(1), 10);
  EXPECT_EQ(curve.Evaluate(3), 20);
}
