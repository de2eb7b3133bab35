/*
 * Draws sprites turned, mirrored, scaled, tinted and with borders, and checks single pixels or
 * whole pictures. Some tests draw the same scene twice, since a sprite that has not changed takes
 * another way to the screen and has to look the same. Expected places and counts follow from 10
 * screen pixels to a unit.
 */
#include "engine/drawing/SpriteRenderer.h"

#include "tests/engine/drawing/Stage.h"

namespace {

class SpriteRendererTest : public Stage {};

TEST_F(SpriteRendererTest, TurnedColouredAndInItsBounds) {
  SpriteRenderer* renderer = Add("flag", kWhite);
  // 2 x 1 units with the pivot in the lower left corner. A quarter turn brings it to x from -1 to
  // 0 and y from 0 to 2, and flipY then moves it over to x from 0 to 1.
  renderer->sprite = Sprite::Create(renderer->sprite->texture, {0, 0, 20, 10}, {0, 0}, 10);
  renderer->color = Color::kBlue;
  renderer->transform->SetAngle(90);
  EXPECT_EQ(Seen({-0.5f, 1.5f}), kBlue);
  EXPECT_EQ(Seen({0.5f, 0.5f}), kBlack);
  renderer->flipY = true;
  EXPECT_EQ(Seen({0.5f, 0.5f}), kBlue);
  const Bounds bounds = renderer->WorldBounds();
  EXPECT_EQ(bounds.Min(), Vector3(0, 0, 0));
  EXPECT_EQ(bounds.Max(), Vector3(1, 2, 0));
}

TEST_F(SpriteRendererTest, ColoursOfATurnedPictureRunIntoEachOther) {
  SpriteRenderer* renderer = Add("flag", kWhite);
  renderer->sprite = Square(kRed, kBlue);
  const auto countMixed = [] {
    const Bitmap image = Drawing::Screenshot();
    return std::ranges::count_if(image.pixels, [](Color32 seen) { return seen.r > 20 && seen.b > 20; });
  };
  // Unturned, each pixel of the picture falls on one of the screen, so nothing is blended.
  EXPECT_EQ(countMixed(), 0) << "as it was drawn";
  renderer->transform->SetAngle(30);
  EXPECT_GT(countMixed(), 15) << "one in each row where they meet";
}

// What has kept its size is drawn in another way than what has just got it.
TEST_F(SpriteRendererTest, InAnotherSizeOrTurnedItLooksAsAtFirst) {
  const auto colors = [] {
    const Bitmap image = Drawing::Screenshot();
    return std::vector(image.pixels.begin(), image.pixels.end());
  };
  SpriteRenderer* renderer = Add("flag", kWhite);
  for (const auto& [left, right] : {std::pair{kRed, kBlue}, std::pair{kGreen, kWhite}}) {
    // The texture stays the same object and gets new pixels, so anything prepared from the old
    // ones must not be shown in the second round.
    renderer->sprite->texture->SetPixels(Square(left, right)->texture->Pixels());
    for (const Vector3 scale : {Vector3{1.5f, 0.8f, 1}, Vector3{-1, 1, 1}, Vector3{0.5f, -1, 1}}) {
      renderer->transform->SetLocalScale(scale);
      renderer->transform->SetAngle(0);
      const auto first = colors();
      // The second drawing of an unturned sprite has to match the first exactly. Turned ones may
      // differ by 2 in the sum of their channels, as rounding can differ.
      EXPECT_EQ(colors(), first);
      const bool isMirrored = scale.x < 0;
      EXPECT_EQ(Seen({-0.3f, 0}), isMirrored ? right : left);
      EXPECT_EQ(Seen({0.3f, 0}), isMirrored ? left : right);
      renderer->transform->SetAngle(30);
      const auto turned = colors();
      EXPECT_NE(turned, first);
      EXPECT_TRUE(std::ranges::equal(colors(), turned, [](Color32 one, Color32 other) {
        return std::abs(one.r - other.r) + std::abs(one.g - other.g) + std::abs(one.b - other.b) <= 2;
      }));
    }
  }
}

TEST_F(SpriteRendererTest, AMaterialOfItsOwn) {
  SpriteRenderer* one = Add("one", kWhite);
  SpriteRenderer* other = Add("other", kWhite);
  other->transform->SetPosition({3, 0, 0});
  one->material = other->material = MakeObject<Material>();
  one->material->SetColor(Color::kRed, "_TintColor");
  EXPECT_EQ(Seen({3, 0}), kRed);
  // Gives this renderer a material of its own, so the blue does not reach the other one. The next
  // line checks that asking again makes no further copy.
  one->OwnMaterial()->SetColor(Color::kBlue, "_TintColor");
  EXPECT_EQ(one->OwnMaterial(), one->material);
  EXPECT_EQ(Seen({0, 0}), kBlue);
  EXPECT_EQ(Seen({3, 0}), kRed);
}

// A sprite of 3 x 3 units: its border of one unit is red on the left and blue on the right, the middle is
// green with a white line.
TEST_F(SpriteRendererTest, BordersKeepTheirSize) {
  Texture2D* texture = Texture2D::Create(30, 30);
  for (int y = 0; y < 30; ++y) {
    for (int x = 0; x < 30; ++x) {
      texture->SetPixel(x, y, x < 10 ? kRed : x >= 20 ? kBlue : x < 12 ? kWhite : kGreen);
    }
  }
  texture->filter = TextureFilter::Point;
  SpriteRenderer* frame = Add("frame", kWhite);
  frame->sprite = Sprite::Create(texture, {0, 0, 30, 30}, {0, 0.5f}, 10, {10, 0, 10, 0});
  frame->transform->SetPosition({-4, 0, 0});
  frame->size = {4.5f, 1};
  struct Case {
    SpriteDrawMode mode;
    int red, white, green, blue;  // pixels in a row
  };
  // Of 45 pixels the borders take 20 and leave 25 for a middle of 10. Sliced stretches it 2.5
  // times: 2 white become 5 and 8 green become 20. Tiled repeats it 2.5 times: 2 + 2 + 2 = 6 white
  // and 8 + 8 + 3 = 19 green. Simple ignores the size.
  for (const Case& one :
       {Case{SpriteDrawMode::Simple, 10, 2, 8, 10}, Case{SpriteDrawMode::Sliced, 10, 5, 20, 10},
        Case{SpriteDrawMode::Tiled, 10, 6, 19, 10}}) {
    frame->drawMode = one.mode;
    const Bitmap image = Drawing::Screenshot();
    const auto count = [&](Color32 color) { return std::count(image.Row(50), image.Row(50) + 100, color); };
    EXPECT_THAT((std::array{count(kRed), count(kWhite), count(kGreen), count(kBlue)}),
                testing::ElementsAre(one.red, one.white, one.green, one.blue))
        << int(one.mode);
  }
  frame->size = {1, 1};
  const Bitmap narrow = Drawing::Screenshot();
  // Two borders of one unit share a single unit, so each gets half: red up to -3.5, then blue.
  EXPECT_EQ(In(narrow, {-3.7f, 0}), kRed) << "borders shrink where there is no room";
  EXPECT_EQ(In(narrow, {-3.3f, 0}), kBlue);
}

}  // namespace
