/*
 * Covers painting on two levels. The first tests call the drawing functions on small bitmaps and
 * count pixels, which pins down rounding, clipping and blending. The others hang a wall into a
 * simulated game, draw a can across it and read its middle pixel. There the can supplies the
 * number of the motif, and leaving the wall triggers the comparison that marks a motif as
 * finished.
 */
#include "town/toys/Painting.h"

#include <gmock/gmock.h>

#include "tests/framework/interaction/Kitchen.h"
#include "town/light/FlatLightReceiver.h"
#include "town/toys/PaintableArea.h"

using testing::Contains;
using testing::HasSubstr;

namespace {

const Color32 kRed{255, 0, 0}, kBlue{0, 0, 255}, kClear{0, 0, 0, 0};

Bitmap Filled(int width, int height, Color32 color) {
  Bitmap picture(width, height);
  std::ranges::fill(picture.pixels, color);
  return picture;
}

int Count(const Bitmap& picture, Color32 color) { return int(std::ranges::count(picture.pixels, color)); }

TEST(Painting, AMotifIsNoLargerThanTheWallAndStandsInItsMiddle) {
  const Bitmap wall(500, 200);
  // The smaller factor wins: 500 / 1000 is a half, 200 / 600 a third, so 1000 by 600 becomes 333
  // by 200. In the middle of the wall (500 - 333) / 2 = 83.5 is cut to 83.
  const Bitmap motif = Painting::ShrunkTo(Filled(1000, 600, kRed), {500, 200});
  EXPECT_EQ(motif.width, 333);
  EXPECT_EQ(motif.height, 200);
  EXPECT_EQ(Painting::Centered(motif, wall).x, 83);
  EXPECT_EQ(Count(motif, kRed), 333 * 200);
  EXPECT_EQ(Painting::ShrunkTo(Filled(40, 30, kRed), {500, 200}).width, 40) << "it does not grow";
  // A tenth of 2 rows would round to none, so at least one is kept.
  EXPECT_EQ(Painting::ShrunkTo(Filled(5000, 2, kRed), {500, 200}).height, 1) << "nor vanish";
}

TEST(Painting, ABrushLeavesNothingBeyondItsEdgeTheMotifAndTheWall) {
  Bitmap wall = Filled(100, 100, kClear);
  // A radius of 2 spans 5 by 5 pixels, and without the four corners 21 remain.
  Painting::Stroke(wall, 50, 50, {2}, {kRed});
  EXPECT_EQ(Count(wall, kRed), 21) << "five rows without their corners";
  // A radius of 1 keeps its corners, so from (-1, 99) it reaches (0, 98) and (0, 99). Row 100
  // would be beyond the wall.
  Painting::Stroke(wall, -1, 99, {1}, {kBlue});
  EXPECT_EQ(Count(wall, kBlue), 2) << "in the corner";

  wall = Filled(100, 100, kClear);
  Bitmap motif = Filled(10, 10, kRed);
  // Rows count from the bottom, so the first 50 pixels are rows 0 to 4. Centred on the wall they
  // become 45 to 49, and red begins at row 50.
  std::fill_n(motif.pixels.begin(), 50, kClear);  // its lower half
  const Painting::Paint paint = Painting::Centered(motif, wall);
  Painting::Stroke(wall, 50, 50, {40}, paint);
  EXPECT_EQ(Count(wall, kRed), 50);
  EXPECT_EQ(wall.Row(50)[45], kRed);
  EXPECT_EQ(wall.Row(49)[45], kClear);

  const Bitmap half = Filled(3, 3, {0, 0, 0, 128});
  // The brush has an alpha of 128, so 127 parts of the red stay and 128 of blue are added.
  Painting::Stroke(wall, 51, 51, {1, &half}, {kBlue});
  EXPECT_EQ(wall.Row(51)[51], (Color32{127, 0, 128})) << "as opaque as the brush";
}

TEST(Painting, ALineIsAPartOfTheWallAndHasNoRoundEnds) {
  Bitmap wall = Filled(200, 100, kClear);
  // Ends are fractions of the wall: 0.25 to 0.75 of 200 is 100 pixels. The thickness reaches 0.05
  // to either side, here 5 rows of 100, which makes 10.
  Painting::Line(wall, {0.25f, 0.5f}, {0.75f, 0.5f}, 0.05f, kRed, false);
  EXPECT_EQ(Count(wall, kRed), 100 * 10) << "across";
  wall = Filled(200, 100, kClear);
  // Now 0.05 is taken of the width, 10 pixels to either side, and the length is half of 100 rows.
  Painting::Line(wall, {0.5f, 0.25f}, {0.5f, 0.75f}, 0.05f, kRed, false);
  EXPECT_EQ(Count(wall, kRed), 20 * 50) << "upright ones are thicker on a wide wall";
  Painting::Line(wall, {0.9f, 0.9f}, {1.9f, 0.9f}, 0.05f, kBlue, false);
  EXPECT_EQ(Count(wall, kBlue), 20 * 10) << "up to its edge";
  // Both ends coincide, so there is no direction to draw in and the count stays as it was.
  Painting::Line(wall, {0.1f, 0.1f}, {0.1f, 0.1f}, 0.05f, kBlue, true);
  EXPECT_EQ(Count(wall, kBlue), 20 * 10) << "a dot is no line";

  wall = Filled(100, 100, kClear);
  Painting::Line(wall, {0.2f, 0.5f}, {0.8f, 0.5f}, 0.1f, kRed, true);
  EXPECT_EQ(wall.Row(50)[50], kRed);
  // The line itself reaches 10 rows from row 50. Just beyond that only alpha falls, here to a
  // third of 255, while the colour stays pure so that no dark rim appears.
  EXPECT_EQ(wall.Row(61)[50], (Color32{255, 0, 0, 85})) << "its edge is red, too, and shines through";
  EXPECT_EQ(wall.Row(64)[50], kClear);
}

TEST(Painting, WhatIsMissingOfAMotifCanBeCompleted) {
  Bitmap wall = Filled(20, 10, kClear);
  const Bitmap motif = Filled(40, 10, kRed);  // looks out on both sides
  const Painting::Paint paint = Painting::Centered(motif, wall);
  // 150 of the 200 pixels on the wall are painted, so 25 percent are missing. The parts of the
  // motif that look out on both sides must not count.
  for (int i = 0; i < 150; ++i) wall.pixels[i] = kRed;
  EXPECT_FLOAT_EQ(Painting::PercentMissing(wall, paint), 25);
  EXPECT_FLOAT_EQ(Painting::PercentOtherThan(wall, kClear), 75);
  Painting::Complete(wall, paint);
  EXPECT_EQ(Painting::PercentMissing(wall, paint), 0);
}

// --- in a room ---

class Wall : public testing::Test {
 protected:
  // Two units wide and high, with one red motif.
  PaintableArea* AddWall(const std::function<void(PaintableArea&)>& setUp = {}) {
    // Kept as a template until the setup has run, so that the area begins with its final settings.
    SceneObject* object = SceneObject::CreateTemplate("wall");
    object->layer = Layers::Find("L_ZONE");
    object->transform->SetPosition({4, 5, 0});
    Nursery::AddBox(object, {2, 2}, true);
    object->Add<Zone>()->FillReferences();
    object->Add<SpriteRenderer>();
    auto* area = object->Add<PaintableArea>();
    // Found in "Spray red" as well, so upper and lower case do not matter, while "brush" is turned
    // away.
    area->draggableName = "spray";
    area->brushRadius = 150;
    area->compareOnExit = true;
    Texture2D* motif = Texture2D::Create(100, 100);
    motif->SetPixels(Filled(100, 100, kRed));
    area->paintedTextures = {motif};
    if (setUp) setUp(*area);
    BringToLife(object);
    return area;
  }
  // The value is an index into the painted textures of the wall; -1 stands for none and wipes it
  // off.
  void AddCan(const char* name, int motif) {
    game.AddToy(name)->object->Add<DataHolderInt>()->values = {motif};
  }
  void Spray(const char* can) {
    game.Press(can);
    game.Move({4, 5}, 0.2f);
    // Crossing out of the wall is part of the job, as the area compares on exit.
    game.Move({-4, 5}, 0.2f);
    game.Release();
    game.Wait(1);
  }
  static Color32 Middle(const PaintableArea* wall) {
    return wall->Get<SpriteRenderer>()->sprite->texture->Pixel(100, 100);
  }

  Kitchen game;
};

TEST_F(Wall, ACanLeavesItsMotifAndWaterWipesItOff) {
  const PaintableArea* wall = AddWall();
  game.Step();
  AddCan("brush", 0);
  Spray("brush");
  EXPECT_EQ(Middle(wall).a, 0) << "no can";
  Destroy(game.Find("brush"));
  AddCan("Spray red", 0);
  Spray("Spray red");
  EXPECT_EQ(Middle(wall), kRed);
  EXPECT_EQ(wall->finishedTextureIndex, 0);
  Destroy(game.Find("Spray red"));
  AddCan("Spray water", -1);
  Spray("Spray water");
  EXPECT_EQ(Middle(wall).a, 0);
  EXPECT_EQ(wall->finishedTextureIndex, -1);
}

TEST_F(Wall, APictureOfTheGameIsNotPaintedOn) {
  auto* texture = Texture2D::Create(200, 200);
  texture->SetPixels(Filled(200, 200, kBlue));
  Sprite* picture = Sprite::Create(texture);
  const PaintableArea* wall =
      AddWall([&](PaintableArea& area) { area.Get<SpriteRenderer>()->sprite = picture; });
  game.Step();
  EXPECT_EQ(Middle(wall), kBlue);
  AddCan("spray", 0);
  Spray("spray");
  EXPECT_EQ(Middle(wall), kRed);
  // The area has to paint on a copy: the sprite may be used elsewhere, and its texture must stay
  // blue.
  EXPECT_EQ(texture->Pixel(100, 100), kBlue);
}

TEST_F(Wall, ALampKnowsItOnce) {
  const PaintableArea* wall = AddWall([](PaintableArea& area) { area.object->Add<FlatLightReceiver>(); });
  game.Step();
  // The copy already has its renderer listed with the receiver. Adding it again on start would
  // make two.
  const auto* copy = Copy(wall);  // as a save brings it back
  game.Step();
  EXPECT_EQ(copy->Get<FlatLightReceiver>()->renderers.size(), 1u);
}

TEST_F(Wall, SavedPixelsComeBackOnlyToAWallOfTheirSize) {
  // The wall has 200 by 200 pixels. Saved ones are used only if their number fits; the 100 of the
  // other wall are dropped with a message, and it starts out clear.
  const PaintableArea* same =
      AddWall([](PaintableArea& area) { area.pixels.assign(200 * 200, Color::kBlue); });
  const PaintableArea* other = AddWall([](PaintableArea& area) { area.pixels.assign(100, Color::kBlue); });
  game.Step();
  EXPECT_EQ(Middle(same), kBlue);
  EXPECT_EQ(Middle(other).a, 0);
  EXPECT_THAT(game.TakeLog(), Contains(HasSubstr("another size")));
}

}  // namespace
