/*
 * Derives one side of its rectangle from the other, or both from the parent's size, so that width
 * by height stays at a set ratio.
 */
#include "engine/controls/AspectRatioControl.h"

void AspectRatioControl::Arrange(Axis axis) {
  RectTransform* own = Rectangle();
  const float ratio = std::max(aspectRatio, 0.001f);
  Vector2 size = own->Size();
  if (aspectMode == AspectMode::HeightControlsWidth) {
    size.x = size.y * ratio;
  } else if (aspectMode == AspectMode::WidthControlsHeight) {
    size.y = size.x / ratio;
  } else if (const auto* above = As<RectTransform>(own->Parent()); above && aspectMode != AspectMode::None) {
    if (axis == Axis::Vertical) return;
    const Vector2 room = above->Size();
    const bool isWider = room.x > room.y * ratio;
    // In a room of 200 by 100 with ratio 1, isWider is true: fitting gives 100 by 100, enveloping
    // 200 by 200.
    size = isWider == (aspectMode == AspectMode::FitInParent) ? Vector2{room.y * ratio, room.y}
                                                              : Vector2{room.x, room.x / ratio};
    own->SetAnchors({0, 0}, {1, 1});
    own->SetAnchoredPosition({0, 0});
  }
  if (size != own->Size()) own->SetSize(size);
}
