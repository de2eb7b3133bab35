/*
 * Converts colours from and to hue, saturation and value, and reads them from hexadecimal text.
 */
#include "engine/maths/Color.h"

#include <charconv>

Color Color::FromHsv(float hue, float saturation, float value) {
  // Each channel is at `value` for a third of the circle round its own hue, and fades on both sides.
  const auto channel = [&](float ownHue) {
    // Counted in sixths of the circle. At hue 1/6 red and green are both 1 away and stay full,
    // blue is 3 away and fades: yellow.
    const float distance = std::abs(DeltaAngle(ownHue, hue * 360)) / 60;
    return value * (1 - saturation * Clamp01(distance - 1));
  };
  return {channel(0), channel(120), channel(240)};
}

Color::Hsv Color::ToHsv() const {
  const float value = std::max({r, g, b});
  const float range = value - std::min({r, g, b});
  // Greys have no hue; leaving here also keeps the divisions below from dividing by 0.
  if (range <= 0 || value <= 0) return {0, 0, value};
  const float sixths = value == r ? (g - b) / range : value == g ? 2 + (b - r) / range : 4 + (r - g) / range;
  // Between red and blue the sixths are negative: (1, 0, 0.5) gives -0.5, which Repeat brings to
  // about 0.917.
  return {Repeat(sixths / 6, 1), range / value, value};
}

std::optional<Color32> Color32::Parse(std::string_view written) {
  if (!written.starts_with('#') || (written.size() != 7 && written.size() != 9)) return {};
  std::uint32_t number = 0;
  const char* end = written.data() + written.size();
  const auto [stop, error] = std::from_chars(written.data() + 1, end, number, 16);
  // Parsing stops at the first character that is no hex digit, so stopping early means bad text.
  if (error != std::errc() || stop != end) return {};
  // Without alpha the digits move up one byte and opaque is filled in: ff8000 becomes ff8000ff.
  if (written.size() == 7) number = number << 8 | 0xFF;
  return Color32(std::uint8_t(number >> 24), std::uint8_t(number >> 16), std::uint8_t(number >> 8),
                 std::uint8_t(number));
}
