#pragma once

#include <vector>

#include "engine/maths/Color.h"

// Colours from 0 to 1. Colour and transparency have keys of their own, by time.
struct Gradient {
  struct ColorKey {
    Color color = Color::kWhite;
    float time = 0;
  };
  struct AlphaKey {
    float alpha = 1;
    float time = 0;
  };

  std::vector<ColorKey> colorKeys;  // their alpha does not count; none = white
  std::vector<AlphaKey> alphaKeys;  // none = opaque

  Color Evaluate(float time) const;
};
