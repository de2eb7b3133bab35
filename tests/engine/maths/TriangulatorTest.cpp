/*
 * Checks that outlines given in either direction are cut into index triples that run clockwise,
 * that too few or collinear points give nothing, and that a concave star is covered by exactly its
 * own area.
 */
#include "engine/maths/Triangulator.h"

#include <gmock/gmock.h>

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

using Points = std::vector<Vector2>;

TEST(Triangulator, CutsOutlinesClockwise) {
  EXPECT_THAT(Triangulate(Points{{0, 0}, {1, 0}}), IsEmpty());
  EXPECT_THAT(Triangulate(Points{{0, 0}, {1, 0}, {2, 0}}), IsEmpty());
  EXPECT_THAT(Triangulate(Points{{0, 0}, {1, 0}, {0, 1}}), ElementsAre(1, 0, 2));
  EXPECT_THAT(Triangulate(Points{{0, 0}, {0, 1}, {1, 0}}), ElementsAre(1, 2, 0));
  EXPECT_THAT(Triangulate(Points{{0, 0}, {1, 0}, {1, 1}, {0, 1}}), ElementsAre(3, 2, 1, 1, 0, 3));
  EXPECT_THAT(Triangulate(Points{{0, 0}, {0, 1}, {1, 1}, {1, 0}}), ElementsAre(0, 1, 2, 2, 3, 0));
  // The repeated last point counts as no corner: four remain, which give two triangles of three
  // indices.
  EXPECT_EQ(Triangulate(Points{{0, 0}, {1, 0}, {1, 1}, {0, 1}, {0, 0}}).size(), 6u) << "closed by hand";
}

TEST(Triangulator, FillsAStarAndNothingElse) {
  Points star;
  for (int i = 0; i < 10; ++i) {
    // Radius 1 and 0.4 take turns, so every second corner is a notch.
    const float angle = float(i) * 36 * kRadiansPerDegree, radius = i % 2 ? 0.4f : 1;
    star.push_back({radius * std::cos(angle), radius * std::sin(angle)});
  }
  float outline = 0, filled = 0;
  for (std::size_t i = 0; i < star.size(); ++i) outline += Cross(star[i], star[(i + 1) % star.size()]) / 2;
  const std::vector<int> triangles = Triangulate(star);
  // Ten corners give 10 - 2 = 8 triangles.
  ASSERT_EQ(triangles.size(), 3 * 8u);
  for (std::size_t i = 0; i < triangles.size(); i += 3) {
    const Vector2 a = star[triangles[i]], b = star[triangles[i + 1]], c = star[triangles[i + 2]];
    EXPECT_LT(Cross(b - a, c - a), 0) << "clockwise";
    // The cross product of a clockwise triangle is negative, so subtracting sums up a positive
    // area, comparable to that of the counterclockwise outline.
    filled -= Cross(b - a, c - a) / 2;
  }
  EXPECT_NEAR(filled, outline, 1e-5f);
}

}  // namespace
