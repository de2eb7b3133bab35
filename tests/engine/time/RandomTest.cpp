/*
 * Draws many numbers and compares the set of results with the full expected set, so both a missing
 * value and a stray one fail. RandomNumbers is seeded by its constructor and Random by a call to
 * Seed. The tests that draw through Random finish with GameState::End().
 */
#include "engine/time/Random.h"

#include <gmock/gmock.h>

#include <set>

#include "engine/time/PerGame.h"

using testing::ElementsAre;

namespace {

TEST(RandomTest, CountsOneEndOfAnIntegerRangeAndBothOfAFloatRange) {
  const struct {
    // The first end is counted and the second is not, even when the range runs down: 5 to 2 gives
    // 5, 4 and 3. Equal ends give that one number instead of an empty range.
    int a, b;
    std::set<int> expected;
  } cases[] = {{0, 3, {0, 1, 2}}, {-2, 1, {-2, -1, 0}}, {5, 5, {5}}, {5, 2, {5, 4, 3}}, {0, 1, {0}}};
  RandomNumbers numbers(0);
  for (const auto& [a, b, expected] : cases) {
    std::set<int> seen;
    for (int i = 0; i < 200; ++i) seen.insert(numbers.Range(a, b));
    EXPECT_EQ(seen, expected) << a << " to " << b;
  }
  for (int i = 0; i < 1000; ++i) {
    const float number = numbers.Range(3.0f, -1.0f);
    EXPECT_TRUE(number >= -1 && number <= 3) << number;
  }
  EXPECT_EQ(numbers.Range(0.1f, 0.1f), 0.1f);
}

TEST(RandomTest, PicksOneOfAList) {
  const std::vector<int> numbers{3, 4, 5};
  std::set<int> seen;
  for (int i = 0; i < 100; ++i) seen.insert(*Random::Pick(numbers));
  EXPECT_THAT(seen, ElementsAre(3, 4, 5));
  int one = 7;
  const std::vector<int*> known{&one};
  EXPECT_EQ(Random::Pick(known), &one);
  const std::vector<int*> none;
  EXPECT_EQ(Random::Pick(none), nullptr);
  GameState::End();
}

// Saves and promotion variants lean on these numbers: they must never change.
TEST(RandomTest, GivesTheSameNumbersForTheSameSeedForEver) {
  RandomNumbers numbers(1234);
  // Three exact draws in a row pin down both the generator and how a draw is mapped to the range.
  EXPECT_THAT((std::vector{numbers.Range(0, 1000), numbers.Range(0, 1000), numbers.Range(0, 1000)}),
              ElementsAre(730, 592, 202));
  Random::Seed(1234);
  RandomNumbers same(1234);
  EXPECT_EQ(Random::Value(), same.Value());
  EXPECT_EQ(Random::Range(0, 1000), same.Range(0, 1000));
  GameState::End();
}

}  // namespace
