#include "framework/shell/QualitySettingsManager.h"

#include <gtest/gtest.h>

#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "engine/drawing/Window.h"
#include "engine/objects/World.h"
#include "engine/time/Time.h"
#include "tests/support/HiddenWindows.h"

namespace {

class QualitySettings : public testing::Test {
 protected:
  QualitySettings() {
    Time::SetClock(&clock);
    settings->TargetFramerate = 60;
  }
  void TearDown() override { EndGame(); }

  void OpenWindow() {
    HideWindows();
    Window::Get().Open("a window that nobody sees", 100, 100);
    settings->HandleAwake(nullptr);
  }

  // Answers the frame rate after so many frames, each of which takes so long.
  int Play(int frames, double seconds) {
    for (; frames > 0; --frames) {
      clock.Advance(seconds);
      FrameLoop::Step();
      settings->HandleUpdate(nullptr);
    }
    return FrameLoop::FrameRate();
  }

  // On a device that makes at most so many frames a second.
  int PlayRoom(double most) {
    Drawing::ShowWorld(false);
    Play(5, 0.2);
    Drawing::ShowWorld(true);
    Play(1, 0);
    tries += FrameLoop::FrameRate() > 30;
    for (int i = 0; i < 200; ++i) Play(1, 1 / std::min(most, double(FrameLoop::FrameRate())));
    return FrameLoop::FrameRate();
  }

  int tries = 0;  // rooms that began at the full rate
  ManualClock clock;
  QualitySettingsManager* settings = MakeAsset<QualitySettingsManager>("settings");
};

TEST_F(QualitySettings, ASlowDeviceShowsFewerFramesAndNoSlowMotion) {
  settings->HandleAwake(nullptr);
  EXPECT_EQ(FrameLoop::FrameRate(), 30) << "nobody looks";
  OpenWindow();
  EXPECT_EQ(Play(300, 1.0 / 60), 60);
  EXPECT_EQ(Play(10, 0.2), 60) << "a hitch";
  EXPECT_EQ(Play(100, 1.0 / 45), 30);
}

TEST_F(QualitySettings, OneSlowRoomLeavesTheOthersSmooth) {
  OpenWindow();
  for (int visit = 0; visit < 3; ++visit) {
    EXPECT_EQ(PlayRoom(45), 30);
    EXPECT_EQ(PlayRoom(200), 60);
    EXPECT_EQ(PlayRoom(200), 60);
  }
}

TEST_F(QualitySettings, ADeviceThatIsAlwaysSlowKeepsToOneRate) {
  OpenWindow();
  for (int room = 0; room < 100; ++room) EXPECT_EQ(PlayRoom(45), 30);
  EXPECT_LE(tries, 7);
}

// Its frames come when the screen shows them, however quick the device is.
TEST_F(QualitySettings, TheGameKeepsTheTimeOfASlowScreen) {
  OpenWindow();
  struct Case {
    int told, shown;
  };
  for (const auto& [told, shown] : {Case{50, 50}, Case{30, 30}, Case{25, 25}, Case{144, 60}, Case{0, 60}}) {
    Screen::SetRefreshRate(told);
    settings->HandleAwake(nullptr);
    EXPECT_EQ(PlayRoom(shown), shown) << told;
  }
}

}  // namespace
