#include <gmock/gmock.h>
#include <malloc.h>

#include "engine/drawing/Drawing.h"
#include "engine/drawing/Screen.h"
#include "main/Rooms.h"
#include "tests/TestGame.h"

using testing::IsEmpty;

namespace {

void VisitAllRooms(TestGame& game) {
  for (const char* room : {"MainMenu", "Town", "Kitchen", "Playroom"}) {
    OpenRoom(room);
    game.Step(3);
    Drawing::Screenshot();
  }
}

TEST(Town, EveryRoomOpensAndLeavesNothingBehind) {
  TestGame game({.content = "content"});
  Screen::SetSize(480, 270);
  for (int i = 0; i < 3; ++i) VisitAllRooms(game);
  const std::size_t before = mallinfo2().uordblks;
  for (int i = 0; i < 50; ++i) VisitAllRooms(game);
  constexpr std::size_t kSmall = 200'000;  // less than a kilobyte for each visit
  EXPECT_LT(mallinfo2().uordblks, before + kSmall);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
