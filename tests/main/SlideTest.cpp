#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "engine/input/Touch.h"
#include "engine/time/FrameLoop.h"
#include "framework/rooms/MainCameraController.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"
#include "tests/Visits.h"

using testing::IsEmpty;

namespace {

float LeftEdge() { return Camera::Main()->ScreenToWorld({}).x; }
float RightEdge() { return Camera::Main()->ScreenToWorld({float(Screen::Width()), 0}).x; }

// Rooms are wider than the screen.
TEST(Slide, AFingerOnTheWallPullsTheRoomAlong) {
  TestGame game({.content = "content"});
  OpenRoom("Kitchen");
  const auto isThere = [] {
    const auto* runner = ManagerRunner::FindManagerRunner();
    return runner && !runner->GetManager<RoomManager>()->IsLoadingRoom() &&
           runner->GetManager<RoomManager>()->CurrentRoom();
  };
  ASSERT_TRUE(game.WaitUntil(isThere));

  const float before = LeftEdge();
  game.Press({2, 8});
  game.Move({1, 8}, 0.5f);
  const float pulled = LeftEdge();
  EXPECT_GT(pulled, before + 0.5f);
  game.Release();
  game.Wait(0.2f);
  const float gliding = LeftEdge();
  EXPECT_GT(gliding, pulled);
  game.Wait(5);
  const float rest = LeftEdge();
  game.Step();
  EXPECT_EQ(LeftEdge(), rest);

  const float end = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>()->CurrentRoom()->RightLimit;
  for (int pull = 0; pull < 3; ++pull) {
    const float middle = (LeftEdge() + RightEdge()) / 2;
    game.Press({middle + 2, 8});
    game.Move({middle - 8, 8}, 0.2f);
    game.Release();
    game.Wait(2);
  }
  EXPECT_NEAR(RightEdge(), end, 0.01f);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// Some hold the tablet with a thumb on the picture, and cheap screens report a finger now and then.
TEST(Slide, TheSameSwipeSlidesTheRoomEquallyFar) {
  constexpr float kSeconds = 0.4f, kWay = 6, kTrembling = 0.06f, kRoll = 0.3f;  // units
  const struct {
    const char* what;
    int frameRate, framesPerReport;
    bool hasThumb;
  } swipes[] = {{"in each frame", 30, 1, false},           {"in every other frame", 30, 2, false},
                {"in every third frame", 30, 3, false},    {"in each of 60 frames", 60, 1, false},
                {"in every other of 60", 60, 2, false},    {"in every third of 60", 60, 3, false},
                {"beside a trembling thumb", 30, 1, true}, {"beside it, in every third of 60", 60, 3, true}};
  TestGame game({.content = "content"});
  Enter(game, "Garden");
  MainCameraController& camera = Find<RoomManager>()->GameCameraController();
  const Vector2 start = camera.WorldPosition();
  const float unit = float(Screen::Height()) / 10;
  const Vector2 thumb{unit, 9.5f * unit}, finger{12 * unit, 9.5f * unit};
  std::optional<float> usual;
  for (const auto& [what, frameRate, framesPerReport, hasThumb] : swipes) {
    FrameLoop::SetFrameRate(frameRate);
    if (hasThumb) {
      Touches::Press(1, thumb);
      game.Step();
      Touches::Move(1, thumb + Vector2{kRoll * unit, 0});  // it rolls a little
      game.Wait(3);
    }
    camera.FreeMoveCamera(start);
    Touches::Press(2, finger);
    game.Step();
    const int frames = RoundToInt(kSeconds * float(frameRate));
    for (int frame = 1; frame < 10 * frames; ++frame) {
      if (hasThumb) Touches::Move(1, thumb + Vector2{(kRoll + float(frame % 2) * kTrembling) * unit, 0});
      if (frame <= frames && frame % framesPerReport == 0) {
        Touches::Move(2, finger - Vector2{kWay * unit * float(frame) / float(frames), 0});
      }
      if (frame == frames + 1) Touches::Release(2);
      game.Step();
    }
    Touches::Release(1);
    const float way = camera.WorldPosition().x - start.x;
    if (!usual) usual = way;
    EXPECT_NEAR(way, *usual, 0.05f * *usual) << what;
  }
  EXPECT_GT(*usual, kWay);
}

}  // namespace
