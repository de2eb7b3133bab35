/*
 * Compares sprites that differ in a single dot each, to find out which part the chosen corner
 * looks at. Every corner is tried with every dot, and the colours may differ only where the two
 * belong together.
 */
#include "town/things/SpriteCompare.h"

#include <gtest/gtest.h>

#include "tests/TestGame.h"

namespace {

constexpr Color32 kInk{10, 20, 30, 255};

// 20 wide and 10 high, in the upper right part of a larger picture. Rows count from the top.
Sprite* WithDotAt(int row, int column) {
  Texture2D* texture = Texture2D::Create(40, 30);
  // Pixel rows count from the bottom. The sprite covers rows 20 to 29, so its row 0, column 0 is
  // pixel (20, 29).
  texture->SetPixel(20 + column, 29 - row, kInk);
  return Sprite::Create(texture, {20, 20, 20, 10});
}

TEST(SpriteCompare, LooksWhereItsCornerSays) {
  TestGame game{{.content = "content"}};
  SpriteCompare* compare = SceneObject::Create("compare")->Add<SpriteCompare>();
  using enum SpriteCompare::Corner;
  const struct {
    SpriteCompare::Corner corner;
    int row, column;
  } cases[] = {
      {TopLeft, 0, 0}, {TopRight, 2, 19}, {BottomLeft, 9, 2}, {BottomRight, 7, 17}, {Centerish, 5, 10}};
  for (const auto& seen : cases) {
    compare->SetSamplingCorner(seen.corner);
    for (const auto& dot : cases) {
      Sprite* one = WithDotAt(dot.row, dot.column);
      // Its dot must lie outside all windows, otherwise it would make a difference by itself.
      Sprite* other = WithDotAt(4, 5);  // where no window is
      ASSERT_TRUE(compare->CompareDimensions(one, other));
      EXPECT_EQ(compare->CompareColors(one, other), seen.corner != dot.corner)
          << "corner " << int(seen.corner) << ", dot in corner " << int(dot.corner);
    }
  }
  // 20 by 10 against 10 by 20: equal areas are not enough.
  EXPECT_FALSE(compare->CompareDimensions(WithDotAt(0, 0), Sprite::Create(Texture2D::Create(10, 20))));
}

}  // namespace
