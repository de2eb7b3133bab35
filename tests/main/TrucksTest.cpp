/*
 * Plays the town with its sample content and checks what the trucks bring: bought looks, looks
 * from another game and things the child has unlocked. Each TrucksTest begins in the kitchen, goes
 * to the town and waits with a time limit until the goods arrive or the child is in the playroom.
 * The last test needs no game and sends street data through JSON and back.
 */
#include <gmock/gmock.h>

#include "engine/objects/Copy.h"
#include "engine/scenes/Resources.h"
#include "framework/rooms/SaveManager.h"
#include "tests/Visits.h"
#include "tests/support/FaultyDisk.h"
#include "town/errands/StreetData.h"
#include "town/errands/StreetTrucksManager.h"

using testing::IsEmpty;

namespace {

struct TrucksTest : testing::Test {
  TrucksTest() { Enter(game, "Kitchen"); }

  static bool IsInPlayroom() { return IsIn("Playroom"); }

  TestGame game{{.content = "content"}};
};

TEST_F(TrucksTest, LooksAreUnpackedInTheRoomWhereTheyGo) {
  auto* saves = Find<SaveManager>();
  // The unknown look is bought first, so the RUG arrives only if the truck gets past it.
  saves->BuySkin({"no such look", "Playroom", "town"});
  saves->BuySkin({"RUG", "Playroom", "town"});
  GoTo(game, "Town");
  ASSERT_TRUE(Scenes::Get<BoughtSkinsTruck>());
  PlayedRoom()->LeftLimit = -200;  // a long street makes nobody wait
  EXPECT_TRUE(game.WaitUntil(IsInPlayroom, 20)) << "its box has opened";
  game.Wait(8);
  EXPECT_TRUE(saves->IsSkinDelivered("RUG"));
  GoTo(game, "Town");
  EXPECT_FALSE(Scenes::Get<BoughtSkinsTruck>());
}

TEST_F(TrucksTest, AnotherGameSendsItsLooks) {
  GoTo(game, "Town");
  SkinData look;
  look.gameBundleID = "harbour";
  const auto send = [&](std::vector<SkinData> ids) {
    Copy(Resources::Load<SceneObject>("looksTruck")->Get<SkinTruck>())->ids = std::move(ids);
    game.Step(2);
    const std::vector<SkinTruckBox*> boxes = Scenes::All<SkinTruckBox>();
    return boxes.size();
  };
  EXPECT_EQ(send({SkinData()}), 0u) << "nobody knows that game";
  EXPECT_FALSE(Scenes::Get<SkinTruck>());
  // Four looks make three boxes, so a truck carries no more than three.
  EXPECT_EQ(send({look, look, look, look}), 3u);
  EXPECT_TRUE(game.WaitUntil(IsInPlayroom, 20));
  EXPECT_THAT(game.Errors(), IsEmpty());
}

// The disk is full when the child goes, but has room for the small records.
TEST_F(TrucksTest, BringAgainWhatCouldNotBeSaved) {
  Find<SaveManager>()->UnlockDraggable("KITE");
  GoTo(game, "Town");
  ASSERT_TRUE(game.WaitUntil([&] { return game.FindIfAny("kite"); }, 20));
  {
    const FaultyDisk disk([](std::string_view call, const std::string& path) {
      return call == "open" && path.find("/commit~/") != path.npos;
    });
    // Quits while the disk still fails, so the kite's room cannot be saved; the disk is whole
    // again before the restart.
    game.Quit();
  }
  game.Restart();
  Enter(game, "Town");
  EXPECT_FALSE(game.FindIfAny("kite"));
  EXPECT_TRUE(game.WaitUntil([&] { return game.FindIfAny("kite"); }, 20));
  game.Restart();
  Enter(game, "Town");
  game.Wait(1);
  EXPECT_TRUE(game.FindIfAny("kite"));
  // This time the save succeeded, so the kite stands there without a second truck.
  EXPECT_FALSE(game.FindIfAny("thingsTruck"));
}

TEST(StreetGameData, TravelsAsJson) {
  const std::string json =
      R"({"app_store_data":{"amazon":"a","android":"b","ios_app_id":7},"identifier":"harbour","id":2,)"
      R"("is_published":true,"name":"Harbour"})";
  EXPECT_EQ(StreetGameData::ConvertToJson({{"a", "b", 7}, "harbour", 2, true, "Harbour"}), json);
  // Reading and writing again gives the same text, so no field of it is lost on the way.
  EXPECT_EQ(StreetGameData::ConvertToJson(StreetGameData::CreateFromJson(json)), json);
}

}  // namespace
