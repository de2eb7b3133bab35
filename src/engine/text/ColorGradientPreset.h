#pragma once

#include "engine/maths/Color.h"
#include "engine/objects/DataAsset.h"

struct VertexColorGradient {
  Color topLeft;
  Color topRight;
  Color bottomLeft;
  Color bottomRight;
};

// Colours for the letters of styled texts: kept for files.
class ColorGradientPreset : public DataAsset {
 public:
  enum class ColorMode { Single, HorizontalGradient, VerticalGradient, FourCornersGradient };

  ColorMode colorMode = ColorMode::FourCornersGradient;
  Color topLeft;
  Color topRight;
  Color bottomLeft;
  Color bottomRight;
};
