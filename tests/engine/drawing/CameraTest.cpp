/*
 * Draws small scenes through one or two cameras and compares single pixels with what viewport,
 * layers, depth, target and overlays should give. Seen draws anew at each call, so a field changed
 * on one line is tested by the next expectation. The steps of a test build on each other and
 * cannot be reordered.
 */
#include "engine/drawing/Camera.h"

#include "tests/engine/drawing/Stage.h"

namespace {

class CameraTest : public Stage {};

TEST_F(CameraTest, ShowsItsPartOfTheWorldInItsPartOfTheScreen) {
  Screen::SetSize(200, 100);
  camera->viewport = {0.25f, 0, 0.5f, 1};
  camera->backgroundColor = Color::kWhite;
  camera->transform->SetPosition({20, 5, -10});
  Add("thing", kRed)->transform->SetPosition({21, 5, 0});
  EXPECT_FLOAT_EQ(camera->Aspect(), 1);
  // The viewport covers pixels 50 to 150, so the camera's own place is at pixel 100. The thing is
  // one unit to its right and a unit has 10 pixels: 100 + 10 = 110.
  EXPECT_EQ(camera->WorldToScreen({21, 5}), Vector2(110, 50));
  EXPECT_EQ(camera->ScreenToWorld({110, 50}), Vector2(21, 5));
  EXPECT_EQ(camera->ScreenToViewport({50, 100}), Vector2(0, 1));
  const Bitmap screen = Drawing::Screenshot();
  EXPECT_EQ(screen.Row(50)[110], kRed);
  EXPECT_EQ(screen.Row(50)[145], kWhite);
  EXPECT_EQ(screen.Row(50)[155], kBlack) << "side band";
}

TEST_F(CameraTest, LeavesOutOtherLayersAndWhatIsBehind) {
  SpriteRenderer* thing = Add("thing", kRed);
  thing->object->layer = 3;
  camera->cullingMask.mask = ~(1 << 3);
  EXPECT_EQ(Seen({0, 0}), kBlack);
  camera->cullingMask.mask = 1 << 3;
  EXPECT_EQ(Seen({0, 0}), kRed);
  thing->transform->SetPosition({0, 0, -11});
  EXPECT_EQ(Seen({0, 0}), kBlack);
}

TEST_F(CameraTest, HigherOnesDrawOverLowerOnes) {
  auto* other = SceneObject::Create("other")->Add<Camera>();
  other->transform->SetPosition({100, 0, -10});
  Add("here", kRed);
  Add("there", kBlue)->transform->SetPosition({101, 0, 0});
  other->depth = 1;
  // The higher camera looks at x = 100, so 1.5 on the screen is 101.5 in its view, where the blue
  // thing is.
  EXPECT_EQ(Seen({1.5f, 0}), kBlue);
  EXPECT_EQ(Seen({-0.5f, 0}), kRed) << "a transparent background covers nothing";
  other->backgroundColor = Color::kGreen;
  EXPECT_EQ(Seen({-0.5f, 0}), kGreen);
  other->depth = -1;
  EXPECT_EQ(Seen({-0.5f, 0}), kRed);
  other->object->tag = "MainCamera";
  EXPECT_EQ(Camera::Main(), other);
  other->object->SetActive(false);
  EXPECT_EQ(Camera::Main(), nullptr);
}

TEST_F(CameraTest, DrawsIntoATextureAtOnce) {
  RenderTexture* photo = RenderTexture::Create(40, 20);
  Add("glass", kWhite)->color = Color(1, 0.5f, 0, 0.5f);
  camera->target = photo;
  camera->orthographicSize = 1;
  camera->Render();
  const Bitmap image = photo->Read();
  const Color32 seen = image.Row(10)[20];
  EXPECT_NEAR(seen.r, 255, 2);
  EXPECT_NEAR(seen.g, 128, 2) << "not darkened by the transparent background";
  EXPECT_NEAR(seen.a, 128, 2);
  // A size of 1 shows 2 units in 20 rows, again 10 pixels a unit. Pixel 1 is thus almost 2 units
  // left of the middle, beside the glass.
  EXPECT_EQ(image.Row(10)[1].a, 0);
  EXPECT_EQ(photo->Read({20, 10, 5, 5}).pixels.front(), seen);
  EXPECT_EQ(Seen({0, 0}), kBlack) << "the screen stays without it";
  DestroyNow(photo);
  EXPECT_NE(Seen({0, 0}), kBlack);
}

TEST_F(CameraTest, OverlaysAreDrawnLast) {
  static Sprite* button;
  // Being static, it can be used in the lambda without a capture.
  button = Square(kGreen, kGreen);
  Add("thing", kRed)->sortingLayer = SortingLayer::S_OVERLAY;
  Drawing::AddOverlay([](DrawList& list) { list.Add(*button, {{10, 0}, {0, 10}, {55, 50}}, kWhite); });
  EXPECT_EQ(Seen({0, 0}), kGreen);
  // This is pixel 42, left of the button, whose middle is at pixel 55.
  EXPECT_EQ(Seen({-0.8f, 0}), kRed);
}

}  // namespace
