/*
 * Follows a plant from the seed in its socket to the fruits that hang on it, are picked and grow
 * again. A fixture grows a plant with three fruits, lists what still hangs and picks with a
 * finger. The tests depend on elapsed time: growing needs about four and a half seconds, so
 * results are read after waits chosen to fall before or after an event. One test pours the seed
 * from a packet instead of handing it over.
 */
#include <gmock/gmock.h>

#include "engine/scenes/Resources.h"
#include "framework/interaction/RawConditions.h"
#include "framework/interaction/Socket.h"
#include "tests/framework/interaction/Nursery.h"
#include "town/plants/Seed.h"
#include "town/plants/SeedBag.h"
#include "town/plants/SeedPlant.h"

namespace {

class Plants : public testing::Test {
 protected:
  // With three tomatoes.
  SeedPlant* GrowTomatoes() {
    auto* plant = room.Put("plantPlace", {0, 3})->Get<SeedPlant>();
    SceneObject* seed = room.Put("tomatoSeed", {3, 2});
    // The place and the seed get time to settle before the seed is handed over. The checks in here
    // are EXPECT because a function that returns a value cannot use ASSERT.
    room.Wait(0.5f);
    EXPECT_TRUE(plant->Get<Socket>()->TryToReceive(seed));
    room.Wait(4.5f);
    EXPECT_TRUE(plant->grown);
    EXPECT_EQ(Fruits(plant).size(), 3u);
    return plant;
  }
  // The fruits hang below the plant's first child. A picked one is no longer below it, so the size
  // of the list tells how many are left.
  static std::vector<Draggable*> Fruits(const SeedPlant* plant) {
    return plant->transform->Child(0)->object->AllBelow<Draggable>();
  }
  void Pick(const Draggable* fruit) {
    room.Press(fruit->object);
    room.Move({5, 5}, 0.2f);
    room.Release();
  }

  Nursery room;
};

TEST_F(Plants, TheLastFruitThatWasPickedGrowsFirst) {
  const SeedPlant* plant = GrowTomatoes();
  const auto fruits = Fruits(plant);
  // The places are noted before picking, since the fruits themselves move away. Later a new fruit
  // is recognised by hanging within 0.01 of such a place.
  const Vector3 first = fruits[0]->transform->Position(), second = fruits[1]->transform->Position();
  const auto hangsAt = [&](const Vector3& place) {
    return std::ranges::any_of(Fruits(plant), [&](const Draggable* one) {
      return Distance(one->transform->Position().XY(), place.XY()) < 0.01f;
    });
  };
  Pick(fruits[0]);
  room.Wait(2.8f);
  Pick(fruits[1]);
  EXPECT_FALSE(hangsAt(first) || hangsAt(second));
  // By now the first place has been empty for about ten seconds and the second for seven, yet the
  // second one fills first. The other gets its turn within the next three.
  room.Wait(7);
  EXPECT_TRUE(hangsAt(second));
  EXPECT_FALSE(hangsAt(first));
  room.Wait(3);
  EXPECT_TRUE(hangsAt(first));
}

TEST_F(Plants, ASeedThatLiesInTheEarthFromTheBeginningGrows) {
  SceneObject* garden = SceneObject::Create("garden");
  garden->SetActive(false);
  auto* plant = Copy(Resources::Load<SeedPlant>("plantPlace"), garden->transform);
  // Both copies are made inside an inactive garden, so the plant wakes up with the seed already
  // below it and nobody hands it over.
  SceneObject* seed = Copy(Resources::Load<SceneObject>("tomatoSeed"), plant->transform);
  garden->SetActive(true);
  room.Wait(1);
  EXPECT_TRUE(plant->isGrowing);
  EXPECT_FALSE(seed->IsActive());
  room.Wait(3.5f);
  EXPECT_EQ(Fruits(plant).size(), 3u);
}

TEST_F(Plants, AFruitFallsAtATouch) {
  const SeedPlant* plant = GrowTomatoes();
  const Draggable* fruit = Fruits(plant).front();
  // The finger does not move, so a mere touch has to be enough to loosen the fruit.
  room.Tap(fruit->object);
  room.Wait(1);
  EXPECT_FALSE(fruit->transform->IsBelow(plant->transform));
  EXPECT_NEAR(fruit->GetLowestPoint(), 1, 0.01f) << "on the floor";
}

TEST_F(Plants, NothingGrowsInAnEmptyPlace) {
  auto* plant = room.Put("plantPlace", {0, 3})->Get<SeedPlant>();
  auto* seed = room.Put("tomatoSeed", {3, 2})->Get<Seed>();
  room.Wait(0.5f);
  ASSERT_TRUE(plant->Get<Socket>()->TryToReceive(seed->object));
  ASSERT_TRUE(room.WaitUntil([&] { return plant->animator->IsRunning(); })) << "from one picture to the next";
  // The touch comes in the middle of an animation. Growth has to be broken off at once and the
  // seed sent out of the socket.
  room.Tap(plant->object);
  EXPECT_FALSE(plant->hasBeenSetup);
  EXPECT_FALSE(plant->plantSpriteRenderer->object->IsActive());
  EXPECT_EQ(plant->Get<Socket>()->Count(), 0) << "the seed is on its way home";
  // Longer than a plant needs to grow, so a growth that was not really stopped would show.
  room.Wait(6);
  EXPECT_TRUE(Fruits(plant).empty());
  EXPECT_FALSE(plant->grown);
}

TEST_F(Plants, AGrowingPlaceWantsNoOtherSeed) {
  const SeedPlant* plant = GrowTomatoes();
  auto* socket = plant->Get<Socket>();
  // With room for two the socket would have a place left, so the refusal has to come from the
  // growing plant.
  socket->maxAcceptedItems = 2;
  SceneObject* other = room.Put("tomatoSeed", {4, 2});
  room.Wait(0.5f);
  socket->TryToReceive(other);
  room.Wait(0.5f);
  EXPECT_EQ(socket->Count(), 1);
  EXPECT_TRUE(other->IsActive());
  EXPECT_TRUE(RawConditions::Check(plant->object, nullptr, "source plant_grown is true"));
}

// Saved like that, it stands still, and the wait for what was picked begins anew.
TEST_F(Plants, ReadAgainAPlantGoesOnWhereItWas) {
  for (const bool growsAtOnce : {true, false}) {
    SeedPlant* plant = GrowTomatoes();
    // Set after growing, this tells the copy what to do about the missing fruit: true fills it in
    // at once, giving three after 0.2 seconds, while false starts with two and waits for the
    // third.
    plant->autoGrowFruits = growsAtOnce;
    Pick(Fruits(plant).front());
    const auto* copy = Copy(plant, Vector3{-5, 3, 0}, Quaternion::kIdentity);
    DestroyNow(plant->object);
    room.Wait(0.2f);
    EXPECT_EQ(Fruits(copy).size(), growsAtOnce ? 3u : 2u);
    room.Wait(11);
    EXPECT_EQ(Fruits(copy).size(), 3u);
    // A place that stayed in the queue would let a surplus fruit grow there later.
    EXPECT_TRUE(copy->queuedPositions.empty());
    DestroyNow(copy->object);
  }
}

TEST_F(Plants, APacketPoursOneOutAfterAWhile) {
  auto* bed = room.Put("plantPlace", {0, 3})->Get<SeedPlant>();
  auto* packet = room.Put("seedPacket", {4, 2})->Get<SeedBag>();
  room.Wait(1);
  // Holds the packet over the bed for the given time, then carries it back before letting go, so
  // that the time over the bed is what differs between the calls.
  const auto pour = [&](float seconds) {
    room.Press(packet->object);
    room.Move(bed->object, 0.3f);
    room.Wait(seconds);
    room.Move({4, 5}, 0.2f);
    room.Wait(0.2f);  // it is not thrown
    room.Release();
    room.Wait(1);
  };
  // One second is too short to lose a seed, and leaving early must not count as use. Two and a
  // half are enough for exactly one.
  pour(1);
  EXPECT_EQ(packet->usedCount, 0);
  EXPECT_FALSE(bed->isGrowing);
  pour(2.5f);
  EXPECT_EQ(packet->usedCount, 1);
  EXPECT_TRUE(bed->isGrowing);
}

}  // namespace
