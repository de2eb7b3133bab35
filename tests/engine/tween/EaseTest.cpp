/*
 * Samples the easing curves at chosen times and compares the results with known values. Numbers
 * are cast to Ease throughout, because what is checked is the meaning of the stored number and not
 * of the enum name. One test looks for leaps at the ends and in the middle, one pins exact values,
 * and one measures how far a curve passes its goal.
 */
#include "engine/tween/Ease.h"

#include <gtest/gtest.h>

namespace {

constexpr int kLastEase = 35;

TEST(EaseTest, EveryNumberLeadsFromStartToEnd) {
  for (int number = 0; number <= kLastEase; ++number) {
    const Ease ease = static_cast<Ease>(number);
    EXPECT_EQ(Evaluate(ease, 0), 0) << number;
    EXPECT_EQ(Evaluate(ease, 1), 1) << number;
    // The tolerance leaves room for steep curves: number 21 follows a circle and is already at
    // about 0.0141 here, the root of 1 - 0.9999 * 0.9999.
    EXPECT_NEAR(Evaluate(ease, 0.0001f), 0, 0.02f) << number << " starts with a leap";
    EXPECT_NEAR(Evaluate(ease, 0.9999f), 1, 0.02f) << number << " ends with a leap";
    EXPECT_NEAR(Evaluate(ease, 0.49999f), Evaluate(ease, 0.50001f), 0.01f)
        << number << " leaps in the middle";
  }
}

// Values that files rely on by number, taken from the usual formulas.
TEST(EaseTest, NumbersMeanWhatFilesExpect) {
  // Numbers outside the enum count too: 99 and -1 give 0.75 at half time, the same as number 0.
  // The time 1 / 2.75 for number 30 is where two arcs of the bounce meet.
  const struct {
    int number;
    float t, value;
  } cases[] = {
      {0, 0.5f, 0.75f},      {1, 0.3f, 0.3f},       {2, 0.5f, 0.29289f},  {3, 0.5f, 0.70711f},
      {4, 0.25f, 0.14645f},  {5, 0.5f, 0.25f},      {6, 0.5f, 0.75f},     {7, 0.25f, 0.125f},
      {8, 0.5f, 0.125f},     {9, 0.5f, 0.875f},     {10, 0.75f, 0.9375f}, {11, 0.5f, 0.0625f},
      {14, 0.5f, 0.03125f},  {17, 0.5f, 0.03125f},  {20, 0.6f, 0.2f},     {21, 0.4f, 0.8f},
      {26, 0.5f, -0.0877f},  {27, 0.5f, 1.0877f},   {30, 1 / 2.75f, 1},   {30, 0.5f, 0.765625f},
      {29, 0.5f, 0.234375f}, {32, 0.25f, 0.125f},   {33, 0.5f, 0.25f},    {34, 0.5f, 0.75f},
      {35, 0.25f, 0.125f},   {24, 0.15f, 1.35355f}, {99, 0.5f, 0.75f},    {-1, 0.5f, 0.75f},
  };
  for (const auto& [number, t, value] : cases) {
    EXPECT_NEAR(Evaluate(static_cast<Ease>(number), t), value, 1e-4f) << number;
  }
}

TEST(EaseTest, OvershootLeadsFurther) {
  // Returns the highest of about a hundred samples, so a result above 1 tells how far the curve
  // passes its goal.
  const auto furthest = [](Ease ease, float overshoot) {
    float value = 0;
    for (float t = 0; t <= 1; t += 0.01f) value = std::max(value, Evaluate(ease, t, overshoot));
    return value;
  };
  EXPECT_EQ(furthest(Ease::OutBack, 0), 1);
  EXPECT_NEAR(furthest(Ease::OutBack, kOvershoot), 1.1f, 0.01f);
  EXPECT_GT(furthest(Ease::OutBack, 3), 1.2f);
  // An elastic curve passes its goal even without overshoot; larger values only add to it.
  EXPECT_NEAR(furthest(Ease::OutElastic, 0), 1.37f, 0.01f);
  EXPECT_GT(furthest(Ease::OutElastic, 3), 1.45f);
}

}  // namespace
