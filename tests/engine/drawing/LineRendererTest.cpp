/*
 * Draws a rope through a few points and checks pixels on it, beside it and past its ends. The
 * fixture makes it red and gives it no points, so each test sets only what it is about. The last
 * test compares how the texture modes spread a two-coloured picture along two segments of unequal
 * length.
 */
#include "engine/drawing/LineRenderer.h"

#include "tests/engine/drawing/Stage.h"

namespace {

class LineRendererTest : public Stage {
 protected:
  LineRendererTest() : rope(SceneObject::Create("rope")->Add<LineRenderer>()) {
    rope->startColor = rope->endColor = Color::kRed;
  }
  LineRenderer* rope;
};

TEST_F(LineRendererTest, LeadsFromPointToPoint) {
  EXPECT_EQ(Seen({0, 0}), kBlack) << "without points there is nothing to see";
  // The point given twice makes a segment without length, which must not spoil the corner at (-3,
  // 3).
  rope->positions = {{-3, -3, 0}, {-3, 3, 0}, {-3, 3, 0}, {3, 3, 0}};
  Bitmap image = Drawing::Screenshot();
  for (const Vector2 place : {Vector2{-3, -2.9f}, Vector2{-3, 0}, Vector2{-3.4f, 3.4f}, Vector2{2.9f, 3}}) {
    EXPECT_EQ(In(image, place), kRed) << place.x << ' ' << place.y;
  }
  EXPECT_EQ(In(image, {-2.4f, 0}), kBlack);
  EXPECT_EQ(In(image, {0, 0}), kBlack);
  EXPECT_EQ(In(image, {-3, -3.3f}), kBlack);
  // Half the width of 1 is added on all sides, even past the flat end at x = 3.
  EXPECT_EQ(rope->WorldBounds().Max(), Vector3(3.5f, 3.5f, 0));

  rope->loop = true;
  EXPECT_EQ(Seen({0, 0}), kRed) << "the way back";
  rope->loop = false;
  rope->capVertices = 5;
  image = Drawing::Screenshot();
  EXPECT_EQ(In(image, {-3, -3.3f}), kRed);
  // 0.4 in both directions is 0.57 from the end, more than the radius of 0.5.
  EXPECT_EQ(In(image, {-3.4f, -3.4f}), kBlack) << "round";
  rope->useWorldSpace = false;
  rope->transform->SetPosition({1, 0, 0});
  EXPECT_EQ(Seen({-2, 0}), kRed);
}

TEST_F(LineRendererTest, ChangesItsWidthAndColourOnTheWay) {
  rope->positions = {{-4, 0, 0}, {4, 0, 0}};
  rope->widthMultiplier = 2;
  rope->widthCurve = AnimationCurve::Linear();
  rope->endColor = Color::kBlue;
  const Bitmap image = Drawing::Screenshot();
  EXPECT_EQ(In(image, {-3, 0.5f}), kBlack);
  // x = 3 is 7/8 of the way. The width there is 2 * 7/8 = 1.75, which covers y = 0.5, and 1/8 of
  // the red remains.
  EXPECT_NEAR(In(image, {3, 0.5f}).r, 255 / 8, 2) << "little is left of the first colour";
}

TEST_F(LineRendererTest, ShowsItsTextureOnceOrAgainAndAgain) {
  rope->positions = {{-4, 0, 0}, {2, 0, 0}, {4, 0, 0}};
  rope->widthMultiplier = 2;
  rope->startColor = rope->endColor = Color::kWhite;
  rope->material = MakeObject<Material>();
  Texture2D* stripes = Square(kRed, kBlue)->texture;
  stripes->filter = TextureFilter::Point;
  rope->material->SetTexture(stripes);
  using Mode = LineRenderer::TextureMode;
  struct Case {
    Mode mode;
    std::string seen;  // in the middle of each unit
  };
  // The segments have 6 and 2 units. Tile repeats every 2 units, as the picture is as long as the
  // line is wide. DistributePerSegment gives each segment half the picture, RepeatPerSegment a
  // whole one.
  for (const auto& [mode, seen] :
       {Case{Mode::Stretch, "rrrrbbbb"}, Case{Mode::Tile, "rbrbrbrb"},
        Case{Mode::DistributePerSegment, "rrrrrrbb"}, Case{Mode::RepeatPerSegment, "rrrbbbrb"}}) {
    rope->textureMode = mode;
    const Bitmap image = Drawing::Screenshot();
    std::string actual;
    for (float x = -3.5f; x < 4; ++x) actual += In(image, {x, 0.5f}) == kRed ? 'r' : 'b';
    EXPECT_EQ(actual, seen) << int(mode);
  }
}

}  // namespace
