#pragma once

#include "engine/controls/Layout.h"

// Says itself how large its control should be. Below 0 the control's other components say it.
class LayoutElementControl : public Component, public ILayoutElement {
 public:
  NAMED("m_IgnoreLayout") bool ignoreLayout = false;  // layout groups leave it alone
  NAMED("m_MinWidth") float minWidth = -1;
  NAMED("m_MinHeight") float minHeight = -1;
  NAMED("m_PreferredWidth") float preferredWidth = -1;
  NAMED("m_PreferredHeight") float preferredHeight = -1;
  NAMED("m_FlexibleWidth") float flexibleWidth = -1;  // its share of the room that is left over
  NAMED("m_FlexibleHeight") float flexibleHeight = -1;
  NAMED("m_LayoutPriority") int layoutPriority = 1;

  LayoutSize WantedSize(Axis axis) const override {
    return axis == Axis::Horizontal ? LayoutSize{minWidth, preferredWidth, flexibleWidth}
                                    : LayoutSize{minHeight, preferredHeight, flexibleHeight};
  }
  int LayoutPriority() const override { return layoutPriority; }
};
