/*
 * Judges texts by what lands on the screen, not by their fields: by the rectangle of pixels in the
 * text's color, or by the corners in the list that Canvas fills. A label is changed between two
 * measurements, and the first serves as the yardstick for the second.
 */
#include "engine/controls/Text.h"

#include "engine/controls/Canvas.h"
#include "engine/controls/TextComponent.h"
#include "tests/engine/controls/Screenful.h"
#include "tests/support/Allocations.h"

namespace {

class TextTest : public Screenful {
 protected:
  // What is drawn, in pixels from the lower left corner.
  Rect Covered(const Color32& color) {
    const Bitmap image = Drawing::Screenshot();
    Vector2 min{100, 100}, max;
    for (int y = 0; y < image.height; ++y) {
      for (int x = 0; x < image.width; ++x) {
        if (image.Row(y)[x] != color) continue;
        min = {std::min(min.x, float(x)), std::min(min.y, float(y))};
        // The far edge lies one past the pixel, so a lone pixel at 7 has the width 8 - 7 = 1.
        max = {std::max(max.x, float(x + 1)), std::max(max.y, float(y + 1))};
      }
    }
    return Rect::FromMinMax(min, max);
  }
};

TEST_F(TextTest, StyledTextsKeepTheirMargin) {
  auto* label = Put<TextComponent>("label", {-25, -25, 50, 50}, Color::kRed);
  label->text = "II";
  label->fontSize = 10;
  label->horizontalAlignment = TextComponentBase::HorizontalAlignment::Right;
  label->verticalAlignment = TextComponentBase::VerticalAlignment::Bottom;
  const Rect before = Covered(kRed);
  EXPECT_GT(before.x, 80);
  EXPECT_LT(before.y, 10);
  label->margin = {0, 0, 10, 20};
  // There are two pixels to a unit: a right margin of 10 moves the text 20 to the left, a bottom
  // margin of 20 moves it 40 up.
  EXPECT_EQ(Covered(kRed), (Rect{before.x - 20, before.y + 40, before.width, before.height}));
  label->fontStyle = TextComponentBase::kBold;
  EXPECT_GT(Covered(kRed).width, before.width);
}

TEST_F(TextTest, ChangingALabelTakesNothingFromTheHeap) {
  std::vector<Text*> labels;
  for (int i = 0; i < 20; ++i) {
    labels.push_back(Put<Text>("label", {-25, float(i) - 10, 50, 20}));
    labels.back()->text = "0123456789 apples";
  }
  DrawList list;
  list.visible = {0, 0, 100, 100};
  const auto show = [&](int frame) {
    labels[frame % 20]->text[0] = char('0' + frame % 10);
    FrameLoop::Step();
    list.Clear();
    Canvas::DrawAll(list);
  };
  for (int i = 0; i < 20; ++i) show(i);
  // Counting starts after one round over the twenty labels, so what they reserve when first shown
  // is not held against them.
  const Allocations allocations;
  for (int i = 0; i < 20; ++i) show(i);
  EXPECT_EQ(allocations.Count(), 0u);
  EXPECT_GT(list.Corners().size(), 400u);
}

}  // namespace
