/*
 * Finds the number of columns first, since the wanted size and the place of each cell follow from
 * it. Without a fixed number it depends on the present width, so heights come out right only once
 * the widths are settled.
 */
#include "engine/controls/GridLayoutGroup.h"

#include <algorithm>

#include "engine/maths/Lists.h"

int GridLayoutGroup::Columns(int count) const {
  if (columns > 0) return columns;
  // Cells have one gap fewer than their number, so one is added: 320 units with cells of 100 and
  // gaps of 10 give 330 / 110 = 3. The small extra keeps rounding from losing a column.
  const float room = Rectangle()->Size().x - Padding(Axis::Horizontal) + spacing.x + 0.001f;
  return Clamp(FloorToInt(room / std::max(cellSize.x + spacing.x, 1.0f)), 1, std::max(count, 1));
}

float GridLayoutGroup::Length(Axis axis, int cells) const {
  return Along(axis, cellSize) * float(cells) + Along(axis, spacing) * float(std::max(cells - 1, 0));
}

LayoutSize GridLayoutGroup::WantedSize(Axis axis) const {
  const int count = Count(Children()), across = Columns(count);
  // Rows are rounded up: 7 children in 3 columns need (7 + 2) / 3 = 3.
  const int cells = axis == Axis::Horizontal ? std::min(count, across) : (count + across - 1) / across;
  const float wanted = Length(axis, cells) + Padding(axis);
  const bool canBeNarrower = axis == Axis::Horizontal && columns == 0;
  return {canBeNarrower ? cellSize.x + Padding(axis) : wanted, wanted, 0};
}

void GridLayoutGroup::ArrangeChildren(Axis axis) {
  const auto& children = Children();
  const int count = Count(children), across = Columns(count);
  const bool isHorizontal = axis == Axis::Horizontal;
  const int cells = isHorizontal ? std::min(count, across) : (count + across - 1) / across;
  const float start = StartOf(axis, Length(axis, cells)), size = Along(axis, cellSize);
  for (int i = 0; i < count; ++i) {
    const int cell = isHorizontal ? i % across : i / across;
    Put(children[i], axis, start + (size + Along(axis, spacing)) * float(cell), size);
  }
}
