#pragma once

#include "engine/controls/LayoutGroupBase.h"

// Places controls in cells of one size, row by row.
class GridLayoutGroup : public LayoutGroupBase {
 public:
  NOT_STORED Vector2 cellSize{100, 100};
  NOT_STORED Vector2 spacing;
  NOT_STORED int columns = 0;  // 0: as many as there is room for

  LayoutSize WantedSize(Axis axis) const override;

 private:
  void ArrangeChildren(Axis axis) override;
  int Columns(int count) const;
  float Length(Axis axis, int cells) const;
};
