#include <gmock/gmock.h>

#include "engine/device/Settings.h"
#include "framework/shell/ManagerRunner.h"
#include "game/progress/tutorials/Tutorial.h"
#include "game/progress/tutorials/TutorialHelpers.h"
#include "tests/TestGame.h"

using testing::IsEmpty;

namespace {

class TutorialsTest : public testing::Test {
 protected:
  TutorialsTest() { Begin(); }
  void TearDown() override { EXPECT_THAT(game.Errors(), IsEmpty()); }

  void Begin(int firstStep = 0) {
    SceneObject* managers = SceneObject::CreateTemplate("managers");
    runner = managers->Add<ManagerRunner>();
    tutorials = MakeAsset<TutorialsManager>();
    tutorials->_tutorialsList = {{firstStep, "pass", {}}};
    runner->uniqueManagers = {tutorials};
    BringToLife(managers);
    hand = SceneObject::Create("hand");
    SceneObject::Create("up", hand->transform);
    SceneObject::Create("down", hand->transform);
    tutorials->tutorialHand = hand;
  }
  // Shows where to tap: at its number.
  Tutorial* AddStep(int number) {
    SceneObject* object = SceneObject::Create("step " + std::to_string(number));
    object->SetActive(false);
    auto* step = object->Add<Tutorial>();
    step->currentStep = number;
    step->objectToFollow = object;
    step->_positions = {{}, {float(number), 5, 0}};
    step->_actionList = {Tutorial::ActionStep::Move, Tutorial::ActionStep::Click};
    object->SetActive(true);
    return step;
  }
  bool IsShown(int number) const { return hand->transform->LocalPosition() == Vector3(float(number), 5, 0); }
  bool IsPressing() const { return hand->transform->Child(1)->LocalScale().x == 1; }
  unsigned Peace() const { return runner->DoNotInterrupt.RefCount(); }

  TestGame game;
  ManagerRunner* runner;
  TutorialsManager* tutorials;
  SceneObject* hand;
};

TEST_F(TutorialsTest, StepsFollowEachOtherOnce) {
  Tutorial *first = AddStep(0), *second = AddStep(1);
  game.Step();
  EXPECT_TRUE(IsShown(0) && IsPressing());
  EXPECT_EQ(Peace(), 1u) << "no present comes meanwhile";
  game.Wait(1.1f);
  EXPECT_FALSE(IsPressing());
  second->parentTutorial = first;
  second->FinshTutorial();
  EXPECT_TRUE(IsShown(0)) << "that one ends with the first";
  second->parentTutorial = nullptr;
  first->FinshTutorial();
  game.Step();
  EXPECT_TRUE(IsShown(1));
  EXPECT_FALSE(Scenes::FindObject("step 0"));
  second->object->SetActive(false);
  EXPECT_EQ(Peace(), 0u);
  second->object->SetActive(true);
  EXPECT_EQ(Peace(), 1u);
  second->FinshTutorial();
  EXPECT_EQ(Peace(), 0u);
  EXPECT_FALSE(IsShown(1));

  game.Restart();
  Begin();
  AddStep(0);
  AddStep(1);
  game.Step(2);
  EXPECT_FALSE(Scenes::FindObject("step 0") || Scenes::FindObject("step 1")) << "the child knows it";
}

TEST_F(TutorialsTest, AStepWaitsForItsTurnButNotForEver) {
  auto* delayer = SceneObject::Create("delayer")->Add<TutorialDelayer>();
  delayer->truckAnimationTime = 3;
  delayer->SetSKinTruckAnimation();
  Tutorial* step = AddStep(0);
  game.Wait(2.5f);
  EXPECT_FALSE(IsShown(0));
  game.Wait(1.6f);
  EXPECT_TRUE(IsShown(0));

  step->object->SetActive(false);
  delayer->SetDGDelayOnTutorial();
  step->object->SetActive(true);
  game.Wait(25);
  delayer->DeactivateDGDelayOnTutorial();
  game.Wait(5);
  EXPECT_FALSE(IsShown(0)) << "it has given up";
  step->Play();
  EXPECT_TRUE(IsShown(0));
}

TEST_F(TutorialsTest, WhoeverDoesNotFollowTheHandGetsPresentsAllTheSame) {
  AddStep(0);
  game.Wait(9);
  EXPECT_EQ(Peace(), 1u);
  game.Wait(2);
  EXPECT_TRUE(IsShown(0));
  EXPECT_EQ(Peace(), 0u) << "the child has seen it";

  game.Restart();
  Begin();
  const Tutorial* step = AddStep(0);
  game.Step(2);
  EXPECT_TRUE(IsShown(0));
  EXPECT_EQ(Peace(), 0u) << "presents do not wait anew each day";
  AddStep(1)->Play();
  EXPECT_EQ(Peace(), 0u) << "the hand is busy";
  step->object->SetActive(false);
  game.Wait(1.5f);
  EXPECT_TRUE(IsShown(1));
  EXPECT_EQ(Peace(), 1u) << "it shows something new";
}

TEST_F(TutorialsTest, SomeBeginOnlyWhenTheyAreAsked) {
  game.Restart();
  Begin(-1);
  Tutorial* step = AddStep(0);
  game.Wait(2);
  EXPECT_FALSE(IsShown(0));
  step->Play();
  EXPECT_TRUE(IsShown(0));
  SceneObject::Create("finisher")->Add<TutorialFinisher>()->TutorialStepFinished(0);
  game.Step();
  EXPECT_FALSE(Scenes::FindObject("step 0"));
  EXPECT_EQ(Settings::GetInt("pass"), 1);
}

}  // namespace
