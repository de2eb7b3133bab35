#include "engine/maths/Color.h"

Color Color::FromHsv(float hue, float saturation, float value) {
  // Each channel is at `value` for a third of the circle round its own hue, and fades on both sides.
  const auto channel = [&](float ownHue) {
    const float distance = std::abs(DeltaAngle(ownHue, hue * 360)) / 60;
    return value * (1 - saturation * Clamp01(distance - 1));
  };
  return {channel(0), channel(120), channel(240)};
}

Color::Hsv Color::ToHsv() const {
  const float value = std::max({r, g, b});
  const float range = value - std::min({r, g, b});
  if (range <= 0 || value <= 0) return {0, 0, value};
  const float sixths = value == r ? (g - b) / range : value == g ? 2 + (b - r) / range : 4 + (r - g) / range;
  return {Repeat(sixths / 6, 1), range / value, value};
}
