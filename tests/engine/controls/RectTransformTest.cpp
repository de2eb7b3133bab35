/*
 * Checks how anchors, pivot, size and anchored position turn into places. Anchors mark a part of
 * the rectangle above; the size delta is added to the size of that part, and the anchored position
 * leads from it to the pivot. These values stay as they are when the panel changes, while place
 * and size follow it. Local positions are in layout units, Position and Corners in pixels, 2 to a
 * unit until a test resizes the screen.
 */
#include "engine/controls/Rectangles.h"

#include "tests/engine/controls/Screenful.h"

using testing::ElementsAre;

namespace {

class RectTransformTest : public Screenful {
 protected:
  // Hides the inherited Add, which puts sprites in the room.
  RectTransform* Add(const char* name, Transform* above) {
    return SceneObject::Create(name, above)->Add<RectTransform>();
  }
};

TEST_F(RectTransformTest, FollowsTheRectangleAboveIt) {
  RectTransform* panel = Add("panel", canvas->transform);
  RectTransform* corner = Add("corner", panel);
  RectTransform* bar = Add("bar", panel);
  panel->SetSizeDelta({20, 10});
  corner->SetAnchors({1, 1}, {1, 1});
  corner->SetAnchoredPosition({-2, -1});
  bar->SetAnchors({0, 0}, {1, 0.5f});
  bar->SetSizeDelta({-4, 0});
  // The panel's upper right corner is (10, 5), and (-2, -1) from there is (8, 4). The bar spans
  // the full width of 20 less 4, and half of the height of 10.
  EXPECT_EQ(corner->LocalPosition(), Vector3(8, 4, 0));
  EXPECT_EQ(bar->Size(), Vector2(16, 5));

  panel->SetSize({40, 20});
  EXPECT_EQ(corner->LocalPosition(), Vector3(18, 9, 0));
  EXPECT_EQ(corner->Position(), Vector3(50 + 36, 50 + 18, 0)) << "pixels of the screen";
  EXPECT_EQ(bar->Size(), Vector2(36, 10));
  // To be 10 wide in a span of 40 takes a delta of -30.
  bar->SetSize({10, 10});
  EXPECT_EQ(bar->SizeDelta(), Vector2(-30, 0)) << "the anchors stay";

  Screen::SetSize(200, 300);
  FrameLoop::Step();
  // 200 / 50 gives 4 and 300 / 50 gives 6; the smaller counts, so the canvas stays 50 wide and
  // becomes 300 / 4 = 75 high.
  EXPECT_EQ(canvas->ScaleFactor(), 4);
  EXPECT_EQ(static_cast<RectTransform*>(canvas->transform)->Size(), Vector2(50, 75));
  EXPECT_EQ(corner->Position(), Vector3(100 + 72, 150 + 36, 0));
}

// Whatever the anchors are, in a panel of 40 x 20.
TEST_F(RectTransformTest, IsPlacedByTheEdgesAboveIt) {
  using namespace Rectangles;
  RectTransform* panel = Add("panel", canvas->transform);
  panel->SetSizeDelta({40, 20});
  for (const MinMax& anchors : {Anchors::BottomLeft, Anchors::TrueCenter, Anchors::StretchRight}) {
    RectTransform* card = Add("card", panel);
    SetAnchors(*card, anchors);
    const auto area = [&] { return card->AreaIn(panel); };
    // These calls move one edge at a time against the same edge of the panel, with right and up as
    // positive: -20 + 3 = -17, 20 - 1 = 19, 10 - 2 = 8 and -10 + 4 = -6, which makes 36 x 14.
    SetLeft(*card, 3);
    SetRight(*card, -1);
    SetTop(*card, -2);
    SetBottom(*card, 4);
    EXPECT_EQ(area(), Rect(-17, -6, 36, 14));
    card->SetSize({6, 4});
    // Inside distances count inwards: the left edge comes to -20 + 1 = -19 and the top to 10 - 2 =
    // 8, so the bottom is at 4.
    MoveLeftInside(*card, 1);
    MoveTopInside(*card, 2);
    EXPECT_EQ(area(), Rect(-19, 4, 6, 4));
    MoveRightOutside(*card, 0);
    // This puts the middle of the card on the panel's lower edge, so it runs from -12 to -8.
    MoveBottom(*card, 0);
    EXPECT_EQ(area(), Rect(20, -12, 6, 4));
    MoveFrom(*card, Anchors::TopCenter, {1, -1});
    EXPECT_EQ(area().Center(), Vector2(1, 9));
    // The middle (1, 9) is the pixel (52, 68), and 6 x 4 units are 12 x 8 pixels.
    EXPECT_EQ(GetPixelRect(*card), Rect(50 - 4, 50 + 14, 12, 8));
    EXPECT_EQ(GetRootCanvas(*card), canvas);
  }
}

TEST_F(RectTransformTest, OffsetsAndCornersAreOneWithPositionAndSize) {
  RectTransform* card = Add("card", canvas->transform);
  card->SetPivot({0, 1});
  card->SetSizeDelta({10, 6});
  card->SetAnchoredPosition({1, 2});
  // With the pivot at the upper left, the card reaches 10 to the right and 6 down from (1, 2).
  EXPECT_EQ(card->OffsetMin(), Vector2(1, -4));
  EXPECT_EQ(card->OffsetMax(), Vector2(11, 2));
  card->SetOffsetMin({-1, -6});
  card->SetOffsetMax({9, 4});
  EXPECT_EQ(card->AnchoredPosition(), Vector2(-1, 4));
  EXPECT_EQ(card->SizeDelta(), Vector2(10, 10));
  EXPECT_THAT(card->Corners(),
              ElementsAre(Vector3(48, 38, 0), Vector3(48, 58, 0), Vector3(68, 58, 0), Vector3(68, 38, 0)));
  EXPECT_TRUE(card->ContainsScreenPoint({49, 57}));
  EXPECT_FALSE(card->ContainsScreenPoint({49, 59}));
  // Without width it holds no point, not even one on the line it has shrunk to.
  card->SetLocalScale({0, 1, 1});
  EXPECT_FALSE(card->ContainsScreenPoint({48, 57}));
}

// Whoever moves it as an ordinary transform finds that in its anchored position, and the other way round.
TEST_F(RectTransformTest, IsAnOrdinaryTransformToo) {
  RectTransform* panel = Add("panel", canvas->transform);
  RectTransform* star = Add("star", panel);
  star->SetAnchors({1, 0}, {1, 0});
  star->SetPosition({50, 50, 0});
  // The panel is 100 x 100 as long as no size is set, so its lower right corner is (50, -50) from
  // the middle.
  EXPECT_EQ(star->AnchoredPosition(), Vector2(-50, 50));

  RectTransform* narrow = Add("narrow", canvas->transform);
  narrow->SetSizeDelta({10, 10});
  // The star stays in the middle of the screen, and from the new corner at (5, -5) that is (-5,
  // 5).
  star->SetParent(narrow, true);
  EXPECT_EQ(star->Position(), Vector3(50, 50, 0));
  EXPECT_EQ(star->AnchoredPosition(), Vector2(-5, 5));
  star->SetParent(panel, false);
  EXPECT_EQ(star->AnchoredPosition(), Vector2(-5, 5)) << "keeps its own values";
  // The old corner (50, -50) and the kept (-5, 5) make (45, -45).
  EXPECT_EQ(star->LocalPosition(), Vector3(45, -45, 0));

  SceneObject* copy = Copy(panel->object, narrow);
  EXPECT_EQ(copy->transform->Child(0)->LocalPosition(), star->LocalPosition());
}

}  // namespace
