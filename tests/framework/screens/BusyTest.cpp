#include <gmock/gmock.h>

#include "engine/json/Json.h"
#include "framework/screens/IdleAnimations.h"
#include "framework/screens/WorkingBehaviour.h"
#include "framework/utility/TimeSlicer.h"
#include "tests/TestGame.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

// Hops when it is told to, and turns while it loads.
Animator* Hopper(SceneObject* object) {
  auto* controller = MakeAsset<AnimatorController>();
  Json::Read(R"({ "triggers": ["Hop"], "booleans": ["IsLoading"],
                  "states": [{ "name": "Rest" },
                             { "name": "Hop", "length": 0.1, "transitions": [{ "to": "Rest", "fade": 0 }] },
                             { "name": "Turn", "transitions": [{ "to": "Rest", "when": ["!IsLoading"] }] }],
                  "transitions": [{ "to": "Hop", "when": ["Hop"] }, { "to": "Turn", "when": ["IsLoading"] }] })",
             *controller);
  auto* animator = object->Add<Animator>();
  animator->controller = controller;
  return animator;
}

TEST(TimeSlicer, GivesTurnsOneAfterTheOther) {
  TestGame game;
  game.Step();
  TimeSlicer slicer(100);
  std::vector<Task<>> waiting;
  for (int i = 0; i < 3; ++i) waiting.push_back(slicer.WaitDrifting());
  std::vector<int> turns;
  for (int tenth = 1; tenth <= 3; ++tenth) {
    game.Wait(0.1f);
    turns.push_back(int(std::ranges::count_if(waiting, &Task<>::IsOver)));
  }
  EXPECT_THAT(turns, ElementsAre(1, 2, 3));
  game.Wait(1);
  EXPECT_TRUE(slicer.WaitDrifting().IsOver()) << "nobody was there for a while";
  CancellationSource source;
  const Task<> late = slicer.WaitDrifting(source);
  EXPECT_FALSE(late.IsOver());
  source.Cancel();
  game.Step(2);
  EXPECT_EQ(late.Status(), TaskResult::Status::Cancelled);
}

TEST(AnimationController, HopsNowAndThen) {
  TestGame game;
  const auto hopsIn = [&](float seconds, float interval) {
    SceneObject* badge = SceneObject::Create("badge");
    const Animator* animator = Hopper(badge);
    auto* idle = badge->Add<AnimationController>();
    idle->idleAnimations = {"Hop"};
    idle->animationInterval = interval;
    int hops = 0;
    bool isUp = false;
    for (int frame = 0; frame < seconds * 30; ++frame) {
      game.Step();
      const bool isUpNow = animator->StateName() == "Hop";
      hops += isUpNow && !isUp;
      isUp = isUpNow;
    }
    return hops;
  };
  EXPECT_EQ(hopsIn(1.9f, 2), 0);
  EXPECT_EQ(hopsIn(6.5f, 2), 3);
  EXPECT_EQ(hopsIn(1, -1), 0);
  SceneObject::Create("still")->Add<AnimationController>();
  game.Step();
  EXPECT_THAT(game.Errors(), ElementsAre("No Animator Found!"));
}

TEST(AnimationChainEnableElements, BeginsAnewWhenItIsEnabled) {
  TestGame game;
  SceneObject* sky = SceneObject::Create("sky");
  auto* chain = sky->Add<AnimationChainEnableElements>();
  chain->SetEnabled(false);
  for (int i = 0; i < 4; ++i) chain->sceneObjectsToEnable.push_back(SceneObject::Create("star"));
  chain->elementsPerSecond = 4;
  const auto seen = [&] {
    return std::ranges::count_if(chain->sceneObjectsToEnable, &SceneObject::IsActive);
  };
  for (int i = 0; i < 2; ++i) {
    chain->SetEnabled(true);
    EXPECT_EQ(seen(), 1);
    game.Wait(0.6f);
    EXPECT_EQ(seen(), 3);
    chain->SetEnabled(false);
    game.Wait(0.6f);
    EXPECT_EQ(seen(), 3) << "they stay";
  }
  chain->elementsPerSecond = 0;
  chain->SetEnabled(true);
  game.Wait(2);
  EXPECT_EQ(seen(), 1);
}

TEST(WorkSigns, ShowWhoIsBusy) {
  TestGame game;
  SceneObject* tile = SceneObject::Create("tile");
  auto* work = tile->Add<WorkingBehaviour>();
  int changes = 0;
  work->StateChanged += {work, [&] { ++changes; }};
  work->SetIsWorking(true);
  work->SetIsWorking(true);
  EXPECT_EQ(changes, 1);

  auto* turning = tile->Add<AnimateWork>();
  turning->_workingBehaviour = work;
  turning->_loadingAnimator = Hopper(tile);
  SceneObject* wheel = SceneObject::Create("wheel");
  SceneObject* picture = SceneObject::Create("picture");
  auto* hiding = tile->Add<SceneObjectEnabledWork>();
  hiding->_workingBehaviour = work;
  hiding->_working = {{wheel, true}, {picture, false}};
  hiding->_notWorking = {{wheel, false}, {picture, true}};
  for (const bool isBusy : {true, false}) {
    work->SetIsWorking(isBusy);
    game.Step(3);
    EXPECT_EQ(turning->_loadingAnimator->StateName(), isBusy ? "Turn" : "Rest");
    EXPECT_EQ(wheel->IsActive(), isBusy);
    EXPECT_EQ(picture->IsActive(), !isBusy);
  }
  EXPECT_THAT(game.Errors(), IsEmpty());
}

}  // namespace
