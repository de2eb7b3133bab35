/*
 * Follows a trip to the gift store: from the kitchen to the road, with the pedal to the door, then
 * along the belt of bags. Go brings the game to a room, and the other helpers read speeds, places
 * and prizes from objects of the current scene, so those for the road or the store need that room
 * to be open. The tests also check what the trip leaves behind: fuel spent, gravity, the room that
 * is saved and prizes already given.
 */
#include <gmock/gmock.h>

#include "engine/physics/Physics.h"
#include "framework/rooms/CurrencyManager.h"
#include "framework/rooms/SaveManager.h"
#include "game/progress/rewards/NewFeaturesManager.h"
#include "game/wheels/shopping/GiftDriving.h"
#include "game/wheels/shopping/GiftShopUI.h"
#include "tests/Visits.h"

using testing::Contains;
using testing::IsEmpty;
using testing::Not;

namespace {

// The gift store of the sample town, and the way there.
class ShoppingTest : public testing::Test {
 protected:
  void TearDown() override { EXPECT_THAT(game.Errors(), IsEmpty()); }

  // From the kitchen.
  void Go(const char* room) {
    // A game that has just begun or been restarted has no room yet, so it enters the kitchen
    // first; otherwise the trip starts from the room being played.
    if (!PlayedRoom()) Enter(game, "Kitchen");
    Find<NewFeaturesManager>()->LoadCustomRoom(Find<RoomManager>()->FindRoom(room));
    Arrive(game, room);
  }
  static auto* Money() { return Find<CurrencyManager>(); }

  // --- on the road ---
  static float Speed() { return Scenes::Get<GiftDrivingMovements>()->Speed(); }
  void DriveToStore() {
    // Speeds are negative on the way to the store, so below -0.9 is fast and above -0.1 is almost
    // standing. The pedal is held through all three waits, so the braking at the end does not come
    // from letting go.
    game.Press("pedal");
    EXPECT_TRUE(game.WaitUntil([] { return Speed() > -0.5f; }, 1)) << "it begins slowly";
    EXPECT_TRUE(game.WaitUntil([] { return Speed() < -0.9f; }, 2));
    EXPECT_TRUE(game.WaitUntil([] { return Speed() > -0.1f; }, 10)) << "it brakes at the store";
    game.Release();
  }

  // --- in the store ---
  static std::vector<float> Places() {
    std::vector<float> places;
    for (const auto& hook : Scenes::Get<GiftShopConveyorBelt>()->Gifts()) {
      places.push_back(hook->transform->Position().x);
    }
    return places;
  }
  static std::vector<std::string> Prizes() {
    std::vector<std::string> names;
    for (const auto& hook : Scenes::Get<GiftShopConveyorBelt>()->Gifts()) {
      // A hook without a bag adds an empty name, so the size of the list is the number of hooks,
      // not of bags.
      names.push_back(hook->Bag ? hook->Bag->rewardData->name : "");
    }
    return names;
  }
  void Wipe(Vector2 from, Vector2 to) {
    game.Press(from);
    game.Move(to, 0.3f);
    game.Release();
  }
  void OpenBag(const std::string& prize) {
    for (const auto& hook : Scenes::Get<GiftShopConveyorBelt>()->Gifts()) {
      if (!hook->Bag || hook->Bag->rewardData->name != prize) continue;
      hook->_clickable->SimulateTap();
      // The tapped bag needs this time to get from its hook to bagPlace, where the second tap
      // opens it.
      game.Wait(1);
      return game.Tap("bagPlace");
    }
    FAIL() << "there is no " << prize;
  }

  TestGame game{{.content = "content"}};
};

// --- the road ---

TEST_F(ShoppingTest, ThePedalLeadsToTheStore) {
  Go("GiftRoad");
  EXPECT_EQ(Speed(), -0.2f);
  const float hills = game.Find("farHills")->transform->Position().x;
  const float near = game.Find("nearHills")->transform->Position().x;
  const float clouds = game.Find("clouds")->transform->Position().x;
  DriveToStore();
  const float way = near - game.Find("nearHills")->transform->Position().x;
  // The hills move at different rates to give depth: when the near ones shift by 8, the far ones
  // shift by 5. The clouds stay where they are.
  EXPECT_NEAR(hills - game.Find("farHills")->transform->Position().x, way * 0.5f / 0.8f, 0.01f);
  EXPECT_EQ(game.Find("clouds")->transform->Position().x, clouds);
  Arrive(game, "GiftStore");
  game.Tap("backButton");
  Arrive(game, "Kitchen");
}

TEST_F(ShoppingTest, WhoIsCalledAwayAtTheDoorGetsIn) {
  Go("GiftRoad");
  DriveToStore();
  // The pause falls between the stop at the store and the change of room, which must still happen
  // after it.
  game.Pause();
  game.Resume();
  Arrive(game, "GiftStore");
}

TEST_F(ShoppingTest, TheGameGoesOnWhereTheChildCameFrom) {
  Go("GiftRoad");
  game.Pause();
  // Neither the road nor the store is remembered as the last room, so the save still names the
  // kitchen.
  EXPECT_EQ(Find<SaveManager>()->LastLoadedRoom(), "Kitchen");
  game.Resume();
  GoTo(game, "GiftStore");
  game.Pause();
  EXPECT_EQ(Find<SaveManager>()->LastLoadedRoom(), "Kitchen");
}

TEST_F(ShoppingTest, GravityIsBackInTheNextRoom) {
  Enter(game, "Kitchen");
  // A value other than the usual -9.81 shows whether the kitchen gets its own gravity back. The
  // handler notes it whenever a room opens: -9.81 for the road, then -5 for the kitchen.
  Physics::settings->gravity = {0, -5};
  std::vector<float> gravity;
  Find<RoomManager>()->OnRoomOpens +=
      {Find<RoomManager>(), [&](Room*) { gravity.push_back(Physics::settings->gravity.y); }};
  Go("GiftRoad");
  game.Tap("backButton");
  Arrive(game, "Kitchen");
  EXPECT_THAT(gravity, testing::ElementsAre(-9.81f, -5));
}

// --- the store ---

TEST_F(ShoppingTest, AVisitCostsACanisterOrWhatThereIs) {
  Enter(game, "Kitchen");
  // A visit takes 100, so 130 leaves 30; the next finds just 30 and takes it all, without going
  // below 0.
  for (const auto& [before, after] : {std::pair(130, 30), {30, 0}}) {
    Money()->AddFuel(before - Money()->GetFuel());
    Go("GiftStore");
    EXPECT_EQ(Money()->GetFuel(), after);
    GoTo(game, "Kitchen");
  }
}

TEST_F(ShoppingTest, BagsKeepTheirDistancesAndFollowAWipe) {
  Go("GiftStore");
  const auto distances = [] {
    std::vector<float> places = Places();
    std::ranges::sort(places);
    std::vector<int> found;
    // Sorted places give the gaps between neighbours, whatever the order of the hooks. Rounding to
    // tenths, where a gap of 2.5 becomes 25, keeps tiny float differences out of the comparison.
    for (std::size_t i = 1; i < places.size(); ++i)
      found.push_back(RoundToInt(10 * (places[i] - places[i - 1])));
    return found;
  };
  const auto atFirst = distances();
  game.Wait(60);
  EXPECT_EQ(distances(), atFirst);
  for (const auto& [to, way] : {std::pair(2.0f, 1), {-2.0f, -1}}) {
    Wipe({0, 5}, {to, 5});
    const float before = Places()[3];
    game.Wait(0.2f);
    // In 0.2 seconds a bag goes about 0.4 units, or 2 units a second, in the direction of the
    // wipe.
    EXPECT_NEAR(Places()[3] - before, 0.4f * float(way), 0.1f);
  }
  // The last wipe sent the belt to the left. A way of 0.3 units to the right is too short to turn
  // it, so the speed stays negative.
  Wipe({0, 5}, {0.3f, 5});
  EXPECT_LT(Scenes::Get<GiftShopConveyorBelt>()->_speed, 0) << "a tap";
}

TEST_F(ShoppingTest, WhatIsSpecialComesOnce) {
  Go("GiftStore");
  EXPECT_THAT(Prizes(), testing::AllOf(testing::SizeIs(8), Contains("MoonLamp"), Contains("Rocket")));
  OpenBag("MoonLamp");
  game.Wait(3);
  // The game is killed rather than closed, so the prize must have been saved by now.
  game.Restart(TestGame::Ending::Killed);
  Go("GiftStore");
  EXPECT_THAT(Prizes(), testing::AllOf(testing::SizeIs(8), Not(Contains("MoonLamp")), Contains("Rocket")));
}

TEST_F(ShoppingTest, OneBagAtATimeIsInFront) {
  Go("GiftStore");
  const auto hooks = Scenes::Get<GiftShopConveyorBelt>()->Gifts();
  hooks[0]->_clickable->SimulateTap();
  hooks[1]->_clickable->SimulateTap();
  game.Wait(1);
  // Both hooks were tapped without a frame in between. The first bag comes to the front, while the
  // second stays on its hook and can still be tapped later.
  EXPECT_EQ(hooks[0]->Bag->transform->Parent()->object->name, "bagPlace");
  EXPECT_EQ(hooks[1]->Bag->transform->Parent(), hooks[1]->transform);
  EXPECT_TRUE(hooks[1]->_clickable->IsEnabled());
  game.Tap("bagPlace");
  game.Wait(2);
  game.Tap(hooks[1]->Bag->object);  // behind the prize
  game.Wait(0.1f);
  EXPECT_EQ(hooks[1]->Bag->transform->Parent(), hooks[1]->transform);
}

}  // namespace
