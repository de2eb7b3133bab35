/*
 * Follows pictures from their files to the screen: read on demand, read ahead by workers, given up
 * when unused for long, and read again. Many tests delete the file at a chosen moment. From then
 * on the right colour can only come from pixels already in memory, since a missing file shows
 * something else and is logged. To let workers finish, a test waits until they are idle and then
 * draws, as drawing takes over what they have read.
 */
#include "engine/drawing/Pictures.h"

#include <fstream>

#include "engine/drawing/PictureFile.h"
#include "engine/drawing/Window.h"
#include "engine/objects/Copy.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/MainThread.h"
#include "tests/engine/device/TestFolder.h"
#include "tests/engine/drawing/Stage.h"
#include "tests/support/Heard.h"
#include "tests/support/HiddenWindows.h"

namespace {

class PicturesTest : public Stage {
 protected:
  void Write(const std::string& name, const std::string& text) const { std::ofstream(folder / name) << text; }
  void WriteSvg(const std::string& name, int width, int height, const std::string& color,
                const std::string& attributes = {}) const {
    // Goes to the picture and to its rectangle alike, so that the colour fills all of it.
    const std::string size =
        "width=\"" + std::to_string(width) + "\" height=\"" + std::to_string(height) + "\" ";
    Write(name, "<svg xmlns=\"http://www.w3.org/2000/svg\" " + size + attributes + "><rect " + size +
                    "fill=\"" + color + "\"/></svg>");
  }

  // Without one, workers read nothing ahead.
  static void OpenWindow() {
    HideWindows();
    Window::Get().Open("a window that nobody sees", 100, 100);
  }

  // Long enough for pictures to be given up.
  static void StayElsewhere() {
    for (int frame = 0; frame < 400; ++frame) FrameLoop::Step();
  }

  const TestFolder folder;
};

TEST_F(PicturesTest, AnSvgIsAsLargeAsItSays) {
  WriteSvg("door.svg", 400, 200, "#f00", "data-pivot=\"0 1\" data-border=\"1 2 3 4\"");
  SpriteRenderer* door = Add("door", kWhite);
  door->sprite = Sprite::Load(folder / "door.svg");
  EXPECT_EQ(Sprite::Load(folder / "door.svg"), door->sprite);
  EXPECT_EQ(door->sprite->name, "door");
  // 100 pixels make a unit, so 400 x 200 are 4 x 2. The pivot (0, 1) is the upper left corner,
  // which puts all of it below y = 0.
  EXPECT_EQ(door->sprite->Bounds(), (Rect{0, -2, 4, 2}));
  EXPECT_EQ(door->sprite->border.w, 4);
  EXPECT_EQ(Seen({3.9f, -1.9f}), kRed);
  EXPECT_EQ(Seen({4.1f, -1.9f}), kBlack);
  EXPECT_EQ(door->sprite->texture->Pixel(399, 199), kRed) << "its pixels can be read, whatever the screen";
}

// Or it would not be copied to the screen pixel by pixel.
TEST_F(PicturesTest, AnSvgIsReadInTheSizeThatItHasOnTheScreen) {
  WriteSvg("shirt.svg", 108, 144, "#0f0");
  const Bitmap image = PictureFile(std::filesystem::path(folder / "shirt.svg")).Read(1.08f);
  // 108 * 1.08 = 116.64 and 144 * 1.08 = 155.52. Neither may simply lose its fraction.
  EXPECT_EQ(image.width, 117);
  EXPECT_EQ(image.height, 156);
  EXPECT_EQ(image.Row(0)[0], kGreen);
}

TEST_F(PicturesTest, AMissingOneIsSeenAndLoggedOnce) {
  Write("broken.svg", "<svg width=\"100\" height=\"100\"");
  Write("empty.png", "");
  // This one is complete XML, but it has text in place of shapes and is reported like the others.
  Write("named.svg", R"(<svg width="100" height="100"><text x="9" y="50">Anna</text></svg>)");
  for (const char* path : {"nowhere.svg", "broken.svg", "empty.png", "named.svg"}) {
    // A new one for each path, so the single line expected below covers both loads and both
    // drawings of that path.
    const Heard log;
    SpriteRenderer* thing = Add("thing", kWhite);
    thing->sprite = Sprite::Load(folder / path);
    EXPECT_NE(Seen({0, 0}), kBlack) << path;
    thing->sprite = Sprite::Load(folder / path);
    Seen({0, 0});
    EXPECT_THAT(log.Lines(), testing::ElementsAre(testing::HasSubstr(path)));
    DestroyNow(thing->object);
  }
}

TEST_F(PicturesTest, OneThatIsThereBeforeTheFirstFrameStays) {
  WriteSvg("sun.svg", 50, 50, "#0f0");
  SpriteRenderer* sun = Add("sun", kWhite);
  sun->sprite = Sprite::Load(folder / "sun.svg");
  // Called only so that the picture is read now. The file is gone on the next line.
  sun->sprite->texture->Area();
  std::filesystem::remove(folder / "sun.svg");
  EXPECT_EQ(Seen({0, 0}), kGreen) << "it was read once more";
}

// Who comes back to a room finds its pictures read, and not the game standing still until they are.
TEST_F(PicturesTest, WorkersReadWhatIsAboutToBeSeen) {
  OpenWindow();
  WriteSvg("sun.svg", 50, 50, "#0f0");
  SpriteRenderer* sun = Add("sun", kWhite);
  sun->sprite = Sprite::Load(folder / "sun.svg");
  EXPECT_EQ(Seen({0, 0}), kGreen);

  sun->object->SetActive(false);
  StayElsewhere();
  Screen::SetSize(200, 200);  // all have to be sharp again
  Seen({0, 0});
  // What is inactive is not fetched, even though the new screen size asks for a larger picture.
  EXPECT_FALSE(Pictures::Get().AreComing());
  sun->object->SetActive(true);
  // Activating alone starts the reading, before any frame is drawn.
  EXPECT_TRUE(Pictures::Get().AreComing());
  Workers::WaitUntilIdle();
  std::filesystem::remove(folder / "sun.svg");
  EXPECT_EQ(Drawing::Screenshot().Row(100)[100], kGreen);
  EXPECT_FALSE(Pictures::Get().AreComing());
}

TEST_F(PicturesTest, WhatStandsReadyIsReadAndWhatContentOnlyNamesIsNot) {
  OpenWindow();
  // The first drawing lets reading begin and the second takes over what the workers have finished.
  const auto playOn = [] {
    Drawing::Screenshot();
    Workers::WaitUntilIdle();
    Drawing::Screenshot();
  };
  WriteSvg("sticker.svg", 50, 50, "#f00");
  Sprite::Load(folder / "sticker.svg");
  playOn();
  EXPECT_EQ(Pictures::Get().PixelsInUse(), 0u);

  WriteSvg("sun.svg", 50, 50, "#0f0");
  SceneObject* sun = SceneObject::CreateTemplate("sun");
  sun->Add<SpriteRenderer>()->sprite = Sprite::Load(folder / "sun.svg");
  // Switched off before it comes to life, so it has never been active when its picture is read.
  sun->SetActive(false);
  BringToLife(sun);
  playOn();
  std::filesystem::remove(folder / "sun.svg");
  sun->SetActive(true);
  EXPECT_EQ(Seen({0, 0}), kGreen);
}

// Whatever it was given since it came into being.
TEST_F(PicturesTest, WhatACoveredWorldShowsIsReadMeanwhile) {
  OpenWindow();
  WriteSvg("sun.svg", 50, 50, "#0f0");
  Drawing::ShowWorld(false);
  // The sprite is set after the renderer was made, so looking at sprites only at creation would
  // miss it.
  Add("sun", kWhite)->sprite = Sprite::Load(folder / "sun.svg");
  EXPECT_EQ(Seen({0, 0}), kBlack);
  EXPECT_TRUE(Pictures::Get().AreComing());
  Workers::WaitUntilIdle();
  Drawing::Screenshot();
  EXPECT_FALSE(Pictures::Get().AreComing());
  std::filesystem::remove(folder / "sun.svg");
  Drawing::ShowWorld(true);
  EXPECT_EQ(Seen({0, 0}), kGreen);
}

TEST_F(PicturesTest, ADoorWaitsForNothingThatIsFarFromTheView) {
  OpenWindow();
  const auto open = [&](const std::string& name, Vector2 place) {
    WriteSvg(name + ".svg", 100, 100, "#0f0");
    SceneObject* thing = SceneObject::CreateTemplate(name);
    thing->Add<SpriteRenderer>()->sprite = Sprite::Load(folder / (name + ".svg"));
    // Set before it comes to life, or it would start at the origin, in the middle of the view.
    thing->transform->SetPosition(place);
    BringToLife(thing);
  };
  Drawing::ShowWorld(false);
  open("tree", {40, 0});
  EXPECT_FALSE(Pictures::Get().AreComing());
  // The view ends at x = 5 and the lamp begins at 6.5: not visible, but near.
  open("lamp", {7, 0});
  EXPECT_TRUE(Pictures::Get().AreComing()) << "it will be seen in a moment";
  Workers::WaitUntilIdle();

  // Once the world is shown there is time for the tree as well, 40 units away.
  Drawing::ShowWorld(true);
  Drawing::Screenshot();
  Workers::WaitUntilIdle();
  Drawing::Screenshot();
  std::filesystem::remove(folder / "tree.svg");
  camera->transform->SetPosition({40, 0, -10});
  EXPECT_EQ(Seen({0, 0}), kGreen) << "it was read while the child played";
}

TEST_F(PicturesTest, WhatTheViewComesNearToIsReadBeforeItIsSeen) {
  OpenWindow();
  WriteSvg("tree.svg", 100, 100, "#0f0");
  SpriteRenderer* tree = Add("tree", kWhite);
  tree->sprite = Sprite::Load(folder / "tree.svg");
  tree->transform->SetPosition({40, 0});
  Drawing::Screenshot();
  EXPECT_FALSE(tree->sprite->IsComing());
  // The view now reaches to x = 38 and the tree begins at 39.5, so it is read while still out of
  // sight.
  camera->transform->SetPosition({33, 0, -10});
  Drawing::Screenshot();
  EXPECT_TRUE(tree->sprite->IsComing());
}

// Pictures that are still there when a room opens again must not go just then to make room for others.
TEST_F(PicturesTest, WhatIsAboutToBeSeenAgainIsNotGivenUp) {
  OpenWindow();
  for (const bool isAloneOnItsPage : {true, false}) {
    // Each round needs names of its own, because loading a path again returns the same sprite.
    const std::string sunFile = "sun" + std::to_string(isAloneOnItsPage) + ".svg";
    WriteSvg(sunFile, 50, 50, "#0f0");
    SpriteRenderer* sun = Add("sun", kWhite);
    sun->sprite = Sprite::Load(folder / sunFile);
    if (!isAloneOnItsPage) {
      WriteSvg("sky.svg", 9000, 9000, "#00f");
      // Has the sky read before the sun is first drawn, so that the sun has company in this round.
      Sprite::Load(folder / "sky.svg")->texture->Area();
    }
    EXPECT_EQ(Seen({0, 0}), kGreen);
    sun->object->SetActive(false);
    StayElsewhere();

    // The sun is wanted again but still covered when the large house needs room. That is the
    // moment in which it could be dropped.
    sun->object->SetActive(true);
    Drawing::ShowWorld(false);
    const std::string newFile = "house" + std::to_string(isAloneOnItsPage) + ".svg";
    WriteSvg(newFile, 20000, 20000, "#f00");
    Sprite::Load(folder / newFile)->texture->Area();
    Drawing::Screenshot();
    Workers::WaitUntilIdle();
    std::filesystem::remove(folder / sunFile);
    Drawing::ShowWorld(true);
    EXPECT_EQ(Seen({0, 0}), kGreen);
    DestroyNow(sun->object);
  }
}

TEST_F(PicturesTest, WhatStaysReadyIsNotReadAgain) {
  OpenWindow();
  WriteSvg("book.svg", 9000, 9000, "#0f0");
  SpriteRenderer* book = Add("book", kWhite);
  book->sprite = Sprite::Load(folder / "book.svg");
  // Must be set before the long absence, which would otherwise end with the picture given up.
  book->sprite->texture->staysReady = true;
  EXPECT_EQ(Seen({0, 0}), kGreen);
  std::filesystem::remove(folder / "book.svg");
  book->object->SetActive(false);
  StayElsewhere();
  WriteSvg("house.svg", 9000, 9000, "#f00");
  // Asks for room for another large picture while the book is out of use.
  Sprite::Load(folder / "house.svg")->texture->Area();
  Drawing::Screenshot();
  Workers::WaitUntilIdle();
  book->object->SetActive(true);
  EXPECT_EQ(Seen({0, 0}), kGreen);
}

// Each room has pictures of its own, and one that the player takes along.
TEST_F(PicturesTest, MemoryStaysFlatFromRoomToRoom) {
  constexpr int kRooms = 5;
  constexpr int kVisit = 400;  // frames
  WriteSvg("hat.svg", 50, 50, "#fff");
  Add("hat", kWhite)->sprite = Sprite::Load(folder / "hat.svg");
  std::size_t most = 0;
  for (int visit = 0; visit < 2 * kRooms; ++visit) {
    const std::string name = "room" + std::to_string(visit % kRooms);
    SceneObject* room = SceneObject::Create(name);
    for (int i = 0; i < 5; ++i) {
      const std::string path = name + "_" + std::to_string(i) + ".svg";
      WriteSvg(path, 9000, 9000, "#0f0");
      Add("thing", kWhite, room->transform)->sprite = Sprite::Load(folder / path);
    }
    for (int frame = 0; frame < kVisit; ++frame) {
      if (frame % 100 == 0) {
        // Looked at in frames 0, 100, 200 and 300: what is in use must stay, however long the
        // visit lasts.
        ASSERT_EQ(Seen({0, 0}), kGreen);
      }
      FrameLoop::Step();
    }
    const std::size_t pixels = Pictures::Get().PixelsInUse();
    // The first three visits set the limit and the other seven have to keep to it. From visit 5 on
    // the rooms repeat, so their pictures come back.
    if (visit < 3) most = std::max(most, pixels);
    EXPECT_LE(pixels, most) << "visit " << visit;
    DestroyNow(room);
  }
}

}  // namespace
