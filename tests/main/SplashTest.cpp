#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "framework/rooms/LoadingScreenHandler.h"
#include "framework/rooms/RoomManager.h"
#include "framework/shell/ManagerRunner.h"
#include "framework/shell/SplashAnimation.h"
#include "tests/TestGame.h"

using testing::IsEmpty;

namespace {

TEST(Splash, GreetsThePlayerBeforeTheFirstRoomOpens) {
  TestGame game({.content = "content"});
  OpenRoom("Kitchen");
  ASSERT_TRUE(game.WaitUntil([] { return ManagerRunner::FindManagerRunner(); }));
  const Ref<SplashAnimation> splash = Scenes::Get<SplashAnimation>();
  ASSERT_TRUE(splash && splash->IsPlaying());  // it has outlived the loading scene
  const auto* rooms = ManagerRunner::FindManagerRunner()->GetManager<RoomManager>();
  const auto isRoomThere = [&] { return rooms->CurrentRoom() && rooms->CurrentRoom()->IsLoaded(); };
  bool wasRoomThere = false, hasFinished = false;
  splash->FinishedAnimation += {rooms, [&] { hasFinished = true; }};
  splash->Play();  // goes on
  ASSERT_TRUE(game.WaitUntil([&] { return !splash || (wasRoomThere |= isRoomThere()); }, 3));
  EXPECT_FALSE(wasRoomThere);
  EXPECT_TRUE(hasFinished);
  EXPECT_TRUE(game.WaitUntil(isRoomThere));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// And not to its buttons on a black screen.
TEST(Splash, LeadsToTheWholeTitle) {
  TestGame game({.scene = "loading"});
  ASSERT_TRUE(game.WaitUntil([] { return ManagerRunner::FindManagerRunner(); }));
  const auto isCovered = [] {
    const auto* splash = Scenes::Get<SplashAnimation>();
    return (splash && splash->IsPlaying()) || Scenes::Get<LoadingScreenHandler>();
  };
  EXPECT_TRUE(game.WaitUntil([&] { return !isCovered(); }));
  EXPECT_TRUE(PlayedRoom());
}

}  // namespace
