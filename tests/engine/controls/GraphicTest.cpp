/*
 * Draws controls on the canvas of 50 x 50 units and checks single pixels of the screenshot, along
 * with the control that Canvas::At finds under a point. Later checks in a test build on the state
 * that the earlier ones left, so their order matters. Points are in layout units from the middle
 * of the screen, and where nothing is drawn the screen is black.
 */
#include "engine/controls/Canvas.h"
#include "engine/controls/CanvasGroup.h"
#include "engine/controls/RawImage.h"
#include "tests/engine/controls/Screenful.h"

namespace {

class GraphicTest : public Screenful {};

TEST_F(GraphicTest, SiblingsLieOnEachOtherInTheirOrder) {
  // low covers -10 to 10 and high 0 to 20 both ways, so they share the point (5, 5), while (15,
  // -5) lies beside both.
  Image* low = Put("low", {-10, -10, 20, 20}, Color::kRed);
  Image* high = Put("high", {0, 0, 20, 20}, Color::kBlue);
  Image* child = Put("child", {-10, -10, 4, 4}, Color::kGreen, low);
  Add("in the room", kWhite);
  EXPECT_EQ(ColorAt({5, 5}), kBlue);
  EXPECT_EQ(ColorAt({-9, -9}), kGreen);
  EXPECT_EQ(Canvas::At(Pixels({5, 5})), high);
  EXPECT_EQ(Canvas::At(Pixels({-9, -9})), child);
  EXPECT_EQ(Canvas::At(Pixels({15, -5})), nullptr);

  // Index 0 is drawn first, so high now lies under low.
  high->transform->SetSiblingIndex(0);
  EXPECT_EQ(ColorAt({5, 5}), kRed);
  child->isTouchable = false;
  EXPECT_EQ(Canvas::At(Pixels({-9, -9})), low);
  // Flattened to no height, low neither shows nor takes a touch.
  low->transform->SetLocalScale({1, 0, 1});
  EXPECT_EQ(ColorAt({5, 5}), kBlue);
  EXPECT_EQ(Canvas::At(Pixels({5, 5})), high);

  auto* other = SceneObject::Create("other")->Add<Canvas>();
  other->sortingOrder = -1;
  Put("behind", {-25, -25, 50, 50}, Color::kYellow, other)->transform->SetLocalScale({10, 10, 1});
  EXPECT_EQ(ColorAt({5, 5}), kBlue);
  canvas->SetEnabled(false);
  EXPECT_EQ(ColorAt({5, 5}), Color32(Color::kYellow));
}

TEST_F(GraphicTest, WhatIsHeldCanLieAboveACanvas) {
  camera->object->tag = "MainCamera";
  canvas->isBelowHeldThings = true;
  const Image* strip = Put("strip", {-10, -10, 20, 20}, Color::kRed);
  SpriteRenderer* thing = Add("thing", kWhite);
  EXPECT_EQ(ColorAt({0, 0}), kRed);
  // The layer lifts the sprite over the canvas in the drawing only; Canvas::At looks for controls
  // and still finds the strip.
  thing->sortingLayer = SortingLayer::S_DRAGGABLE;
  EXPECT_EQ(ColorAt({0, 0}), kWhite);
  EXPECT_EQ(Canvas::At(Pixels({0, 0})), strip) << "fingers meet it all the same";
}

TEST_F(GraphicTest, WhatFillsTheScreenCoversOtherCanvases) {
  Put("button", {-10, -10, 20, 20}, Color::kRed);
  auto* cover = SceneObject::Create("cover")->Add<Canvas>();
  cover->sortingOrder = 1;
  cover->fillsScreen = true;
  EXPECT_EQ(ColorAt({0, 0}), kRed) << "it shows nothing";
  const Image* corner = Put("corner", {-25, -25, 4, 4}, Color::kBlue, cover);
  // The corner lies far from the middle, yet black shows here: one visible control is enough for
  // cover to keep the canvas behind it from being drawn.
  EXPECT_EQ(ColorAt({0, 0}), kBlack);
  cover->object->Add<CanvasGroup>()->alpha = 0.5f;
  EXPECT_EQ(ColorAt({0, 0}), kRed) << "it fades";
  cover->object->Get<CanvasGroup>()->alpha = 1;
  // With its one control inactive, cover shows nothing again and the button returns.
  corner->object->SetActive(false);
  EXPECT_EQ(ColorAt({0, 0}), kRed);
}

TEST_F(GraphicTest, GroupsFadeAllBelowThem) {
  // The clear panel adds no colour, so the grey comes from the picture alone: white at half
  // strength over black is about 128.
  Image* panel = Put("panel", {-10, -10, 20, 20}, Color::kClear);
  Put("picture", {-10, -10, 20, 20}, Color::kWhite, panel);
  panel->object->Add<CanvasGroup>()->alpha = 0.5f;
  EXPECT_NEAR(ColorAt({0, 0}).g, 128, 2);
}

TEST_F(GraphicTest, ParticlesLieAmongControls) {
  Put("wall", {-20, -20, 40, 40}, Color::kBlue);
  auto* sparks = SceneObject::Create("sparks", canvas->transform)->Add<ParticleSystem>();
  Put("leaf", {0, 0, 20, 20}, Color::kGreen);
  sparks->sprite = Square(kRed, kRed);
  sparks->speed = 0;
  sparks->size = 10;  // layout units
  // Sparks are born on a line from -10 to 10 and are 10 wide, so they cover -15 to 15 across and
  // -5 to 5 upwards; the wall shows at x = -17 and at y = -7. They stand still, and at this rate
  // one frame is enough to fill the strip.
  sparks->shape = {.type = ParticleShape::Type::Box, .scale = {20, 0, 0}};
  sparks->rate = 10'000;
  FrameLoop::Step();
  EXPECT_EQ(ColorAt({-13, -3}), kRed);
  EXPECT_EQ(ColorAt({-17, -3}), kBlue);
  EXPECT_EQ(ColorAt({-13, -7}), kBlue);
  // The leaf comes after the sparks among the siblings and hides them.
  EXPECT_EQ(ColorAt({3, 3}), kGreen);
  canvas->object->Add<CanvasGroup>()->alpha = 0;
  EXPECT_EQ(ColorAt({-13, -3}), kBlack) << "no camera sees them";
}

TEST_F(GraphicTest, ImagesFillUp) {
  struct Case {
    Image::FillMethod method;
    int origin;
    bool clockwise;
    float amount;
    Vector2 inside, outside;
  };
  using enum Image::FillMethod;
  Image* image = Put("image", {-20, -20, 40, 40});
  image->sprite = Square(kRed, kRed);
  image->type = Image::Type::Filled;
  // The image runs from -20 to 20. A straight fill of 0.3 takes 12 of the 40 units: from the left
  // it ends at -8, from the right or the top at 8. Radial fills turn about a point: 0.4 of 90
  // degrees clockwise about the lower left corner is 36 degrees from upright, which holds (-18, 0)
  // at about 6 and leaves out (15, -15) at about 82.
  for (const Case& one : {
           Case{Horizontal, 0, true, 0.3f, {-10, 15}, {-6, 0}},
           Case{Horizontal, 1, true, 0.3f, {10, 15}, {6, 0}},
           Case{Vertical, 1, true, 0.3f, {0, 10}, {0, 6}},
           Case{Radial90, 0, true, 0.4f, {-18, 0}, {15, -15}},
           Case{Radial90, 0, false, 0.6f, {15, 12}, {-18, 18}},
           Case{Radial180, 0, true, 0.5f, {-2, 18}, {2, 18}},
           Case{Radial360, 2, true, 0.25f, {10, 10}, {10, -2}},
           Case{Radial360, 2, false, 0.8f, {18, -10}, {10, 15}},
           Case{Radial360, 0, true, 1, {-10, 10}, {22, 0}},
       }) {
    image->fillMethod = one.method;
    image->fillOrigin = one.origin;
    image->fillClockwise = one.clockwise;
    image->fillAmount = one.amount;
    const int number = int(one.method) * 10 + one.origin;
    EXPECT_EQ(ColorAt(one.inside), kRed) << number;
    EXPECT_EQ(ColorAt(one.outside), kBlack) << number;
  }
}

TEST_F(GraphicTest, ImagesKeepTheirShapeOrTheirBorder) {
  Image* image = Put("image", {-20, -10, 40, 20});
  image->sprite = Square(kRed, kBlue);
  // A square sprite in 40 x 20 shrinks to 20 x 20, from -10 to 10 across.
  image->preserveAspect = true;
  EXPECT_EQ(ColorAt({-9, 0}), kRed);
  EXPECT_EQ(ColorAt({-11, 0}), kBlack);
  image->sprite->border = {5, 5, 5, 5};
  image->sprite->pixelsPerUnit = 100;
  image->type = Image::Type::Sliced;
  EXPECT_EQ(ColorAt({-16, 0}), kRed);
  // Without the centre only the border is left, which still holds -16, 4 units from the left edge.
  image->fillCenter = false;
  EXPECT_EQ(ColorAt({-16, 0}), kRed);
  EXPECT_EQ(ColorAt({0, 0}), kBlack);
  image->SetNativeSize();
  EXPECT_EQ(image->Rectangle()->Size(), Vector2(20, 20));
}

TEST_F(GraphicTest, RawImagesRepeatTheirTexture) {
  auto* image = Put<RawImage>("image", {-20, -20, 40, 40});
  image->texture = Square(kRed, kBlue)->texture;
  image->texture->filter = TextureFilter::Point;
  image->uvRect = {0.5f, 0, 2, 1};  // blue, red, blue, red
  // Two repeats over 40 units make 20 for each, so a colour is 10 wide. The picture starts half
  // way into the texture, so blue covers -20 to -10 and its middle is -15.
  for (const auto& [x, color] : {std::pair(-15, kBlue), {-5, kRed}, {5, kBlue}, {15, kRed}}) {
    EXPECT_EQ(ColorAt({float(x), 0}), color) << x;
  }
}

}  // namespace
