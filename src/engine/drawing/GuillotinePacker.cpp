/*
 * Insert picks a free rectangle by score, places the wanted one in its upper left corner and puts
 * what remains back as up to two free rectangles. These never overlap, so neither do the placed
 * ones. Nothing is given back or joined again, so the order of insertion affects how much fits.
 */
#include "engine/drawing/GuillotinePacker.h"

#include <algorithm>
#include <cstdlib>
#include <limits>

GuillotinePacker::Area GuillotinePacker::Insert(int width, int height, FreeRectChoiceHeuristic choice,
                                                GuillotineSplitHeuristic split) {
  auto best = FreeRectangles.end();
  int bestScore = std::numeric_limits<int>::max();
  for (auto free = FreeRectangles.begin(); free != FreeRectangles.end(); ++free) {
    // An exact fit leaves no rest, so it wins at once, whatever the heuristic.
    if (free->width == width && free->height == height) {
      best = free;
      break;
    }
    if (free->width < width || free->height < height) continue;
    const int score = ScoreByHeuristic(*free, width, height, choice);
    if (score >= bestScore) continue;
    best = free;
    bestScore = score;
  }
  if (best == FreeRectangles.end()) return {};

  // A copy, because erase makes the iterator invalid.
  const Area free = *best;
  const Area placed{free.x, free.y, width, height};
  FreeRectangles.erase(best);
  const bool isHorizontal = SplitsHorizontally(free, placed, split);
  // One of the two also gets the corner between them. For 30 x 20 in 100 x 100 at 0, 0, a
  // horizontal cut leaves 100 x 80 below and 70 x 20 on the right.
  const Area below{free.x, free.y + height, isHorizontal ? free.width : width, free.height - height};
  const Area right{free.x + width, free.y, free.width - width, isHorizontal ? height : free.height};
  for (const Area& rest : {below, right}) {
    if (rest.width > 0 && rest.height > 0) FreeRectangles.push_back(rest);
  }
  return placed;
}

// The lowest score wins.
int GuillotinePacker::ScoreByHeuristic(const Area& free, int width, int height,
                                       FreeRectChoiceHeuristic choice) {
  const int area = free.width * free.height - width * height;
  // The braces make minmax return values; two plain arguments would give references to temporaries
  // that are already gone.
  const auto [shortSide, longSide] = std::minmax({free.width - width, free.height - height});
  switch (choice) {
    case FreeRectChoiceHeuristic::RectBestAreaFit:
      return area;
    case FreeRectChoiceHeuristic::RectBestShortSideFit:
      return shortSide;
    case FreeRectChoiceHeuristic::RectBestLongSideFit:
      return longSide;
    // Negated, so that the largest rest has the lowest score.
    case FreeRectChoiceHeuristic::RectWorstAreaFit:
      return -area;
    case FreeRectChoiceHeuristic::RectWorstShortSideFit:
      return -shortSide;
    case FreeRectChoiceHeuristic::RectWorstLongSideFit:
      return -longSide;
  }
  return std::numeric_limits<int>::max();
}

bool GuillotinePacker::SplitsHorizontally(const Area& free, const Area& placed,
                                          GuillotineSplitHeuristic split) {
  const int restWidth = free.width - placed.width, restHeight = free.height - placed.height;
  switch (split) {
    case GuillotineSplitHeuristic::SplitShorterLeftoverAxis:
      return restWidth <= restHeight;
    case GuillotineSplitHeuristic::SplitLongerLeftoverAxis:
      return restWidth > restHeight;
    case GuillotineSplitHeuristic::SplitMinimizeArea:
      // Compares the two pieces as they would be without the corner, and gives the corner to the
      // larger: above, 30 * 80 > 70 * 20, so the cut is horizontal.
      return placed.width * restHeight > restWidth * placed.height;
    case GuillotineSplitHeuristic::SplitMaximizeArea:
      return placed.width * restHeight <= restWidth * placed.height;
    case GuillotineSplitHeuristic::SplitShorterAxis:
      return free.width <= free.height;
    case GuillotineSplitHeuristic::SplitLongerAxis:
      return free.width > free.height;
  }
  return true;
}
