/*
 * Builds layout groups and fitters, runs a frame and compares where the children ended up with
 * figures worked out by hand. Group puts a layout on a fresh image, Element gives a child wishes
 * of its own, and Covers reads the result back. Changes are worked out in the next frame, so tests
 * call FrameLoop::Step before they measure, except where Layout::Rebuild does it at once. Areas go
 * in measured from the middle of the parent but come out from the lower left corner of the screen,
 * whose middle reads as (25, 25).
 */
#include "engine/controls/AspectRatioControl.h"
#include "engine/controls/ContentSizeFitter.h"
#include "engine/controls/GridLayoutGroup.h"
#include "engine/controls/LayoutElementControl.h"
#include "engine/controls/LinearLayoutBase.h"
#include "engine/controls/Text.h"
#include "tests/engine/controls/Screenful.h"

using testing::ElementsAre;

namespace {

class LayoutTest : public Screenful {
 protected:
  template <class T>
  T* Group(const Rect& area) {
    return Put("group", area)->object->template Add<T>();
  }
  static LayoutElementControl* Element(Image* control) {
    return control->object->Add<LayoutElementControl>();
  }

  // What a control covers, from the lower left corner of the screen in layout units.
  static Rect Covers(const Component* control) {
    const auto corners = static_cast<RectTransform*>(control->transform)->Corners();
    // Corners are in pixels, the first lower left and the third upper right; halving them is right
    // only while the screen has 2 pixels to a layout unit.
    return Rect::FromMinMax(corners[0].XY() / 2, corners[2].XY() / 2);
  }
};

TEST_F(LayoutTest, RowsGiveEachItsShareBeforeTheFrameIsDrawn) {
  auto* row = Group<HorizontalLayoutGroup>({-20, -5, 40, 10});
  // The row spans 5 to 45 across and 20 to 30 upwards. Padding of 2 and 4 leaves 7 to 41; fixed
  // takes 10, the gap 2, and flexible the remaining 22 from 19 on.
  row->padding = {2, 4, 1, 1};
  row->spacing = 2;
  row->childForceExpandWidth = false;
  Image* fixed = Put("fixed", {0, 0, 3, 3}, Color::kRed, row);
  Image* flexible = Put("flexible", {0, 0, 3, 3}, Color::kBlue, row);
  Element(fixed)->preferredWidth = 10;
  Element(flexible)->flexibleWidth = 1;
  FrameLoop::Step();
  EXPECT_EQ(Covers(fixed), (Rect{7, 21, 10, 8}));
  EXPECT_EQ(Covers(flexible), (Rect{19, 21, 22, 8}));
  EXPECT_EQ(ColorAt({0, 0}), kBlue);

  // Moving a child does not make the row arrange it again; that takes a rebuild, or a change such
  // as the child switched off below.
  flexible->Rectangle()->SetAnchoredPosition({0, 0});
  FrameLoop::Step();
  EXPECT_NE(Covers(flexible), (Rect{19, 21, 22, 8})) << "code may move single ones about";
  Layout::Rebuild(row->transform->object->Get<RectTransform>());
  EXPECT_EQ(Covers(flexible), (Rect{19, 21, 22, 8}));

  fixed->object->SetActive(false);
  FrameLoop::Step();
  // An inactive child takes neither room nor spacing, so the full 34 units go to the other.
  EXPECT_EQ(Covers(flexible), (Rect{7, 21, 34, 8}));
}

TEST_F(LayoutTest, ColumnsAlignWhatKeepsItsSize) {
  auto* column = Group<VerticalLayoutGroup>({-20, -20, 40, 40});
  column->childControlWidth = column->childControlHeight = false;
  column->childForceExpandWidth = column->childForceExpandHeight = false;
  column->childAlignment = TextAnchor::MiddleRight;
  column->spacing = 4;
  Image* first = Put("first", {0, 0, 10, 6}, Color::kRed, column);
  Image* second = Put("second", {0, 0, 20, 10}, Color::kRed, column);
  Element(Put("ignored", {0, 0, 5, 5}, Color::kRed, column))->ignoreLayout = true;
  // Both heights and the gap make 6 + 4 + 10 = 20, half of the column, so 10 stay free above and
  // below: first ends at 45 - 10 = 35 and starts at 29. The ignored child adds neither height nor
  // gap.
  FrameLoop::Step();
  EXPECT_EQ(Covers(first), (Rect{35, 29, 10, 6}));
  EXPECT_EQ(Covers(second), (Rect{25, 15, 20, 10}));
  column->reverseArrangement = true;
  FrameLoop::Step();
  // second now lies on top from 25 to 35, then comes the gap, and first runs from 15 to 21.
  EXPECT_EQ(Covers(first), (Rect{35, 15, 10, 6}));
}

TEST_F(LayoutTest, InnerGroupsAskForWhatTheyHold) {
  auto* outer = Group<VerticalLayoutGroup>({-20, -20, 40, 40});
  // Otherwise the outer group would share out its spare height, and inner would not show what its
  // text asks for.
  outer->childForceExpandHeight = false;
  auto* inner = Put("inner", {0, 0, 1, 1}, Color::kWhite, outer)->object->Add<HorizontalLayoutGroup>();
  inner->childForceExpandHeight = false;
  Text* label = Put<Text>("label", {0, 0, 1, 1}, Color::kRed, inner);
  label->fontData.fontSize = 8;
  label->text = "a";
  Image* below = Put("below", {0, 0, 1, 1}, Color::kBlue, outer);
  Element(below)->minHeight = 5;
  FrameLoop::Step();
  const float oneLine = Covers(inner).height;
  EXPECT_NEAR(oneLine, 10, 2);
  EXPECT_NEAR(Covers(below).Max().y, 45 - oneLine, 0.01f);
  label->text = "a text that has no room in a single line";
  // The height of the text follows from the width it gets, so one frame has to settle the width
  // first and then carry the new height through inner to outer, which moves below.
  FrameLoop::Step();
  EXPECT_GT(Covers(inner).height, oneLine * 1.9f) << "in the same frame";
  EXPECT_NEAR(Covers(below).Max().y, 45 - Covers(inner).height, 0.01f);
}

TEST_F(LayoutTest, GridsGrowWithWhatTheyHold) {
  auto* grid = Group<GridLayoutGroup>({-20, -20, 35, 1});
  grid->cellSize = {10, 5};
  grid->spacing = {1, 2};
  grid->object->Add<ContentSizeFitter>()->verticalFit = ContentSizeFitter::FitMode::PreferredSize;
  Image* last = nullptr;
  for (int i = 0; i < 5; ++i) last = Put("cell", {0, 0, 1, 1}, Color::kRed, grid);
  FrameLoop::Step();
  // Three cells with their gaps need 32 of the 35 units and a fourth would need 43, so five cells
  // make two rows: 5 + 2 + 5 = 12. The last is the second cell of the lower row, one cell and one
  // gap from the left.
  EXPECT_EQ(Covers(grid).height, 12);
  EXPECT_EQ(Covers(last).Min() - Covers(grid).Min(), Vector2(11, 0));
}

// A list that is as high as its lines, which are as high as their texts.
TEST_F(LayoutTest, SizesThatFollowFromEachOtherAreRightInTheFirstFrame) {
  using enum ContentSizeFitter::FitMode;
  // Either the list sets the heights of its lines or the lines fit themselves; both ways must come
  // to the same.
  for (const bool controlsHeight : {true, false}) {
    auto* list = Group<VerticalLayoutGroup>({-20, -20, 40, 1});
    list->childForceExpandHeight = false;
    list->childControlHeight = controlsHeight;
    list->object->Add<ContentSizeFitter>()->verticalFit = PreferredSize;
    float height = 0;
    Text* line = nullptr;
    for (const char* text : {"a", "a text that has no room in a single line", "b"}) {
      line = Put<Text>("line", {0, 0, 1, 1}, Color::kRed, list);
      line->text = text;
      line->fontData.fontSize = 8;
      if (!controlsHeight) line->object->Add<ContentSizeFitter>()->verticalFit = PreferredSize;
    }
    FrameLoop::Step();
    for (Transform* child : list->transform->Children()) height += Covers(child).height;
    EXPECT_GT(height, 30);
    EXPECT_NEAR(Covers(list).height, height, 0.01f) << controlsHeight;
    // The last line ends where the list does, so the lines were placed with their final heights.
    EXPECT_NEAR(Covers(line).y, Covers(list).y, 0.01f) << controlsHeight;
    // Gone at once, so that the next round does not meet this list.
    DestroyNow(list->object);
  }
}

TEST_F(LayoutTest, ShapesAreKept) {
  using enum AspectRatioControl::AspectMode;
  Image* frame = Put("frame", {-20, -10, 40, 20});
  Image* picture = Put("picture", {0, 0, 10, 6}, Color::kRed, frame);
  auto* shape = picture->object->Add<AspectRatioControl>();
  shape->aspectRatio = 0.5f;
  std::vector<Vector2> sizes;
  for (const auto mode : {WidthControlsHeight, HeightControlsWidth, FitInParent, EnvelopeParent}) {
    // The modes overwrite the size, so it is set back to give them the same start.
    picture->Rectangle()->SetSize({10, 6});
    shape->aspectMode = mode;
    FrameLoop::Step();
    sizes.push_back(picture->Rectangle()->Size());
  }
  // The ratio is width by height: 10 wide makes 20 high, and 6 high makes 3 wide. In the frame of
  // 40 x 20 the largest that fits is 10 x 20, and the smallest that covers it is 40 x 80.
  EXPECT_THAT(sizes, ElementsAre(Vector2(10, 20), Vector2(3, 6), Vector2(10, 20), Vector2(40, 80)));
}

}  // namespace
