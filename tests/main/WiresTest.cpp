/*
 * Carries things from room to room and checks that objects which refer to each other still find
 * each other after being saved, unloaded and loaded elsewhere. Carry does the moving, and Shines
 * or sells then uses the connection and reports whether it had an effect.
 */
#include <gmock/gmock.h>

#include "framework/navigation/GoToSpawnPoint.h"
#include "framework/rooms/RoomSaver.h"
#include "sights/cookers/VendingMachineNew.h"
#include "tests/Visits.h"
#include "town/things/DraggablePairFinder.h"

using testing::IsEmpty;

namespace {

// A battery of the playroom makes the eyes of the robot there shine.
struct WiresTest : testing::Test {
  WiresTest() { Enter(game, "Playroom"); }

  void Carry(std::initializer_list<const char*> things, const std::string& room) {
    // Keeps the old room in from, so the callback does not depend on which room is current when it
    // runs. With no things it moves nothing, and Carry is a plain change of rooms.
    const auto carry = [&, from = CurrentRoom()] {
      for (const char* thing : things) {
        game.Find(thing)->Add<GoToSpawnPoint>()->spawnFromRoom = from;
        from->RoomSaver().MoveSceneObjectToRoom(game.Find(thing), room);
      }
    };
    Find<RoomManager>()->SaveUnloadAndGoToRoom(Find<RoomManager>()->FindRoom(room), RoomManager::kOwnStart,
                                               carry);
    Arrive(game, room);
  }
  bool Shines() {
    auto* battery = game.Get<DraggablePairFinder>("leftBattery");
    // Dark eyes are inactive, and an ordinary search would miss them.
    SceneObject* eyes = game.Find("robot/eyes", Inactive::Include);
    // Puts the eyes out first; otherwise eyes that were already shining would hide a broken
    // connection.
    battery->PairLost.Invoke(nullptr);
    const bool wasDark = !eyes->IsActive();
    battery->PairFound.Invoke(nullptr);
    return wasDark && eyes->IsActive();
  }

  TestGame game{{.content = "content"}};
};

TEST_F(WiresTest, FindWhoHasBeenAway) {
  EXPECT_TRUE(Shines());
  Carry({"robot"}, "Kitchen");
  Carry({}, "Playroom");
  game.Restart();
  Enter(game, "Kitchen");
  Carry({"robot"}, "Playroom");
  EXPECT_TRUE(Shines());

  Carry({"leftBattery"}, "Kitchen");
  Carry({}, "Playroom");
  Carry({"robot"}, "Kitchen");
  EXPECT_TRUE(Shines()) << "where neither of them is at home";
  game.Restart();
  Enter(game, "Kitchen");
  EXPECT_TRUE(Shines());
  EXPECT_THAT(game.Errors(), IsEmpty());
}

TEST_F(WiresTest, AMachineSellsAgainWhatHasBeenAway) {
  const auto sells = [&](const char* button) {
    auto* machine = game.Get<VendingMachineNew>("sodaMachine");
    // Starts from full credit, so any sale shows as credit below the maximum.
    machine->machineCredit = VendingMachineNew::maxCredit;
    game.Look("sodaMachine");
    game.Tap(button);
    game.Wait(3);
    return machine->machineCredit < VendingMachineNew::maxCredit;
  };
  GoTo(game, "Diner");
  Carry({"lemonade"}, "Square");
  Carry({}, "Diner");
  EXPECT_FALSE(sells("lemonButton"));
  EXPECT_TRUE(sells("berryButton")) << "the other buttons still work";
  Carry({}, "Square");
  Carry({"lemonade"}, "Diner");
  EXPECT_TRUE(sells("lemonButton"));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
