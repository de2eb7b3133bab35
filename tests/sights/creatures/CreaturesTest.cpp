#include <gmock/gmock.h>

#include "engine/input/Touch.h"
#include "engine/physics/PolygonCollider2D.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "framework/interaction/Socket.h"
#include "sights/creatures/BirdPlaceToPlace.h"
#include "sights/creatures/ButterflyPath.h"
#include "sights/creatures/CharacterColorChange.h"
#include "sights/creatures/N20InsectSpawner.h"
#include "tests/Visits.h"
#include "town/characters/CharacterHair.h"
#include "town/gifts/DailyGiftDraggableMermaid.h"

using testing::IsEmpty;

namespace {

class Creatures : public VisitTest {
 protected:
  Creatures() : VisitTest("Meadow") {}

  void DropOnto(const char* thing, const char* person) {
    auto* draggable = game.Get<Draggable>(person);
    draggable->transform->SetParent(nullptr);
    draggable->transform->SetPosition(game.Find(thing)->transform->Position() + Vector3{0, 1.6f, 0});
    draggable->BeginFall();
    game.Wait(1);
  }
  bool IsTaken(const std::string& branch) { return game.Get<DataHolderBool>(branch)->values.front(); }
};

const char* const kBranches[] = {"lowLeft", "lowRight", "highLeft", "highRight", "top"};

TEST_F(Creatures, BirdsShareBranches) {
  game.Wait(3);
  for (int i = 0; i < 12; ++i) {
    const std::string before = game.HolderOf("robin");
    game.Tap("robin");
    game.Wait(2);
    EXPECT_NE(game.HolderOf("robin"), before);
    EXPECT_NE(game.HolderOf("robin"), game.HolderOf("wren"));
  }

  // Saved in the middle of a flight, and opened again: as many branches are taken as there are birds.
  game.Tap("wren");
  GoTo(game, "Garden");
  GoTo(game, "Meadow");
  game.Wait(3);
  for (const char* branch : kBranches) {
    EXPECT_EQ(IsTaken(branch), game.HolderOf("robin") == branch || game.HolderOf("wren") == branch) << branch;
  }
  for (const char* branch : kBranches) game.Get<DataHolderBool>(branch)->values = {true};
  const std::string before = game.HolderOf("robin");
  game.Tap("robin");
  game.Wait(2);
  EXPECT_EQ(game.HolderOf("robin"), before) << "there is no other";
}

TEST_F(Creatures, AButterflyWithoutAWayStays) {
  auto* butterfly = game.Get<ButterflyPath>("butterfly");
  butterfly->polygonCollider->SetPoints({{0, 1}, {0, 1}, {0, 1}});
  butterfly->pausePositionsIndex.clear();
  butterfly->SetPath();
  game.Wait(6);
  const Vector3 place = butterfly->transform->Position();
  game.Wait(1);
  EXPECT_EQ(butterfly->transform->Position(), place);
}

TEST_F(Creatures, AnInsectWithoutADestinationRests) {
  auto* box = game.Get<N20InsectSpawner>("bugBox");
  box->targetDestinations.resize(1);
  box->availableInsects.assign(2, box->insectsToSpawn.front());
  game.Tap("bugBox");
  game.Wait(12);
  const SceneObject* ladybird = game.FindIfAny("ladybird(Clone)");
  EXPECT_TRUE(ladybird || game.FindIfAny("beetle(Clone)"));
  EXPECT_EQ(box->availableInsects.size(), 1u) << "there are two of a kind";
}

TEST_F(Creatures, ACaughtInsectStaysWithTheChildWhileOthersOfItsKindFlyOn) {
  auto* box = game.Get<N20InsectSpawner>("bugBox");
  box->availableInsects.assign(2, box->insectsToSpawn.front());
  for (int i = 0; i < 2; ++i) box->SpawnInsect();
  game.Wait(0.5f);
  game.Tap("ladybird(Clone)");
  game.Press("ladybirdToy");
  game.Wait(12);  // several flights
  EXPECT_TRUE(game.Find("ladybird(Clone)"));
  EXPECT_TRUE(game.FindIfAny("ladybirdToy"));
}

TEST_F(Creatures, AnInsectWithoutAToyIsOnlyToLookAt) {
  SceneObject* made = CopyAsTemplate(game.Find("bugBox"));
  made->name = "firefly";
  auto* box = made->Get<N20InsectSpawner>();
  box->firstStart = true;
  for (N20Insect* insect : box->insectsToSpawn) insect->draggableGo = nullptr;
  BringToLife(made);
  game.Step();
  box->SpawnInsect();
  EXPECT_EQ(box->availableInsects.size(), 1u);
}

TEST_F(Creatures, AnInsectWhoseToyIsAwayStaysInItsBox) {
  DestroyNow(game.Find("ladybirdToy", Inactive::Include));  // somebody has carried it off
  for (int i = 0; i < 4; ++i) game.Get<N20InsectSpawner>("bugBox")->SpawnInsect();
  game.Step();
  EXPECT_TRUE(game.FindIfAny("beetle(Clone)"));
  EXPECT_FALSE(game.FindIfAny("ladybird(Clone)")) << "nobody could catch it";
}

TEST_F(Creatures, AFireflyStaysInTheRoomWhenAMouseLetsGoOfHerOutsideOfTheWindow) {
  const Room* room = CurrentRoom();
  Transform* firefly = game.Find("firefly")->transform;
  firefly->SetPosition({room->LeftLimit + 2, 5, 0});
  SlideTo(room->LeftLimit);
  game.Step();
  game.Press("firefly");
  Touches::Move(0, {-800, 400});
  game.Wait(0.5f);
  EXPECT_LT(firefly->Position().x, room->LeftLimit);
  game.Release();
  game.Wait(0.5f);
  EXPECT_GE(firefly->Position().x, room->LeftLimit);
}

TEST_F(Creatures, PeopleAreNormalInEverySave) {
  game.Put("ben", {16, 1.5f});
  game.Look("thundercloud");
  DropOnto("thundercloud", "ben");
  EXPECT_TRUE(game.FindIfAny("shockedBoy(Clone)"));
  EXPECT_GT(game.Find("ben")->transform->Position().y, 15) << "he waits where nobody sees him";
  const Vector3 place = game.Find("shockedBoy(Clone)")->transform->Position();
  game.Pause();
  game.Step();
  game.Resume();
  game.Step();
  EXPECT_EQ(game.Find("shockedBoy(Clone)")->transform->Position(), place) << "some saves later he is gone";
  game.Look("sheep");
  DropOnto("sheep", "flora");
  EXPECT_TRUE(game.FindIfAny("hairOnEnd(Clone)"));
  GoTo(game, "Garden");
  GoTo(game, "Meadow");
  EXPECT_LT(game.Find("ben")->transform->Position().y, 10);
  EXPECT_EQ(game.Find("flora")->AllBelow<CharacterHair>(Inactive::Include).size(), 1u);

  auto* flora = game.Get<CharacterController>("flora");
  const Color skin = flora->Head()->color;
  game.Look("berrySeat");
  game.Get<Socket>("berrySeat")->TryToReceive(flora->object);
  game.Wait(1);
  game.Tap("toneButton");
  game.Wait(2);
  EXPECT_NE(flora->Head()->color, skin);
  game.Pause();
  game.Step();
  game.Resume();
  game.Step();
  EXPECT_EQ(flora->Head()->color, skin);
}

TEST(SeaChest, ABubbleCarriesThePresentUp) {
  TestGame game({.content = "content"});
  Enter(game, "Playroom");
  game.Look("seaChest");
  auto* gift = game.Get<DailyGiftDraggableMermaid>("seaChest");
  EXPECT_EQ(gift->transform->Scale().x, 0) << "nobody sees it before its day";
  gift->GiveGift();
  game.Wait(2);
  EXPECT_GT(gift->transform->Position().y, 4);
  EXPECT_FALSE(gift->notReceivedYet);
  game.Wait(3);
  EXPECT_FALSE(game.FindIfAny("bubble"));
  EXPECT_LT(gift->transform->Position().y, 3) << "it has fallen";
  EXPECT_EQ(gift->transform->Scale().x, 1);
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
