/*
 * Checks how presses, moves and releases that arrive between frames turn into the touches and keys
 * a frame sees. Each test queues events, and NextFrame() then takes one step of the loop and lists
 * the touches of that frame as text.
 */
#include "engine/input/Touch.h"

#include <gmock/gmock.h>

#include "engine/input/Keys.h"
#include "engine/time/FrameLoop.h"
#include "engine/time/PerGame.h"

using enum TouchPhase;

namespace {

// The ids may be any numbers, even negative ones. Touches report small finger numbers in their
// place.
constexpr std::int64_t kThumb = 7001;
constexpr std::int64_t kPointer = -5;

class TouchTest : public testing::Test {
 protected:
  void TearDown() override { GameState::End(); }

  // Each touch of the next frame as "finger phase x".
  static std::vector<std::string> NextFrame() {
    // Indexed by the phase, so the words have to stand in the order of TouchPhase.
    static const char* const words[] = {"began", "moved", "stationary", "ended", "cancelled"};
    FrameLoop::Step();
    std::vector<std::string> lines;
    for (const Touch& touch : Touches::All()) {
      lines.push_back(std::to_string(touch.finger) + " " + words[int(touch.phase)] + " " +
                      std::to_string(int(touch.position.x)));
    }
    return lines;
  }
};

TEST_F(TouchTest, FingersKeepTheirNumber) {
  Touches::Press(kThumb, {10, 0});
  Touches::Press(kPointer, {20, 0});
  EXPECT_THAT(NextFrame(), testing::ElementsAre("0 began 10", "1 began 20"));
  // Moves within one frame merge, and only the last place, 25, is seen.
  Touches::Move(kPointer, {21, 0});
  Touches::Move(kPointer, {25, 0});
  Touches::Release(kThumb);
  EXPECT_THAT(NextFrame(), testing::ElementsAre("0 ended 10", "1 moved 25"));
  // The number 0 is free again and is given to the new touch, which is listed behind the older
  // one.
  Touches::Press(kThumb, {30, 0});
  EXPECT_THAT(NextFrame(), testing::ElementsAre("1 stationary 25", "0 began 30"));
  Touches::CancelAll();
  EXPECT_THAT(NextFrame(), testing::ElementsAre("1 cancelled 25", "0 cancelled 30"));
  EXPECT_THAT(NextFrame(), testing::IsEmpty());
}

TEST_F(TouchTest, NothingIsTooQuickToBeSeen) {
  // Two whole taps arrive before a single frame. Each needs a frame to begin and one to end, so
  // they are spread over four, and the move to x + 4 shows up in the end of its tap.
  for (const float x : {1.0f, 2.0f}) {
    Touches::Press(kThumb, {x, 0});
    Touches::Move(kThumb, {x + 4, 0});
    Touches::Release(kThumb);
  }
  EXPECT_THAT(NextFrame(), testing::ElementsAre("0 began 1"));
  EXPECT_THAT(NextFrame(), testing::ElementsAre("0 ended 5"));
  EXPECT_THAT(NextFrame(), testing::ElementsAre("0 began 2"));
  EXPECT_THAT(NextFrame(), testing::ElementsAre("0 ended 6"));
  EXPECT_THAT(NextFrame(), testing::IsEmpty());

  // A key let go within the same frame still counts as held for one frame.
  Keys::Press(Key::Back);
  Keys::Release(Key::Back);
  FrameLoop::Step();
  EXPECT_TRUE(Keys::WentDown(Key::Back) && Keys::IsHeld(Key::Back));
  FrameLoop::Step();
  EXPECT_FALSE(Keys::WentDown(Key::Back) || Keys::IsHeld(Key::Back));
}

}  // namespace
