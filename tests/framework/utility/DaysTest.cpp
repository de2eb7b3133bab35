/*
 * Checks that a day counts as passed unless the last date is today or tomorrow.
 */
#include "framework/utility/Days.h"

#include <gtest/gtest.h>

namespace {

TEST(Days, ADateOfAWrongClockKeepsNobodyWaiting) {
  constexpr int kToday = 20'000;
  // The extreme values would overflow a plain int subtraction from or by today, yet must count as
  // passed.
  const struct {
    int last;
    bool hasPassed;
  } cases[] = {{0, true},          {kToday - 1, true},
               {kToday, false},    {kToday + 1, false},
               {kToday + 2, true}, {std::numeric_limits<int>::min(), true},
               {kToday + 9, true}, {std::numeric_limits<int>::max(), true}};
  for (const auto& [last, hasPassed] : cases) EXPECT_EQ(Days::HasPassed(last, kToday), hasPassed) << last;
}

}  // namespace
