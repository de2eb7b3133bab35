#pragma once

#include <vector>

#include "engine/controls/Layout.h"
#include "engine/text/FontData.h"

// Places the controls right below it.
class LayoutGroupBase : public LayoutComponent, public ILayoutElement {
 public:
  NAMED("m_Padding") RectOffset padding;
  NAMED("m_ChildAlignment") TextAnchor childAlignment = TextAnchor::UpperLeft;

  void Arrange(Axis axis) final;
  void Forget() final;

 protected:
  const std::vector<RectTransform*>& Children() const;  // that it places
  virtual void ArrangeChildren(Axis axis) = 0;
  // From the left or from the top. Without a size it keeps its own.
  void Put(RectTransform* child, Axis axis, float start, float size = -1);

  float PaddingBefore(Axis axis) const {
    return float(axis == Axis::Horizontal ? padding.left : padding.top);
  }
  float Padding(Axis axis) const;
  float Alignment(Axis axis) const;  // 0 left or top, 0.5, 1
  // Where something of this length begins.
  float StartOf(Axis axis, float length) const;

 private:
  // What came out the last time.
  struct Place {
    int child = 0;
    float start = 0, size = 0;
    bool operator==(const Place&) const = default;
  };
  mutable std::vector<RectTransform*> _children;
  std::vector<Place> _places[2];
  std::size_t _next = 0;
};
