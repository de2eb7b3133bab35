#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Screen.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"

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
  game.Move({1.6f, 8}, 0.5f);
  const float pulled = LeftEdge();
  EXPECT_GT(pulled, before + 0.2f);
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

}  // namespace
