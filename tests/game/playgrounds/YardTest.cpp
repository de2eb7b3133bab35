#include <gmock/gmock.h>

#include "engine/physics/Collider2D.h"
#include "engine/physics/Rigidbody2D.h"
#include "framework/actions/ActionSceneObjectAnimator.h"
#include "framework/actions/DataHolders.h"
#include "framework/interaction/Draggable.h"
#include "game/playgrounds/Nimbra1BasketHoop.h"
#include "game/playgrounds/Nimbra1Bilboard.h"
#include "game/playgrounds/Nimbra1Bird.h"
#include "game/playgrounds/Nimbra1ClothMachine.h"
#include "game/playgrounds/Nimbra1ComponentEnabler.h"
#include "game/playgrounds/Nimbra1Doorbell.h"
#include "game/playgrounds/Nimbra1DustRobot.h"
#include "game/playgrounds/Nimbra1SmokeExhaustSecond.h"
#include "tests/Visits.h"

using testing::IsEmpty;

namespace {

struct YardTest : VisitTest {
  YardTest() : VisitTest("Playground") {
    game.Wait(4.5f);  // the way down from the sky
  }

  void Drop(const char* thing, Vector2 place) {
    game.Look(place);
    game.Press(thing);
    game.Move(place, 0.2f);
    game.Wait(0.2f);
    game.Release();
  }
};

TEST_F(YardTest, BallsThatComeFromAboveGoThroughTheHoop) {
  const Vector2 hoop = game.Find("hoop")->transform->Position().XY();
  auto* words = game.Get<DataHolderString>("ball");
  const struct {
    const char* says;
    Vector2 from;
    bool isCaught;
  } kBalls[] = {
      {"basketball", {0, 1.4f}, true},  {"BALL", {0.2f, 1.4f}, true},       // a part is enough
      {"basketball", {1.6f, 1}, false}, {"basketball", {0, -1.5f}, false},  // beside it, and below
      {"melon", {0, 1.4f}, false},
  };
  for (const auto& [says, from, isCaught] : kBalls) {
    words->values = {says};
    Drop("ball", hoop + from);
    const auto isInNet = [&] { return game.Find("ball")->GetAbove<Nimbra1BasketHoop>() != nullptr; };
    EXPECT_EQ(game.WaitUntil(isInNet, 1), isCaught) << says << from.x;
    game.Wait(1.5f);
    EXPECT_FALSE(isInNet()) << "it falls out below";
  }
}

TEST_F(YardTest, DartsStickOnlyWhenTheyFlyTowardsTheBoard) {
  auto* body = game.Get<Rigidbody2D>("dart");
  const std::pair<float, bool> kSpeeds[] = {{-5, true}, {0, false}, {5, false}};
  for (const auto& [speed, sticks] : kSpeeds) {
    Drop("dart", {15, 5});
    body->velocity = {speed, 0};
    game.Wait(0.5f);
    EXPECT_EQ(game.HolderOf("dart") == "darts", sticks) << speed;
  }
}

TEST_F(YardTest, ADartSticksThatIsCaughtWhileItRises) {
  game.Look({16, 5});
  game.Press("dart");
  game.Move({18, 5}, 0.2f);
  game.Wait(0.2f);
  game.Move({16.2f, 5.2f}, 0.1f);
  game.Release();
  game.Wait(0.5f);
  EXPECT_EQ(game.HolderOf("dart"), "darts");
}

// --- creatures ---

TEST_F(YardTest, ABirdComesHalfOfTheTimesAndIsInNoSave) {
  game.Look("window");
  auto* window = game.Get<ActionSceneObjectAnimator>("window");
  auto* pane = game.Get<Collider2D>("window");
  const auto bird = [this] { return game.FindIfAny("windowBird(Clone)"); };
  int birds = 0;
  for (int i = 0; i < 20; ++i) {
    window->Execute();
    birds += bird() != nullptr;
    EXPECT_EQ(pane->IsEnabled(), !bird()) << "nobody shuts it before its beak";
    game.Wait(2.5f);
    window->Revert();
    game.Wait(2);
    EXPECT_FALSE(bird());
  }
  EXPECT_GT(birds, 4);
  EXPECT_LT(birds, 16);

  while (!bird()) window->Revert(), window->Execute();
  game.Pause();
  EXPECT_TRUE(pane->IsEnabled());
  game.Resume();
  game.Step();
  EXPECT_FALSE(bird());
}

TEST_F(YardTest, TheRobotStaysInItsYardAndDrivesOnAfterALoad) {
  game.Look("sweeper");
  game.Tap("sweeper");
  game.Wait(1);
  GoTo(game, "Playroom");
  GoTo(game, "Playground");
  const Vector3 before = game.Find("sweeper")->transform->Position();
  game.Wait(0.5f);
  EXPECT_NE(game.Find("sweeper")->transform->Position().x, before.x);
  for (int seconds = 0; seconds < 120; ++seconds) {
    game.Wait(1);
    const auto* yard = game.Get<Collider2D>("yard");
    ASSERT_TRUE(yard->Contains(game.Find("sweeper")->transform->Position().XY())) << seconds;
  }
}

TEST_F(YardTest, HamstersComeToACarrot) {
  game.Look("pen");
  const Vector2 place = game.Find("pen")->transform->Position().XY() + Vector2{0.9f, 0.9f};
  game.Press("carrot");
  game.Move(place, 0.3f);
  game.Wait(4);
  for (const char* name : {"hamster", "secondHamster", "thirdHamster"}) {
    EXPECT_LT((game.Find(name)->transform->Position().XY() - place).Length(), 1) << name;
  }
}

TEST_F(YardTest, HamstersUseAllOfTheirPen) {
  game.Look("pen");
  game.Wait(30);
  const auto x = [this](const char* name) { return game.Find(name)->transform->Position().x; };
  const auto [left, right] = std::minmax({x("hamster"), x("secondHamster"), x("thirdHamster")});
  EXPECT_GT(right - left, 1) << "they lie on each other";
}

TEST_F(YardTest, OneNeighbourAnswersTheDoorbell) {
  game.Look("doorbell");
  const auto* doorbell = game.Get<Nimbra1Doorbell>("doorbell");
  const auto lit = [&] {
    std::vector<int> numbers;
    for (std::size_t i = 0; i < 3; ++i) {
      const bool isLit = doorbell->buttonLights[i]->IsActive();
      EXPECT_EQ(doorbell->nameLights[i]->IsActive(), isLit);
      if (isLit) numbers.push_back(int(i));
    }
    return numbers;
  };
  for (int i = 0; i < 5; ++i) {
    game.Tap("doorbell");
    game.Wait(0.2f);
    EXPECT_EQ(lit().size(), 1u);
    game.Wait(0.5f);
    EXPECT_THAT(lit(), IsEmpty());
  }
}

// --- what designers leave out or use otherwise ---

TEST_F(YardTest, PutsUpWithWhatIsMissing) {
  auto* machine = game.Get<Nimbra1ClothMachine>("dyer");
  for (const bool isPattern : {false, true}) {  // there is nothing in it
    machine->isPattern = isPattern;
    machine->currentColor = Color::kRed;
    machine->OnReceive();
    machine->MakeChange();
  }
  auto* lever = game.Get<Nimbra1SmokeExhaustSecond>("popcorn");
  const float before = lever->dragTrans->Position().x;
  lever->minWorldValue = lever->maxWorldValue;
  game.Look("smokeLever");
  game.Press("smokeLever");
  game.Move({before + 1, 4}, 0.2f);
  game.Release();
  EXPECT_EQ(lever->dragTrans->Position().x, before);
  auto* doorbell = game.Get<Nimbra1Doorbell>("doorbell");
  doorbell->buttonLights.clear();
  doorbell->Execute();
  auto* billboard = game.Get<Nimbra1Bilboard>("billboard");
  billboard->theAds.clear();
  billboard->Execute();
}

TEST_F(YardTest, AFuseSwitchesWhatItIsToldTo) {
  auto* fuse = game.Get<Nimbra1ComponentEnabler>("fuse");
  auto* body = game.Get<Rigidbody2D>("ball");
  fuse->components = {game.Get<Draggable>("ball")};
  fuse->toggle = true;
  fuse->Execute(true);
  EXPECT_FALSE(game.Get<Draggable>("ball")->IsEnabled());
  EXPECT_TRUE(body->IsEnabled()) << "which stands before it";
  fuse->Execute(false);
  EXPECT_TRUE(game.Get<Draggable>("ball")->IsEnabled());
}

}  // namespace
