#pragma once

#include "engine/controls/Layout.h"

// Makes its control as large as what it shows or holds, such as the content of a scroll view.
class ContentSizeFitter : public LayoutComponent {
 public:
  enum class FitMode { Unconstrained, MinSize, PreferredSize };

  NOT_STORED FitMode horizontalFit = FitMode::Unconstrained;
  NOT_STORED FitMode verticalFit = FitMode::Unconstrained;

  void Arrange(Axis axis) override;
};
