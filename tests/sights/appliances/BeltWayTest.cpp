#include "sights/appliances/BeltWay.h"

#include <gtest/gtest.h>

#include <vector>

namespace {

TEST(BeltWay, FindsTheLegBelowAThing) {
  struct Case {
    const char* what;
    std::vector<Vector2> points;
    Vector2 from;
    int previous, next;
    Vector2 point;
    int orderedAs;
  };
  const std::vector<Vector2> square{{0, 0}, {4, 0}, {4, 4}, {0, 4}};
  const Case cases[] = {
      {"on the way to the next point", square, {1, 0.5f}, 0, 1, {1, 0}, 1},
      {"on the way from the point before", square, {3, 0.5f}, 0, 1, {3, 0}, 0},
      {"back from the last to the first", square, {0, 1}, 3, 0, {0, 1}, 3},
      {"beyond a corner, as far from both legs", square, {5, -1}, 0, 1, {4, 0}, 0},
      {"as far from two points: the first one", square, {2, 1}, 0, 1, {2, 0}, 1},
      {"up a slope", {{0, 0}, {4, 4}}, {1, 0}, 1, 0, {0.5f, 0.5f}, 1},
      {"all points in one place", {{1, 1}, {1, 1}}, {0, 0}, 1, 0, {1, 1}, 1},
      {"a single point", {{1, 1}}, {0, 0}, 0, 0, {1, 1}, 0},
  };
  for (const Case& one : cases) {
    const auto place = BeltWay::Find(one.points, one.from);
    ASSERT_TRUE(place) << one.what;
    EXPECT_EQ(place->previous, one.previous) << one.what;
    EXPECT_EQ(place->next, one.next) << one.what;
    EXPECT_EQ(place->point, one.point) << one.what;
    EXPECT_EQ(place->orderedAs, one.orderedAs) << one.what;
  }
  EXPECT_FALSE(BeltWay::Find(square, {-100, 0})) << "too far away";
  EXPECT_FALSE(BeltWay::Find({}, {}));
}

}  // namespace
