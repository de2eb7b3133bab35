/*
 * Checks the plane transform Affine2: the order of its steps, its product, and an inverse that
 * stays finite even where a scale is 0.
 */
#include "engine/maths/Affine.h"

#include <gtest/gtest.h>

namespace {

Affine2 Placed(Vector2 position, float degrees, Vector2 scale) {
  return Affine2::From(position, Quaternion::Euler(0, 0, degrees), scale);
}

}  // namespace

TEST(Affine, ScalesThenTurnsThenMoves) {
  const Affine2 place = Placed({10, 0}, 90, {2, 3});
  // {1, 1} is scaled to {2, 3}, turned to {-3, 2} and moved to {7, 2}. A direction skips the move.
  EXPECT_EQ(place.Point({1, 1}), (Vector2{7, 2}));
  EXPECT_EQ(place.Direction({1, 0}), (Vector2{0, 2}));
  // The right factor acts first: {7, 2} is mirrored to {-7, 2}, then moved up to {-7, 7}.
  const Affine2 mirrored = Placed({0, 5}, 0, {-1, 1}) * place;
  EXPECT_EQ(mirrored.Point({1, 1}), (Vector2{-7, 7}));
}

TEST(Affine, InverseLeadsBack) {
  const Affine2 places[] = {Placed({3, -4}, 30, {2, 0.5f}), Placed({1, 1}, 200, {-1, 1e-3f}),
                            Placed({1, 2}, 45, {1, 3}) * Placed({5, 6}, 10, {-2, 1})};
  for (const Affine2& place : places) {
    const Vector2 back = place.Inverse().Point(place.Point({7, -8}));
    // The margin is wide because undoing a scale of 1e-3 enlarges rounding errors a thousandfold.
    EXPECT_LT(Distance(back, Vector2{7, -8}), 5e-3f) << back.x << " " << back.y;
  }
}

TEST(Affine, AnAxisOfScale0ConvertsTo0) {
  const Vector2 origin{3, 4};
  // {9, 10} lies {6, 6} from the origin. The flat axis gives 0 and the other 6 / 2 = 3.
  EXPECT_EQ(Placed(origin, 0, {0, 2}).Inverse().Point({9, 10}), (Vector2{0, 3}));
  EXPECT_EQ(Placed(origin, 90, {2, 0}).Inverse().Point({9, 10}), (Vector2{3, 0}));
  EXPECT_EQ(Placed(origin, 30, {0, 0}).Inverse().Point({9, 10}), Vector2::kZero);

  // Also when a turned child shares the flatness of its parent, or something shrinks on its way to 0.
  const Affine2 child = Placed({1, 1}, 20, {2, 0}) * Placed({1, 0}, 30, {1, 1});
  for (const Affine2& flat : {child, Placed(origin, 10, {1e-30f, 1e-30f}), Placed(origin, 10, {1, 1e-30f})}) {
    const Vector2 point = flat.Inverse().Point({1e4f, -1e4f});
    // Dividing 1e4 by 1e-30 would give 1e34, whose square is too large for a float.
    EXPECT_TRUE(std::isfinite(point.SquaredLength())) << point.x << " " << point.y;
    EXPECT_LT(point.Length(), 1e5f);
  }
}
