#pragma once

#include <cstdint>
#include <vector>

// Finds room for small rectangles in a large one: each is cut off a free rectangle, and the rest of that
// falls into two.
class GuillotinePacker {
 public:
  struct Area {
    int x = 0;
    int y = 0;
    int width = 0;
    int height = 0;
    bool operator==(const Area&) const = default;
  };

  // Which free rectangle is taken.
  enum class FreeRectChoiceHeuristic : std::uint8_t {
    RectBestAreaFit,
    RectBestShortSideFit,
    RectBestLongSideFit,
    RectWorstAreaFit,
    RectWorstShortSideFit,
    RectWorstLongSideFit,
  };

  // How the rest is cut in two.
  enum class GuillotineSplitHeuristic {
    SplitShorterLeftoverAxis,
    SplitLongerLeftoverAxis,
    SplitMinimizeArea,
    SplitMaximizeArea,
    SplitShorterAxis,
    SplitLongerAxis,
  };

  std::vector<Area> FreeRectangles;

  GuillotinePacker(int width, int height) : FreeRectangles{{0, 0, width, height}} {}

  // Of height 0 when there is no room.
  Area Insert(int width, int height,
              FreeRectChoiceHeuristic choice = FreeRectChoiceHeuristic::RectBestAreaFit,
              GuillotineSplitHeuristic split = GuillotineSplitHeuristic::SplitMinimizeArea);

 private:
  static int ScoreByHeuristic(const Area& free, int width, int height, FreeRectChoiceHeuristic choice);
  static bool SplitsHorizontally(const Area& free, const Area& placed, GuillotineSplitHeuristic split);
};
