/*
 * Watches fish, floating things and a pool at the Lake over many frames. Fish choose their own
 * time, so tests on them wait for a condition up to a limit instead of a fixed moment. Things are
 * dropped from above and given seconds to settle, and then the name of their holder tells where
 * they ended up. Several tests save in the middle, by a pause or by the fixture's Restart, and
 * look whether rods and things go on from there.
 */
#include <gmock/gmock.h>

#include "engine/physics/BoxCollider2D.h"
#include "framework/actions/ActionTransform.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "sights/water/FishMovement.h"
#include "sights/water/Nimbra15FishMovement.h"
#include "sights/water/PoolManager.h"
#include "tests/Visits.h"

namespace {

class Water : public VisitTest {
 protected:
  Water() : VisitTest("Lake") {}

  // Pauses first, because a killed game gets no orderly end in which to save. Pointers taken
  // before this have to be fetched again.
  void Restart() {
    game.Pause();
    game.Restart(TestGame::Ending::Killed);
    Enter(game, "Lake");
  }
};

// --- the pond ---

TEST_F(Water, FishStayWholeInTheWaterWhicheverWayTheyLook) {
  auto* pond = game.Get<Nimbra15FishMovement>("fishes");
  auto* trout = game.Get<BoxCollider2D>("trout");
  // Moves the collider off the fish's centre, so it reaches further on one side and changes sides
  // when the fish turns. At x = 10 its middle is at 10.5 one way and at 9.5 the other, unscaled,
  // so keeping just the fish's position in the water is not enough.
  trout->SetOffset({0.5f, 0});
  pond->speedInterval = {8, 10};
  const Bounds water = pond->waterCollider->WorldBounds();
  for (const bool isFree : {false, true}) {
    pond->moveOnY = isFree;
    game.Wait(13);  // the way that it was on, as slow as it was
    for (int i = 0; i < 300; ++i) {
      game.Step();
      const Bounds fish = trout->WorldBounds();
      ASSERT_GE(fish.Min().x, water.Min().x - 0.01f) << isFree;
      ASSERT_LE(fish.Max().x, water.Max().x + 0.01f) << isFree;
    }
  }
}

TEST_F(Water, AFishThatWasFrightenedOnItsWayLeavesTheHookToTheNext) {
  auto* pond = game.Get<Nimbra15FishMovement>("fishes");
  game.Carry("reedRod", "rodStand");
  const auto frightenTheCalledOne = [&] {  // a finger may miss it
    for (const auto& fish : pond->individualFishes) {
      if (!fish.isCalled) continue;
      // Kept apart from the list entry, which the tap may change. For the same reason the loop
      // ends with this fish instead of going on.
      const Transform* called = fish.transform;
      game.Tap(called->object);
      // False after a miss, so that WaitUntil tries again until the called fish has really been
      // frightened off.
      return !pond->IsCalled(called);
    }
    return false;
  };
  ASSERT_TRUE(game.WaitUntil(frightenTheCalledOne, 15));
  auto* hook = game.Get<Socket>("reedRod/hook");
  // The frightened fish is not coming, so one that was called after it has to bite.
  EXPECT_TRUE(game.WaitUntil([&] { return hook->Count() > 0; }, 40));
}

TEST_F(Water, ARodInItsStandGoesOnFishingAfterALoad) {
  game.Carry("reedRod", "rodStand");
  game.Wait(1.5f);
  Restart();
  // Fetched after the restart, which made the room anew.
  auto* hook = game.Get<Socket>("reedRod/hook");
  EXPECT_TRUE(game.WaitUntil([&] { return hook->Count() > 0; }, 40));
  game.Wait(2);
  EXPECT_FALSE(game.Get<ActionTransform>("reedRod")->IsOn());
}

TEST_F(Water, ABaitedLineComesUpWithTheRodAndBeforeASave) {
  auto* rod = game.Get<ActionTransform>("willowRod");
  auto* hand = game.Get<Socket>("jule/Hand Left Socket");
  ASSERT_TRUE(hand->TryToReceive(rod->object));
  game.Wait(0.5f);
  EXPECT_FALSE(rod->IsOn()) << "without a bait";
  ASSERT_TRUE(game.Get<Socket>("bait")->TryToReceive(game.Find("worm")));
  game.Wait(0.5f);
  EXPECT_TRUE(rod->IsOn());
  hand->TryToRemove(rod->object, true, false);
  // Looked at without a step in between: the line has to come up in the same moment as the rod is
  // taken away.
  EXPECT_FALSE(rod->IsOn());

  game.Wait(2);
  ASSERT_TRUE(hand->TryToReceive(rod->object));
  game.Wait(0.5f);
  EXPECT_TRUE(rod->IsOn());
  // Now the line is out when the pause comes, and the resumed game has to find it up, although rod
  // and bait are still in place.
  game.Pause();
  game.Step();
  game.Resume();
  game.Step();
  EXPECT_FALSE(rod->IsOn());
}

TEST_F(Water, ACalledGoldfishArrivesHoweverLongItsStepsAre) {
  auto* fish = game.Get<FishMovement>("goldfish");
  // At 60 frames a second this is half a unit per frame, fifty times the distance allowed below.
  // The fish has to stop on its place, or it would jump to and fro across it.
  fish->speedInterval = {30, 30};
  // With nothing to swim and no time to rest, going from one to the other takes no time, and must
  // not keep a frame from ending.
  fish->moveDistanceInterval = fish->stopDurationInterval = {};
  const Vector3 place{7, 1.5f, 0};
  fish->MoveTo(place, 0);
  EXPECT_TRUE(game.WaitUntil([&] { return (fish->transform->Position() - place).Length() < 0.01f; }, 1));
  game.Step(30);  // it neither swims nor rests, and the game goes on
}

// --- what floats ---

TEST_F(Water, WhatBouncesLiesStillOnWaterOnly) {
  game.Put("ball", {1, 6})->Get<Draggable>()->kinematicWhenDown = false;
  game.Wait(4);
  EXPECT_EQ(game.HolderOf("ball"), "water");
  // The water sets this for as long as the ball floats. The ball's own value, false, has to
  // survive the save, since it is wanted back when the ball is lifted out after the restart.
  EXPECT_TRUE(game.Get<Draggable>("ball")->kinematicWhenDown);
  Restart();
  game.Press("ball");
  game.Move({-7, 4}, 0.5f);
  EXPECT_FALSE(game.Get<Draggable>("ball")->kinematicWhenDown);
}

TEST_F(Water, ALongPressLeavesAThingInTheWater) {
  game.Put("apple", {1, 6});
  game.Wait(4);
  game.Press("apple");
  // The finger stays where it is, so this is a press without a drag.
  game.Wait(0.5f);
  game.Release();
  const float surface = game.Find("water")->transform->Position().y;
  for (int i = 0; i < 120; ++i) {
    game.Step();
    ASSERT_EQ(game.HolderOf("apple"), "water");
    // Leaves room for bobbing, but not for sinking or being thrown out.
    ASSERT_NEAR(game.Find("apple")->transform->Position().y, surface, 0.6f);
  }
}

TEST_F(Water, WhatLeavesTheWaterBobsNoMore) {
  game.Put("apple", {1, 6});
  game.Wait(4);
  auto* hand = game.Get<Socket>("jule/Hand Left Socket");
  ASSERT_TRUE(hand->TryToReceive(game.Find("apple")));
  game.Wait(1);
  // Relative to the hand, so that a movement of the arm does not count as bobbing.
  const Vector3 place = game.Find("apple")->transform->LocalPosition();
  game.Wait(1);
  EXPECT_LT((game.Find("apple")->transform->LocalPosition() - place).Length(), 0.01f);
}

// --- the pool ---

TEST_F(Water, WhoHasToMakeRoomSinksAndTheNextOneFloats) {
  auto* pool = game.Get<PoolManager>("pool");
  // One place, so tom's arrival has to send anna to the bottom, and the list of holders must not
  // grow.
  pool->maxAcceptedItems = 1;
  pool->discardIfFull = true;
  game.Look("pool");
  game.Put("anna", {18, 7});
  game.Wait(3);
  EXPECT_EQ(game.HolderOf("anna"), "poolSeat");
  game.Put("tom", {21, 7});
  game.Wait(3);
  EXPECT_EQ(game.HolderOf("tom"), "poolSeat");
  EXPECT_EQ(game.HolderOf("anna"), "poolBottom");
  EXPECT_EQ(pool->charactersHolders.size(), 1u);
}

TEST_F(Water, ARingWhoseSwimmerWasRefusedStaysWhereItIs) {
  game.Look("pool");
  game.Put("apple", {18, 7});
  game.Wait(3);
  EXPECT_EQ(game.HolderOf("apple"), "poolBottom");
  const float height = game.Find("poolRing")->transform->Position().y;
  // An apple is no swimmer: it goes to the bottom alone, and the ring may not follow it down.
  EXPECT_GT(height, 2) << "where the apple came in";
}

}  // namespace
