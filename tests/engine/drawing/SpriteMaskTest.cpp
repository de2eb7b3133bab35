/*
 * Lays masks over or beside cloth and tea and checks which pixels remain. The ring is compared
 * over the whole screen, because its hole and its outer edge both have to cut. The group test then
 * narrows what a mask reaches, first by its range of orders and then by taking the tea out of the
 * group.
 */
#include "engine/drawing/SpriteMask.h"

#include "engine/drawing/Outline.h"
#include "engine/drawing/SortingGroup.h"
#include "tests/engine/drawing/Stage.h"

namespace {

class SpriteMaskTest : public Stage {};

TEST_F(SpriteMaskTest, CutsAlongItsOutline) {
  // A ring of 4 units, its hole has 2.
  Texture2D* texture = Texture2D::Create(80, 80);
  for (int y = 0; y < 80; ++y) {
    for (int x = 0; x < 80; ++x) {
      const float distance = Vector2{float(x) - 39.5f, float(y) - 39.5f}.Length();
      if (distance > 20 && distance < 40) texture->SetPixel(x, y, kWhite);
    }
  }
  auto* mask = SceneObject::Create("mask")->Add<SpriteMask>();
  mask->sprite = Sprite::Create(texture, {0, 0, 80, 80}, {0.5f, 0.5f}, 20);
  // Mirroring reverses the direction in which the outline runs, and the hole must still be a hole.
  // The ring is symmetrical, so the expected picture stays the same.
  mask->transform->SetLocalScale({-1, 1, 1});
  SpriteRenderer* cloth = Add("cloth", kRed);
  cloth->transform->SetLocalScale({5, 5, 1});
  for (const auto interaction : {MaskInteraction::VisibleInside, MaskInteraction::VisibleOutside}) {
    cloth->maskInteraction = interaction;
    const Bitmap image = Drawing::Screenshot();
    for (int y = 0; y < 100; ++y) {
      for (int x = 0; x < 100; ++x) {
        const float distance = Vector2{float(x) - 49.5f, float(y) - 49.5f}.Length();
        if (std::abs(distance - 10) < 1.5f || std::abs(distance - 20) < 1.5f) continue;  // the edge itself
        const bool isInRing = distance > 10 && distance < 20;
        // At distance 5, in the hole, isInRing is false: black for VisibleInside and red for
        // VisibleOutside.
        const bool isSeen = isInRing == (interaction == MaskInteraction::VisibleInside);
        ASSERT_EQ(image.Row(y)[x], isSeen ? kRed : kBlack) << x << ", " << y;
      }
    }
  }
}

TEST_F(SpriteMaskTest, ACutoffThatIsNoNumberCutsWhatIsClear) {
  const Sprite* square = Square(kWhite, Color32(0, 0, 0, 0));
  // NaN is neither less nor greater than any alpha, so without care a cutoff of NaN would treat
  // all pixels alike. It has to count as 0.
  EXPECT_EQ(OutlineOf(*square, NAN).size(), OutlineOf(*square, 0).size());
}

TEST_F(SpriteMaskTest, ReachesWhatIsDrawnInItsGroup) {
  auto* cup = SceneObject::Create("cup")->Add<SortingGroup>();
  SpriteRenderer* tea = Add("tea", kRed, cup->transform);
  tea->maskInteraction = MaskInteraction::VisibleInside;
  auto* mask = SceneObject::Create("mask", cup->transform)->Add<SpriteMask>();
  mask->sprite = Square(kWhite, Color32(0, 0, 0, 0));
  EXPECT_EQ(Seen({-0.5f, 0}), kRed);
  EXPECT_EQ(Seen({0.5f, 0}), kBlack);
  mask->isCustomRangeActive = true;
  EXPECT_EQ(Seen({-0.5f, 0}), kBlack) << "the range ends at order 0 and begins behind it";
  // The back order itself is left out: 0 to 0 holds nothing, while -1 to 0 holds the tea's order
  // 0.
  mask->backSortingOrder = -1;
  EXPECT_EQ(Seen({-0.5f, 0}), kRed);
  tea->transform->SetParent(nullptr);
  EXPECT_EQ(Seen({-0.5f, 0}), kBlack) << "no mask reaches it";
  tea->maskInteraction = MaskInteraction::VisibleOutside;
  EXPECT_EQ(Seen({-0.5f, 0}), kRed);
}

}  // namespace
