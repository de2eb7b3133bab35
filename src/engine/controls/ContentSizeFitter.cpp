/*
 * Sets one side of the control's own rectangle to the minimum or preferred length that its
 * components ask for, while the other side keeps what it has.
 */
#include "engine/controls/ContentSizeFitter.h"

void ContentSizeFitter::Arrange(Axis axis) {
  const bool isHorizontal = axis == Axis::Horizontal;
  const FitMode fit = isHorizontal ? horizontalFit : verticalFit;
  if (fit == FitMode::Unconstrained) return;
  const LayoutSize wanted = Layout::WantedSize(Rectangle(), axis);
  const float length = fit == FitMode::MinSize ? wanted.min : wanted.preferred;
  const Vector2 size = Rectangle()->Size();
  if (length == Along(axis, size)) return;
  Rectangle()->SetSize(isHorizontal ? Vector2{length, size.y} : Vector2{size.x, length});
}
