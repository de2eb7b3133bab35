/*
 * Checks the edge rules of two box types: a Rect leaves out its right edge, so that neighbours do
 * not share it, while a Bounds contains its whole surface.
 */
#include "engine/maths/Rect.h"

#include <gtest/gtest.h>

TEST(Rect, NeighboursShareNoPoint) {
  const Rect left{0, 0, 2, 1}, right{2, 0, 2, 1};
  EXPECT_FALSE(left.Contains({2, 0.5f}));
  EXPECT_TRUE(right.Contains({2, 0.5f}));
  EXPECT_FALSE(left.Overlaps(right));
  EXPECT_TRUE(left.Overlaps({1.9f, 0.9f, 5, 5}));
}

TEST(Bounds, SurfaceBelongsToTheBox) {
  Bounds box{{1, 1, 0}, {1, 1, 0}};
  EXPECT_TRUE(box.Contains(box.Min()) && box.Contains(box.Max()));
  EXPECT_FALSE(box.Contains({1, 1, 0.1f}));
  // The half sizes add up to 2 along x, so centres 2 apart still touch and centres 2.1 apart do
  // not.
  EXPECT_TRUE(box.Intersects({{3, 1, 0}, {1, 1, 1}}));
  EXPECT_FALSE(box.Intersects({{3.1f, 1, 0}, {1, 1, 1}}));

  box.Encapsulate(Vector3{4, -2, 1});
  EXPECT_EQ(box.Min(), (Vector3{0, -2, 0}));
  EXPECT_EQ(box.Max(), (Vector3{4, 2, 1}));
}
