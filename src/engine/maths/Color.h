/*
 * Holds colours in two forms: Color with float channels for calculating, and Color32 with one byte
 * per channel for storage. Color32 turns into Color implicitly, so it can be passed wherever a
 * Color is taken. The way back must be written out, because it limits and rounds the channels.
 */
#pragma once

#include <cstdint>
#include <optional>
#include <string_view>

#include "engine/maths/Vector.h"

// Not limited to 0..1: light can be brighter than white. Fully transparent black unless set.
struct Color {
  float r = 0;
  float g = 0;
  float b = 0;
  float a = 0;

  constexpr Color() = default;
  // Three channels alone make an opaque colour, unlike Color(), whose alpha is 0.
  constexpr Color(float red, float green, float blue, float alpha = 1)
      : r(red), g(green), b(blue), a(alpha) {}

  // Only declared here, since Color is still incomplete inside its own body; the values follow
  // below the struct.
  static const Color kWhite, kBlack, kClear, kGray, kRed, kGreen, kBlue, kYellow;

  // All three from 0 to 1; a value above 1 gives channels above 1. Opaque.
  static Color FromHsv(float hue, float saturation, float value);
  // Hue is a part of the full circle, not degrees: 0 is red, 1/3 green, 2/3 blue.
  struct Hsv {
    float hue, saturation, value;
  };
  // Alpha is dropped, so a trip through Hsv and FromHsv comes back opaque. Greys answer hue 0 and
  // saturation 0.
  Hsv ToHsv() const;

  constexpr Color WithAlpha(float alpha) const { return {r, g, b, alpha}; }

  // The operators treat alpha like the other channels: opaque plus opaque has alpha 2, and half an
  // opaque colour is half transparent. Use WithAlpha afterwards where alpha should stay.
  friend constexpr Color operator+(Color a, Color b) { return {a.r + b.r, a.g + b.g, a.b + b.b, a.a + b.a}; }
  friend constexpr Color operator-(Color a, Color b) { return {a.r - b.r, a.g - b.g, a.b - b.b, a.a - b.a}; }
  friend constexpr Color operator*(Color a, Color b) { return {a.r * b.r, a.g * b.g, a.b * b.b, a.a * b.a}; }
  friend constexpr Color operator*(Color a, float f) { return {a.r * f, a.g * f, a.b * f, a.a * f}; }
  friend constexpr bool operator==(Color a, Color b) {
    return Vector4{a.r, a.g, a.b, a.a} == Vector4{b.r, b.g, b.b, b.a};
  }
};

inline constexpr Color Color::kWhite{1, 1, 1};
inline constexpr Color Color::kBlack{0, 0, 0};
inline constexpr Color Color::kClear{0, 0, 0, 0};
inline constexpr Color Color::kGray{0.5f, 0.5f, 0.5f};
inline constexpr Color Color::kRed{1, 0, 0};
inline constexpr Color Color::kGreen{0, 1, 0};
inline constexpr Color Color::kBlue{0, 0, 1};
inline constexpr Color Color::kYellow{1, 1, 0};

// Blends alpha as well, and limits t to 0..1.
constexpr Color Lerp(Color from, Color to, float t) { return from + (to - from) * Clamp01(t); }

// A colour as pictures hold it, one byte per channel.
struct Color32 {
  std::uint8_t r = 0;
  std::uint8_t g = 0;
  std::uint8_t b = 0;
  std::uint8_t a = 0;

  constexpr Color32() = default;
  constexpr Color32(std::uint8_t red, std::uint8_t green, std::uint8_t blue, std::uint8_t alpha = 255)
      : r(red), g(green), b(blue), a(alpha) {}
  // "#rrggbb" or "#rrggbbaa".
  static std::optional<Color32> Parse(std::string_view written);
  explicit Color32(Color color) : r(Byte(color.r)), g(Byte(color.g)), b(Byte(color.b)), a(Byte(color.a)) {}
  constexpr operator Color() const { return {r / 255.0f, g / 255.0f, b / 255.0f, a / 255.0f}; }

  constexpr bool operator==(const Color32&) const = default;

 private:
  // Limits before the cast, as a byte would wrap round: 1.2 * 255 is 306 and would end up as 50.
  // Halves go to the even number, so 0.5 (127.5) becomes 128.
  static std::uint8_t Byte(float channel) { return std::uint8_t(RoundToInt(Clamp01(channel) * 255)); }
};
