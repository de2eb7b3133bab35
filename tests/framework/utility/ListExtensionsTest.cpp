/*
 * Checks removal that fills the gap with the last element, which does not keep the order, and
 * shuffling that depends only on the seed.
 */
#include "framework/utility/ListExtensions.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::UnorderedElementsAre;

namespace {

TEST(ListExtensions, RemoveBySwap) {
  std::vector<std::string> list{"a", "b", "c", "d"};
  RemoveBySwap(list, 1);
  EXPECT_THAT(list, ElementsAre("a", "d", "c"));
  RemoveBySwap(list, 2);
  EXPECT_THAT(list, ElementsAre("a", "d"));
  // An index equal to the size is refused and the list stays as it was.
  EXPECT_THROW(RemoveBySwap(list, 2), std::out_of_range);
  EXPECT_EQ(list.size(), 2u);
}

TEST(ListExtensions, ShuffleTheSameWayForOneSeed) {
  std::vector<int> list{1, 2, 3, 4, 5, 6, 7, 8};
  std::vector<int> again = list, other = list;
  Shuffle(list, 7);
  Shuffle(again, 7);
  Shuffle(other, 8);
  EXPECT_EQ(list, again);
  EXPECT_NE(list, other);
  EXPECT_THAT(list, UnorderedElementsAre(1, 2, 3, 4, 5, 6, 7, 8));
}

}  // namespace
