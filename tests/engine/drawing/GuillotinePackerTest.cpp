/*
 * Places rectangles in a packer and checks which free area each one gets and what is left of that
 * area.
 */
#include "engine/drawing/GuillotinePacker.h"

#include <gmock/gmock.h>

namespace {

using Area = GuillotinePacker::Area;

TEST(GuillotinePackerTest, CutsOffWhatItPlaces) {
  GuillotinePacker packer(2048, 2048);
  EXPECT_EQ(packer.Insert(104, 54), (Area{0, 0, 104, 54}));
  EXPECT_THAT(packer.FreeRectangles, testing::ElementsAre(Area{0, 54, 2048, 1994}, Area{104, 0, 1944, 54}));
  EXPECT_EQ(packer.Insert(2048, 1994), (Area{0, 54, 2048, 1994}));
  // Only 1944 x 54 is free. Turned on its side it would fit, but the packer does not turn
  // anything.
  EXPECT_EQ(packer.Insert(10, 55).height, 0) << "no room";
  EXPECT_EQ(packer.Insert(1944, 54), (Area{104, 0, 1944, 54}));
  EXPECT_THAT(packer.FreeRectangles, testing::IsEmpty());
}

TEST(GuillotinePackerTest, AnExactFitWinsOverAnyScore) {
  using enum GuillotinePacker::FreeRectChoiceHeuristic;
  for (const auto choice : {RectBestAreaFit, RectWorstAreaFit, RectWorstLongSideFit}) {
    GuillotinePacker packer(1, 1);
    packer.FreeRectangles = {{0, 0, 50, 50}, {100, 0, 20, 10}, {200, 0, 21, 10}};
    EXPECT_EQ(packer.Insert(20, 10, choice), (Area{100, 0, 20, 10}));
    // Now 21 x 10 leaves the least area over, 10, and 50 x 50 the most, 2300.
    EXPECT_EQ(packer.Insert(20, 10, choice).x, choice == RectBestAreaFit ? 200 : 0);
  }
}

}  // namespace
