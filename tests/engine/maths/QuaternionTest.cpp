/*
 * Checks the order of turns, the angles read back from a rotation, and blending between two
 * rotations.
 */
#include "engine/maths/Quaternion.h"

#include <gtest/gtest.h>

TEST(Quaternion, TurnsAboutZThenXThenY) {
  // z: right to up, x: up to forward, y: forward to right
  EXPECT_EQ(Quaternion::Euler(0, 0, 90) * Vector3::kRight, Vector3::kUp);
  EXPECT_EQ(Quaternion::Euler(90, 0, 90) * Vector3::kRight, Vector3::kForward);
  EXPECT_EQ(Quaternion::Euler(90, 90, 90) * Vector3::kRight, Vector3::kRight);
}

TEST(Quaternion, EulerAnglesReadBackFrom0To360) {
  // Angles can read back in another form of the same rotation: 100 about x becomes 80 with y and z
  // turned by 180. At x = 90, y and z turn about one axis, so z reads 0 and y takes 30 - 10 = 20;
  // at -90 it takes 30 + 10 = 40.
  struct {
    Vector3 set, read;
  } cases[] = {
      {{0, 0, 90}, {0, 0, 90}},     {{0, 0, -90}, {0, 0, 270}},    {{0, 0, 360}, {0, 0, 0}},
      {{0, 0, 180}, {0, 0, 180}},   {{0, 0, -1e-7f}, {0, 0, 0}},   {{10, 60, 200}, {10, 60, 200}},
      {{-30, 0, 45}, {330, 0, 45}}, {{100, 0, 0}, {80, 180, 180}}, {{90, 30, 0}, {90, 30, 0}},
      {{90, 30, 10}, {90, 20, 0}},  {{-90, 30, 10}, {270, 40, 0}},
  };
  for (const auto& [set, expected] : cases) {
    const Vector3 read = Quaternion::Euler(set).EulerAngles();
    EXPECT_LT(Distance(read, expected), 1e-3f)
        << set.x << " " << set.y << " " << set.z << " read " << read.x << " " << read.y << " " << read.z;
    // A tiny negative angle has to read as 0, not as 360.
    EXPECT_LT(std::max({read.x, read.y, read.z}), 360);
  }
  for (int degrees = 0; degrees < 360; degrees += 90) {
    EXPECT_EQ(Quaternion::Euler(0, 0, degrees).EulerAngles().z, degrees);
  }
}

TEST(Quaternion, BlendsGoTheShorterWay) {
  const Quaternion from = Quaternion::Euler(0, 0, 350);
  const Quaternion to = Quaternion::Euler(0, 0, 90);
  // The shorter way from 350 to 90 is 100 degrees through 0, so its middle is 40.
  EXPECT_NEAR(Lerp(from, to, 0.5f).EulerAngles().z, 40, 1e-3f);
  EXPECT_NEAR(Lerp(from, to, 2).EulerAngles().z, 90, 1e-3f);
  EXPECT_EQ(from * from.Inverse(), Quaternion{});
}
