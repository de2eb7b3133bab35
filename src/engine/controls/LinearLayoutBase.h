#pragma once

#include "engine/controls/LayoutGroupBase.h"

// Places controls one after the other.
class LinearLayoutBase : public LayoutGroupBase {
 public:
  NAMED("m_Spacing") float spacing = 0;
  // Whether they share what room is left over, even if they do not ask for it.
  NAMED("m_ChildForceExpandWidth") bool childForceExpandWidth = true;
  NAMED("m_ChildForceExpandHeight") bool childForceExpandHeight = true;
  // Whether it gives them their size too, or only their place.
  NAMED("m_ChildControlWidth") bool childControlWidth = true;
  NAMED("m_ChildControlHeight") bool childControlHeight = true;
  // Whether their scale counts.
  NAMED("m_ChildScaleWidth") bool childScaleWidth = false;
  NAMED("m_ChildScaleHeight") bool childScaleHeight = false;
  NAMED("m_ReverseArrangement") bool reverseArrangement = false;  // the last one first

  LayoutSize WantedSize(Axis axis) const override;

 protected:
  explicit LinearLayoutBase(Axis axis) : _axis(axis) {}

 private:
  void ArrangeChildren(Axis axis) override;
  LayoutSize SizeOf(const RectTransform* child, Axis axis) const;
  float ScaleOf(const RectTransform* child, Axis axis) const;

  const Axis _axis;
};

class HorizontalLayoutGroup : public LinearLayoutBase {
 public:
  HorizontalLayoutGroup() : LinearLayoutBase(Axis::Horizontal) {}
};

class VerticalLayoutGroup : public LinearLayoutBase {
 public:
  VerticalLayoutGroup() : LinearLayoutBase(Axis::Vertical) {}
};
