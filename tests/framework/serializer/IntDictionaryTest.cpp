#include <gmock/gmock.h>

#include "framework/serializer/IntDictionary.h"

using namespace FastSerializer;

namespace {

TEST(IntDictionary, FindsWhatItHoldsWhileItGrowsAndShrinks) {
  IntDictionary<int> squares;
  // Steps of 65537 meet in the same places.
  const auto key = [](int i) { return i * 65'537 - 500'000'000; };
  for (int i = 1; i <= 10'000; ++i) EXPECT_TRUE(squares.Insert(key(i), i * i).second);
  EXPECT_FALSE(squares.Insert(key(7), 0).second);
  EXPECT_EQ(*squares.Find(key(7)), 49);
  squares.Set(key(7), 50);
  squares.RemoveItems([](int, int square) { return square % 2 == 1; });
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

}  // namespace
