/*
 * Starts the automatic walk through the rooms and follows it by what its label says. Comes plays
 * on until a text appears there, for up to 900 seconds, so a walk that gets stuck fails instead of
 * hanging. The tests differ in how the walk finds its rooms and in whether an error stops it.
 */
#include "backstage/AutoTestUI.h"
#include "engine/time/MainThread.h"
#include "tests/backstage/BackstageGame.h"

using testing::ElementsAre;
using testing::HasSubstr;
using testing::IsEmpty;
using testing::MatchesRegex;

namespace {

class Walk : public BackstageGame {
 protected:
  // Whether its label says so in the end.
  bool Comes(const std::string& text) {
    const auto says = [&] { return Written("walkResult").find(text) != std::string::npos; };
    return game.WaitUntil(says, 900);
  }
  std::string AllRooms() const { return std::to_string(Find<RoomManager>()->Rooms.size()); }
};

// Whatever the log tells about any room of the town fails here.
TEST_F(Walk, EntersAllRoomsTwiceMeetsPeopleAndTakesAPresent) {
  Begin("MainMenu");
  game.Tap("walkStart");
  EXPECT_TRUE(Comes("All tests completed!"));
  // The pattern has to cover the whole label. Its [1-9][0-9]+ asks for two digits or more, so at
  // least ten characters.
  EXPECT_THAT(Written("walkResult"),
              MatchesRegex(".*Unique rooms loaded:" + AllRooms() +
                           " Characters loaded:[1-9][0-9]+ Gift collected:True <<<<<"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Walk, FindsRoomsInTheListToo) {
  Begin("Kitchen");
  game.Get<AutoTestUI>("walk")->navigationType = AutoTestUI::NavigationType::RoomManager;
  game.Tap("walkStart");
  EXPECT_TRUE(Comes("Loaded Town current: 3 total: " + AllRooms()));  // the first one that it has not seen
  EXPECT_TRUE(Comes("current: " + AllRooms()));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(Walk, EndsWithTheFirstErrorOfAnyThread) {
  Begin("Kitchen");
  const auto fail = [] { Log::Error("a worker's"); };
  game.Get<AutoTestUI>("walk")->stopOnFirstConsole = false;
  game.Tap("walkStart");
  // With stopOnFirstConsole off, this error is logged but the walk still gets to load a room.
  Workers::Run(fail);
  EXPECT_TRUE(Comes("Loaded"));

  game.Get<AutoTestUI>("walk")->stopOnFirstConsole = true;
  Workers::Run(fail);
  game.Step(2);
  EXPECT_THAT(Written("walkResult"), HasSubstr("Stopping all tests"));
  // The message has to outlast five more seconds, or the walk would have gone on and written over
  // it.
  game.Wait(5);
  EXPECT_THAT(Written("walkResult"), HasSubstr("Stopping all tests"));
  Log::Error("later");
  EXPECT_THAT(game.Errors(), ElementsAre("a worker's", "a worker's", "later"));  // nobody else has missed one
}

TEST_F(Walk, ExistsInDevelopmentBuildsAlone) {
  // The flag is set before the backstage begins. Including inactive objects shows that the button
  // is missing and not just hidden.
  Begin("Kitchen", false);
  EXPECT_FALSE(game.FindIfAny("walkStart", Inactive::Include));
}

}  // namespace
