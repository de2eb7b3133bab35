#include "engine/scenes/Resources.h"
#include "framework/interaction/SocketTagValues.h"
#include "tests/support/Allocations.h"
#include "tests/town/kitchen/KitchenTest.h"
#include "town/kitchen/LiquidPouringMachine.h"
#include "town/kitchen/Sink.h"

using testing::ElementsAre;

namespace {

using Told = std::vector<std::string>;

// --- amounts ---

TEST_F(KitchenTest, NearlyFullIsFullAndNearlyEmptyIsEmpty) {
  LiquidItem* cup = AddCup("cup", "cup", 1);
  game.Step();
  EXPECT_EQ(cup->Amount(), 0.5f) << "more than fits in";
  Told told;
  const auto note = [&](const char* what) {
    return told.push_back(what + std::to_string(cup->Amount()).substr(0, 4));
  };
  cup->OnBecameEmpty += {cup, [&] { note("empty "); }};
  cup->OnBecameFull += {cup, [&] { note("full "); }};
  for (const auto& [written, stored] :
       {std::pair(0.0005f, 0.0f), {0.0f, 0.0f}, {0.25f, 0.25f}, {0.4995f, 0.5f}, {3.0f, 0.5f}}) {
    cup->SetAmount(written);
    EXPECT_EQ(cup->Amount(), stored) << written;
  }
  EXPECT_THAT(told, ElementsAre("empty 0.50", "full 0.25")) << "once each, with what was in it before";
  ExpectHolds(cup, {{"liquid_full is true", true}, {"liquid_empty is true", false}});
  EXPECT_EQ(cup->AddAmount(0.1f, false), 0);
  EXPECT_EQ(cup->AddAmount(-0.2f, false), -0.2f);
  ExpectHolds(
      cup, {{"liquid_full is true", false}, {"liquid_percent < 0.7", true}, {"liquid_percent > 0.7", false}});
  EXPECT_EQ(cup->AddAmount(-0.9f, false), -0.3f) << "no more than there is";
}

TEST_F(KitchenTest, ColorsMixByHowMuchThereIs) {
  LiquidItem* cup = AddCup("cup", "cup", 0.25f);
  const Color red = Color::kRed;
  game.Step();
  cup->Start(cup->KeepChanging(0.1f, &red));
  game.Wait(4);
  EXPECT_TRUE(cup->IsFull());
  EXPECT_NEAR(cup->GetColor().g, 0.5f, 0.001f);
  EXPECT_NEAR(cup->GetColor().r, 1, 0.001f);
  cup->constantColor = true;
  cup->SetAmount(0);
  cup->ChangeAmount(1, Color::kBlue, false);
  EXPECT_NEAR(cup->GetColor().g, 0.5f, 0.001f);
}

TEST_F(KitchenTest, FillsAndEmptiesByItself) {
  LiquidItem* cup = AddCup("cup", "cup", 0);
  game.Step();
  cup->StartAutoEmpty();
  EXPECT_FALSE(cup->shouldAutoChangeAmount);
  cup->StartAutoFill();
  game.Wait(1);
  EXPECT_NEAR(cup->Percent(), 0.5f, 0.02f);
  game.Wait(1.5f);
  EXPECT_TRUE(cup->IsFull());
  EXPECT_FALSE(cup->shouldAutoChangeAmount);
}

TEST_F(KitchenTest, CupsAtRestTakeNoMemory) {
  for (int i = 0; i < 20; ++i) AddCup("cup", "cup", 0.3f, {float(i) / 2 - 5, 1.5f});
  game.Wait(2);
  const Allocations allocations;
  game.Step(10);
  EXPECT_EQ(allocations.Count(), 0u);
}

// --- by hand ---

class Pouring : public KitchenTest {
 protected:
  Pouring() {
    glass = AddCup("glass", "shelf", 0.25f, {4, 1.5f});
    game.AddSocket("opening", "glass", {4, 1.5f})->transform->SetParent(glass->transform);
    jug = AddCup("jug", "glass", 0.5f);
    jug->currentColor = Color::kRed;
    jug->pouringSocketTags = {game.Kind("glass")};
    jug->snapPoint = {-1, -1};
    jug->pouringParticleEntity = AddStream(jug->transform->Child(0));
    HandlerOf(jug->Get<Draggable>())->tagData.front().hoverOnly = true;
    jug->OnPourStart += {jug, [this] { told.emplace_back("start"); }};
    jug->OnPourEnd += {jug, [this] { told.emplace_back("end"); }};
    game.Wait(1);
  }
  void HoldOverGlass(float seconds) {
    game.Press("jug");
    game.Move({4, 2}, 0.3f);
    game.Wait(seconds);
  }
  const Transform* Stream() const { return jug->pouringParticleEntity->transform; }

  LiquidItem* glass;
  LiquidItem* jug;
  Told told;
};

TEST_F(Pouring, TheJugTipsAndFillsTheGlass) {
  const Transform* picture = jug->transform->Child(0);
  HoldOverGlass(1.2f);
  EXPECT_TRUE(jug->isPouring);
  EXPECT_NEAR(picture->Angle(), 90, 0.1f);
  EXPECT_NEAR(PlaceOf(picture).x, 5, 0.02f);
  EXPECT_EQ(Stream()->Parent(), glass->transform);
  EXPECT_EQ(Stream()->Get<SortingGroup>()->sortingOrder, 3) << "right behind the surface";
  game.Wait(2);
  EXPECT_TRUE(glass->IsFull());
  EXPECT_NEAR(jug->Amount(), 0.25f, 0.001f);
  EXPECT_NEAR(glass->GetColor().g, 0.5f, 0.001f);
  EXPECT_FALSE(jug->isPouring);
  EXPECT_THAT(told, ElementsAre("start", "end"));
  game.Release();
  game.Wait(1.5f);
  EXPECT_NEAR(DeltaAngle(picture->Angle(), 0), 0, 0.1f);
  EXPECT_EQ(Stream()->Parent(), picture);
  EXPECT_EQ(Stream()->LocalPosition(), Vector3());
  EXPECT_EQ(Stream()->Get<SortingGroup>()->sortingOrder, 7);
}

TEST_F(Pouring, TheStreamStaysWhenTheGlassGoes) {
  Socket* postbox = game.AddSocket("postbox", "shelf", {-4, 6});
  const auto pourAgain = [&] {
    jug->SetAmount(0.5f);
    glass->SetAmount(0);
    HoldOverGlass(1.2f);
    EXPECT_EQ(Stream()->Parent(), glass->transform);
  };
  pourAgain();
  Put(glass, postbox);
  EXPECT_EQ(Stream()->Parent(), jug->transform->Child(0));
  game.Release();
  game.Wait(1);
  postbox->TryToRemove(glass->object, false, false);
  glass->transform->SetPosition({4, 1.5f});

  pourAgain();
  glass->Get<Draggable>()->DestroyMe(true, false, false);
  game.Wait(1);
  ASSERT_TRUE(jug->pouringParticleEntity);
  EXPECT_EQ(Stream()->Parent(), jug->transform->Child(0));
}

TEST_F(Pouring, NothingIsPouredAboveAHiddenGlass) {
  HoldOverGlass(1.2f);
  glass->object->SetActive(false);
  game.Step(2);
  EXPECT_FALSE(jug->isPouring);
  EXPECT_THAT(told, ElementsAre("start", "end"));
}

TEST_F(Pouring, AMouthDrinksUntilItIsEmpty) {
  Socket* mouth = game.AddSocket("mouth", "glass", {-4, 5});
  mouth->tags.emplace_back(SocketTagValues::CHARACTER_MOUTH());
  game.Press("jug");
  game.Move({-4, 5}, 0.3f);
  game.Wait(1);
  EXPECT_TRUE(jug->isDrinking);
  EXPECT_NEAR(jug->Amount(), 0.25f, 0.04f);
  game.Wait(1.2f);
  EXPECT_TRUE(jug->IsEmpty());
  EXPECT_FALSE(jug->isDrinking) << "though it is still held there";
}

TEST_F(Pouring, AnEmptyJugComesBackAsItWas) {
  jug->respawnFull = true;
  jug->ChangeColor(Color::kBlue);
  jug->SetAmount(0);
  jug->Get<Draggable>()->onBeforeRespawned(jug->Get<Draggable>());
  EXPECT_TRUE(jug->IsFull());
  EXPECT_EQ(jug->GetColor(), Color::kRed);
}

// --- machines ---

class Juice : public KitchenTest {
 protected:
  Juice() {
    place = game.AddSocket("place", "cup", {4, 4});
    SceneObject* object = SceneObject::Create("machine");
    machine = AddTo<LiquidPouringMachine>(object, [&](LiquidPouringMachine& made) {
      made.fillingSpeed = 0.25f;
      made.juiceTaps.resize(1);
      made.juiceTaps[0].socket = place;
      made.juiceTaps[0].color = Color::kRed;
      made.juiceTaps[0].particleSystem = AddStream(made.transform);
    });
    game.Step();
  }
  bool IsOn() const { return machine->juiceTaps[0].isOn; }
  const Transform* Stream() const { return machine->juiceTaps[0].particleSystem->transform; }

  Socket* place;
  LiquidPouringMachine* machine;
};

TEST_F(Juice, RunsForAWhileOrUntilTheCupIsFull) {
  machine->StartTap(0);
  game.Wait(4.8f);
  EXPECT_TRUE(IsOn());
  game.Wait(0.4f);
  EXPECT_FALSE(IsOn());

  LiquidItem* cup = AddCup("cup", "cup", 0);
  machine->StartTap(0);
  game.Wait(1);
  Put(cup, place);
  EXPECT_EQ(Stream()->Parent(), cup->transform);
  game.Wait(1);
  EXPECT_NEAR(cup->Amount(), 0.25f, 0.02f);
  EXPECT_EQ(cup->GetColor(), Color::kRed);
  game.Wait(1.2f);
  EXPECT_FALSE(IsOn()) << "it is full, and there would be time left";
  machine->StartTap(0);
  EXPECT_FALSE(IsOn());
  place->TryToRemove(cup->object, false, false);
  EXPECT_EQ(Stream()->Parent(), machine->transform);
  machine->StopTap(5);
  machine->StartTap(-1);
  EXPECT_FALSE(IsOn());
}

TEST_F(KitchenTest, ASinkFillsTheBowlThenItsBasin) {
  Socket* place = game.AddSocket("place", "bowl", {4, 4});
  auto* basin = AddTo<LiquidItem>(SceneObject::Create("sink"), [](LiquidItem& made) { made.amount = 0; });
  auto* sink = AddTo<Sink>(basin->object, [&](Sink& made) {
    made.dishSocket = place;
    made.tapClickable = SceneObject::Create("tap")->Add<Clickable>();
    made.psEntity = AddStream(made.transform);
    made.sinkFillingSpeed = made.dishFillingSpeed = 0.25f;
    made.startToEmptyDelay = 0.5f;
  });
  LiquidItem* bowl = AddCup("bowl", "bowl", 0);
  game.Step();
  sink->StartSink();
  game.Wait(1);
  EXPECT_NEAR(basin->Amount(), 0.25f, 0.02f);
  Put(bowl, place);
  game.Wait(1);
  EXPECT_NEAR(bowl->Amount(), 0.25f, 0.02f);
  EXPECT_NEAR(basin->Amount(), 0.125f, 0.02f) << "it runs out meanwhile";
  game.Wait(2);
  EXPECT_TRUE(bowl->IsFull());
  EXPECT_GT(basin->Amount(), 0.2f) << "what is full runs over";
  sink->StopSink();
  game.Wait(0.4f);
  const float before = basin->Amount();
  sink->StartSink();
  sink->StopSink();
  game.Wait(0.4f);
  EXPECT_NEAR(basin->Amount(), before, 0.02f) << "the wait has begun anew";
  game.Wait(3);
  EXPECT_TRUE(basin->IsEmpty());
}

}  // namespace
