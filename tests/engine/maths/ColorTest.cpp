/*
 * Checks colours in their three forms, as floats, as bytes and as hexadecimal text, and gradients
 * that blend between them.
 */
#include "engine/maths/Color.h"

#include <gtest/gtest.h>

#include "engine/maths/Gradient.h"

TEST(Color, ConvertsToHueSaturationAndValue) {
  // Grey and black have no hue and read 0. The hue of {1, 0, 0.5} would be -1/12 and wraps to
  // 11/12. Values above 1 are kept: 1.5 with a least channel of 0.75 gives a saturation of 0.5.
  struct {
    Color color;
    float hue, saturation, value;
  } cases[] = {
      {{1, 0, 0}, 0, 1, 1},        {{0, 0.5f, 0}, 1 / 3.0f, 1, 0.5f},     {{0, 0, 1}, 2 / 3.0f, 1, 1},
      {{1, 1, 0}, 1 / 6.0f, 1, 1}, {{1, 0, 0.5f}, 11 / 12.0f, 1, 1},      {{0.4f, 0.4f, 0.4f}, 0, 0, 0.4f},
      {{0, 0, 0}, 0, 0, 0},        {{1.5f, 0.75f, 0.75f}, 0, 0.5f, 1.5f},
  };
  for (const auto& [color, hue, saturation, value] : cases) {
    const Color::Hsv hsv = color.ToHsv();
    EXPECT_NEAR(hsv.hue, hue, 1e-6f);
    EXPECT_NEAR(hsv.saturation, saturation, 1e-6f);
    EXPECT_EQ(hsv.value, value);
    EXPECT_EQ(Color::FromHsv(hue, saturation, value), color) << hue;
  }
}

TEST(Color, BytesRoundAndAreLimited) {
  for (int i = 0; i < 256; i++) {
    const Color32 bytes(i, 255 - i, 0, i);
    EXPECT_EQ(Color32(Color(bytes)), bytes);
  }
  // Too large or too small channels are cut to 255 and 0, and 0.5 * 255 = 127.5 rounds up to 128.
  EXPECT_EQ(Color32(Color{1.5f, -1, 0.5f}), Color32(255, 0, 128));
}

TEST(Color, IsReadFromHexadecimalDigits) {
  EXPECT_EQ(Color32::Parse("#ff8000"), Color32(255, 128, 0));
  EXPECT_EQ(Color32::Parse("#FF800001"), Color32(255, 128, 0, 1));
  // A missing #, a wrong count of digits, other letters and a sign are all refused.
  for (const char* wrong : {"", "ff8000", "#ff800", "#ff80zz", "#-f8000"}) {
    EXPECT_EQ(Color32::Parse(wrong), std::nullopt) << wrong;
  }
}

TEST(Gradient, HasKeysOfItsOwnForTransparency) {
  Gradient gradient;
  EXPECT_EQ(gradient.Evaluate(0.5f), Color::kWhite);

  gradient.colorKeys = {{Color::kRed, 0.2f}, {Color::kBlue, 0.6f}};
  gradient.alphaKeys = {{0, 0}, {1, 0.5f}, {0, 1}};
  EXPECT_EQ(gradient.Evaluate(0), Color(1, 0, 0, 0));
  // Colour and alpha are blended apart: 0.4 is halfway from 0.2 to 0.6, but 0.4 / 0.5 = 0.8 of the
  // way to full alpha.
  EXPECT_EQ(gradient.Evaluate(0.4f), Color(0.5f, 0, 0.5f, 0.8f));
  EXPECT_EQ(gradient.Evaluate(0.5f), Color(0.25f, 0, 0.75f, 1));
  EXPECT_EQ(gradient.Evaluate(2), Color(0, 0, 1, 0));
}
