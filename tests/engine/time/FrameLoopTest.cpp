/*
 * Adds small callbacks to the phases of FrameLoop, steps it by hand and compares what they said
 * and in which order. Say writes to a list outside the fixture, so lambdas without captures can
 * reach it. SetUp empties that list, and TearDown ends the game, which puts the frame count, the
 * rate and the clock back for the next test.
 */
#include "engine/time/FrameLoop.h"

#include <gmock/gmock.h>

#include <stdexcept>
#include <string>
#include <vector>

#include "engine/time/PerGame.h"
#include "engine/time/Time.h"
#include "tests/support/Heard.h"

using testing::ElementsAre;

namespace {

std::vector<std::string> calls;

void Say(const char* what) { calls.push_back(what); }

class FrameLoopTest : public testing::Test {
 protected:
  void SetUp() override { calls.clear(); }
  void TearDown() override { GameState::End(); }
};

TEST_F(FrameLoopTest, RunsPhasesInOrderAndWhatWasAddedFirstFirst) {
  FrameLoop::Add(Phase::Drawing, [] { Say("draw"); });
  FrameLoop::Add(Phase::Update, [] { Say("update 1"); });
  FrameLoop::Add(Phase::Posted, [] { Say(FrameLoop::IsRunning() ? "posted" : "too early"); });
  FrameLoop::Add(Phase::Update, [] { Say("update 2"); });
  FrameLoop::Step();
  EXPECT_THAT(calls, ElementsAre("posted", "update 1", "update 2", "draw"));
  EXPECT_FALSE(FrameLoop::IsRunning());
}

TEST_F(FrameLoopTest, JoinsAPhaseInTheSameFrameUnlessItHasPassed) {
  FrameLoop::Add(Phase::Update, [] {
    // The callback runs again in the second frame; without this it would add both phases'
    // callbacks twice.
    if (Time::FrameCount() > 1) return;
    FrameLoop::Add(Phase::Input, [] { Say("input"); });
    FrameLoop::Add(Phase::LateUpdate, [] { Say("late"); });
  });
  FrameLoop::Step();
  // Input had already passed when its callback was added, so that one waits for the second frame,
  // while LateUpdate was still ahead.
  EXPECT_THAT(calls, ElementsAre("late"));
  FrameLoop::Step();
  EXPECT_THAT(calls, ElementsAre("late", "input", "late"));
}

TEST_F(FrameLoopTest, LogsWhatThrowsAndGoesOn) {
  const Heard log;
  FrameLoop::Add(Phase::Update, [] { throw std::runtime_error("no milk"); });
  FrameLoop::Add(Phase::Update, [] { Say("update"); });
  FrameLoop::Step();
  EXPECT_THAT(calls, ElementsAre("update"));
  // The loop adds its own words to the message of the exception.
  EXPECT_THAT(log.Lines(), ElementsAre("no milk in the frame loop"));
}

TEST_F(FrameLoopTest, GameTimeFollowsTheRateAndRealTimeTheClock) {
  ManualClock clock;
  // Starts away from zero to show that RealNow counts from the first step, giving 2, while
  // Milliseconds reads the clock itself, giving 502,000.
  clock.seconds = 500;
  Time::SetClock(&clock);
  EXPECT_FLOAT_EQ(Time::Frame(), 1 / 30.0f) << "before the first frame";
  FrameLoop::Step();
  clock.Advance(2);
  FrameLoop::Step();
  // Two frames at 30 a second, although two real seconds went by between them.
  EXPECT_NEAR(Time::Now(), 2 / 30.0, 1e-9);
  EXPECT_EQ(Time::FrameCount(), 2);
  EXPECT_EQ(Time::RealNow(), 2);
  EXPECT_EQ(Time::RealFrame(), 2);
  EXPECT_EQ(Time::Milliseconds(), 502'000);

  FrameLoop::SetFrameRate(60);
  FrameLoop::Step();
  EXPECT_FLOAT_EQ(Time::Frame(), 1 / 60.0f);
  EXPECT_NEAR(Time::Now(), 2 / 30.0 + 1 / 60.0, 1e-9);

  // Ended here and not just in TearDown, to see the defaults return while the local clock still
  // exists.
  GameState::End();
  EXPECT_EQ(Time::FrameCount(), 0);
  EXPECT_EQ(FrameLoop::FrameRate(), 30);
  EXPECT_NE(&Time::GetClock(), &clock) << "the next game would use a clock that may be gone";
}

}  // namespace
