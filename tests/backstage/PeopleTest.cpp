/*
 * Dresses people in the bedroom with the panel's buttons and counts what their sockets hold, then
 * checks that leaving the room takes the people away again.
 */
#include "backstage/TeoriticalManualTest.h"
#include "framework/interaction/DraggableSocketHandler.h"
#include "framework/interaction/Socket.h"
#include "tests/backstage/BackstageGame.h"

using testing::IsEmpty;

namespace {

class PeopleToDress : public BackstageGame {
 protected:
  PeopleToDress() {
    Begin("Bedroom");
    game.Tap("testButton");
    game.Tap("testButton");
    game.Tap("dimensionButton");
  }
  int Worn(const char* socket) const { return game.Get<Socket>(socket)->Count(); }
};

TEST_F(PeopleToDress, WearWhatFitsThemAndNothingTwice) {
  game.Tap("nextPerson");
  game.Step(3);
  EXPECT_EQ(Worn("main/anna/Torso Socket"), 0);
  for (int i = 0; i < 3; ++i) {
    game.Tap("outfitButton");
    game.Tap("nextHat");
    game.Tap("nextShoe");
  }
  // Three rounds of tapping must replace, not add: three hats in turn still leave a count of 1. An
  // outfit may fill the torso with more than one piece, so there only zero is ruled out.
  EXPECT_GT(Worn("main/anna/Torso Socket"), 0);
  EXPECT_EQ(Worn("main/anna/Hat Socket"), 1);
  EXPECT_EQ(Worn("main/anna/Shoe Right Socket"), 1);
  EXPECT_EQ(Worn("main/anna/Shoe Left Socket"), 1);
  game.Tap("outfitButton#5");
  EXPECT_EQ(Worn("main/anna/Torso Socket"), 0) << "clothes of babies";
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(PeopleToDress, LeaveTheRoomAsItWas) {
  // Looks up the played room on each call, as it is left and entered again in between. Inactive
  // handlers count too, so one that is merely hidden would show up as a surplus.
  const auto things = [] {
    return PlayedRoom()->SaveScene()->All<SocketHandlerBase>(Inactive::Include).size();
  };
  const auto before = things();
  for (int person = 0; person < 4; ++person) {
    game.Tap("nextPerson");
    game.Step(3);
    for (const char* button :
         {"outfitButton", "nextHat", "nextGlasses", "nextNecklace", "nextShoe", "nextGlove"}) {
      game.Tap(button);
    }
  }
  GoTo(game, "Playroom");
  EXPECT_FALSE(game.FindIfAny("main/anna", Inactive::Include));
  GoTo(game, "Bedroom");
  EXPECT_EQ(things(), before);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
