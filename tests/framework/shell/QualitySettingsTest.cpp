#include "framework/shell/QualitySettingsManager.h"

#include <gtest/gtest.h>

#include "engine/drawing/Window.h"
#include "engine/objects/World.h"
#include "engine/time/Time.h"
#include "tests/support/HiddenWindows.h"

namespace {

TEST(QualitySettings, ASlowDeviceShowsFewerFramesAndNoSlowMotion) {
  ManualClock clock;
  Time::SetClock(&clock);
  auto* settings = MakeAsset<QualitySettingsManager>("settings");
  settings->TargetFramerate = 60;
  settings->HandleAwake(nullptr);
  EXPECT_EQ(FrameLoop::FrameRate(), 30) << "nobody looks";

  HideWindows();
  Window::Get().Open("a window that nobody sees", 100, 100);
  settings->HandleAwake(nullptr);
  const auto play = [&](int frames, double seconds) {
    for (; frames > 0; --frames) {
      clock.Advance(seconds);
      FrameLoop::Step();
      settings->HandleUpdate(nullptr);
    }
    return FrameLoop::FrameRate();
  };
  EXPECT_EQ(play(300, 1.0 / 60), 60);
  EXPECT_EQ(play(10, 0.2), 60) << "a room opens";
  EXPECT_EQ(play(100, 1.0 / 45), 30);
  EndGame();
}

}  // namespace
