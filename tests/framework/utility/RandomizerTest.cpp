/*
 * Checks NumberRange, which tests and lists whole numbers between two bounds, and Randomizer,
 * which draws each number of a range once until it is reset.
 */
#include "framework/utility/Randomizer.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::ThrowsMessage;
using testing::UnorderedElementsAre;

namespace {

TEST(NumberRange, KnowsWhatLiesInIt) {
  using enum NumberRange::ComparisonMethod;
  const NumberRange range(2, 5);
  EXPECT_TRUE(range.Verify(2) && range.Verify(5) && range.Verify(2, EqMinOnly) && range.Verify(5, EqMaxOnly));
  EXPECT_FALSE(range.Verify(5, EqMinOnly) || range.Verify(2, EqMaxOnly) || range.Verify(2, EqNone));
  EXPECT_EQ(range.ToString(), "[2-5]");
  const NumberRange reversed(5, 2);
  EXPECT_THAT(reversed.GetArray(), ElementsAre(2, 3, 4, 5));
  // GetArray sorts the bounds, but Verify takes them as given, and no number is both at least 5
  // and at most 2.
  EXPECT_FALSE(reversed.Verify(3));
  EXPECT_THAT([] { NumberRange(5, 5); },
              ThrowsMessage<std::invalid_argument>("Minimum and maximum cannot be equal!"));
}

TEST(Randomizer, DrawsEachNumberOnce) {
  Randomizer numbers(1, 3);
  for (int round = 0; round < 2; ++round) {
    EXPECT_EQ(numbers.NumbersLeft(), 3);
    const std::vector drawn{numbers.GetRandom(), numbers.GetRandom(), numbers.GetRandom()};
    EXPECT_THAT(drawn, UnorderedElementsAre(1, 2, 3));
    EXPECT_THAT(
        [&] { numbers.GetRandom(); },
        ThrowsMessage<std::out_of_range>("You have generated all numbers between min and max, call reset "
                                         "if you want to begin again.(1,3)"));
    // With true, an exhausted range starts again instead of throwing.
    numbers.GetRandom(true);
    for (int i = 0; i < 20; ++i) {
      const int last = numbers.LastNumber();
      // GetSemi may repeat numbers, but not the one drawn just before.
      EXPECT_NE(numbers.GetSemi(), last);
    }
    numbers.Reset();
  }
  Randomizer single(4, 4);
  // A range of one number has no alternative, so GetSemi returns 4 twice.
  EXPECT_EQ(single.GetSemi() + single.GetSemi(), 8);
}

TEST(Randomizer, NormalizesFloats) {
  // The value is multiplied by ten for each decimal and made whole: 314.159 becomes 314.
  EXPECT_EQ(Randomizer::NormalizeFloat(3.14159f, 2), 314);
  EXPECT_EQ(Randomizer::NormalizeFloat(2.5f, 3), 2500);
  EXPECT_EQ(Randomizer::NormalizeFloat(7, 2), 700);
}

}  // namespace
