#pragma once

#include "engine/controls/Layout.h"

// Keeps the shape of its control.
class AspectRatioControl : public LayoutComponent {
 public:
  enum class AspectMode {
    None,
    WidthControlsHeight,
    HeightControlsWidth,
    FitInParent,
    EnvelopeParent,  // as small as possible without leaving anything of it free
  };

  NAMED("m_AspectMode") AspectMode aspectMode = AspectMode::None;
  NAMED("m_AspectRatio") float aspectRatio = 1;  // width by height

  void Arrange(Axis axis) override;
};
