/*
 * Finds out whether a line through one given cell of a square board, stored row by row, holds the
 * same mark throughout. Only the row, the column and the diagonals that contain the cell are
 * looked at.
 */
#include "sights/arcade/Cells.h"

namespace {

// One mark in all cells from the first one on, each `step` further.
bool ShowsOneMark(std::span<const Mark> cells, int first, int step, int count) {
  const auto mark = [&](int i) { return cells[first + i * step]; };
  for (int i = 0; i < count; ++i) {
    // Empty cells equal each other too, so they are ruled out by name.
    if (mark(i) == Mark::None || mark(i) != mark(0)) return false;
  }
  return true;
}

}  // namespace

bool IsLineThrough(int row, int column, int rowCount, std::span<const Mark> cells) {
  const int last = rowCount - 1;
  if (Count(cells) < rowCount * rowCount) return false;
  // On a board of 3, row 1 reads cells 3, 4, 5 and column 1 reads 1, 4, 7. The diagonals are 0, 4,
  // 8 and 2, 4, 6.
  return ShowsOneMark(cells, row * rowCount, 1, rowCount) ||
         ShowsOneMark(cells, column, rowCount, rowCount) ||
         (row == column && ShowsOneMark(cells, 0, rowCount + 1, rowCount)) ||
         (row + column == last && ShowsOneMark(cells, last, last, rowCount));
}
