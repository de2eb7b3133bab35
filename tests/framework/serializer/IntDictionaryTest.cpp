/*
 * Fills, overwrites and thins out an IntDictionary against a known set of squares, then times
 * NonZeroIntSet on evenly spaced numbers.
 */
#include <gmock/gmock.h>

#include <ctime>

#include "framework/serializer/IntDictionary.h"

namespace {

TEST(IntDictionary, FindsWhatItHoldsWhileItGrowsAndShrinks) {
  IntDictionary<int> squares;
  // None of these is 0, which Insert refuses: 500'000'000 is no multiple of 65'537.
  const auto key = [](int i) { return i * 65'537 - 500'000'000; };
  for (int i = 1; i <= 10'000; ++i) EXPECT_TRUE(squares.Insert(key(i), i * i).second);
  EXPECT_FALSE(squares.Insert(key(7), 0).second);
  EXPECT_EQ(*squares.Find(key(7)), 49);
  squares.Set(key(7), 50);
  squares.RemoveItems([](int, int square) { return square % 2 == 1; });
  // The 5'000 even squares, and key(7), whose 49 became 50.
  EXPECT_EQ(squares.Count(), 5'001u);
  for (int i = 1; i <= 10'000; ++i) {
    const int* square = squares.Find(key(i));
    if (i == 7 || i % 2 == 0) {
      ASSERT_TRUE(square) << i;
      EXPECT_EQ(*square, i == 7 ? 50 : i * i);
    } else {
      EXPECT_FALSE(square) << i;
    }
  }
  EXPECT_FALSE(squares.Find(0));
  EXPECT_THROW(squares.Insert(0, 1), std::out_of_range);
}

// Damaged and crafted files hold whatever numbers they like.
TEST(IntDictionary, TakesAnyNumbersInNoTime) {
  const std::clock_t start = std::clock();
  for (const int step : {1, 65'535, 65'536, 65'537}) {
    NonZeroIntSet numbers;
    // The largest, 32'767 * 65'537 = 2'147'450'879, still fits an int.
    for (int i = 1; i < 32'768; ++i) numbers.Insert(i * step);
    EXPECT_EQ(numbers.Count(), 32'767u);
  }
  EXPECT_LT(std::clock() - start, CLOCKS_PER_SEC);
}

}  // namespace
