#include <gmock/gmock.h>

#include "engine/controls/Canvas.h"
#include "engine/controls/Image.h"
#include "engine/drawing/Camera.h"
#include "engine/drawing/Drawing.h"
#include "engine/input/Touch.h"
#include "engine/objects/Copy.h"
#include "engine/objects/World.h"
#include "engine/time/FrameLoop.h"
#include "framework/shell/InputManager.h"
#include "framework/shell/ManagerRunner.h"
#include "tests/TestGame.h"
#include "tests/framework/input/actors/Thing.h"

using testing::ElementsAre;
using testing::IsEmpty;

namespace {

class InputManagerTest : public testing::Test {
 protected:
  InputManagerTest() {
    input->raycastLayerMask = LayerMask{-1};
    SceneObject* object = SceneObject::CreateTemplate("managers");
    object->Add<ManagerRunner>()->uniqueManagers = {input.Get()};
    BringToLife(object);
    const auto tell = [this](const char* what) {
      return InputManager::PointerEvent::Entry(
          runner(), [what](Vector2, int finger, int) { told->push_back(what + std::to_string(finger)); });
    };
    input->pointerBeforeDown += tell("before ");
    input->pointerDown += tell("pressed ");
    input->pointerBackground += tell("background ");
    input->pointerUp += tell("lifted ");
    game.Step();
  }

  static ManagerRunner* runner() { return ManagerRunner::FindManagerRunner(); }
  static std::vector<std::string> Told() { return std::exchange(*told, {}); }

  TestGame game;
  const Ref<InputManager> input = MakeAsset<InputManager>();
};

TEST_F(InputManagerTest, TheFrontObjectHasTheFingerUntilItIsLifted) {
  Thing::Make("radio", 1, {0.4f, 0});
  Thing* bell = Thing::Make("bell", 2);
  game.Press("bell");
  game.Move({3, 0});
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("before 0", "bell down 0/0", "pressed 0", "bell hold 0/0", "bell up 0/0",
                                  "lifted 0"));

  // Somebody may keep the finger from it.
  input->shouldIgnoreIInput += {bell, [&](IInput* one, Vector2) { return one == bell; }};
  game.Press("bell");
  EXPECT_THAT(Told(), ElementsAre("before 0", "radio down 0/0", "pressed 0"));
  EXPECT_THAT(input->GetInputs(), ElementsAre(Scenes::Get<Thing>()));
}

TEST_F(InputManagerTest, OtherFingersMoveTheBackground) {
  game.Press({2, 2});
  game.Step();  // without a move
  game.Move({2, 1});
  EXPECT_EQ(input->InputsCount(), 1);
  EXPECT_THAT(input->GetInputs(), IsEmpty());
  input->DropAllInputs();
  game.Move({2, 2});
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("before 0", "pressed 0", "background 0", "background 0", "lifted 0"));

  Thing* poster = Thing::Make("poster", 0);
  poster->takesHolds = false;
  game.Press("poster");
  game.Move({0, 1});
  DestroyNow(poster->object);
  game.Move({0, 2});
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("before 0", "poster down 0/0", "pressed 0", "background 0", "background 0",
                                  "lifted 0"));
}

TEST_F(InputManagerTest, FingersOnControlsStayThere) {
  Thing::Make("bell", 0);
  SceneObject* canvas = SceneObject::Create("canvas");
  canvas->Add<Canvas>();
  SceneObject::Create("button", canvas->transform)->Add<Image>();
  game.Step();
  game.Tap("button");
  EXPECT_THAT(Told(), ElementsAre("lifted 0"));
}

// As the second of two quick taps on the cross of a window.
TEST_F(InputManagerTest, WhatWasMeantForAControlMeetsNothingBehindIt) {
  Thing::Make("bell", 0);
  SceneObject* canvas = SceneObject::Create("canvas");
  canvas->Add<Canvas>();
  SceneObject* cross = SceneObject::Create("cross", canvas->transform);
  cross->Add<Image>();
  game.Step();
  game.Tap("cross");
  DestroyNow(cross);
  Told();
  game.Tap("bell");
  EXPECT_THAT(Told(), ElementsAre("before 0", "pressed 0", "lifted 0")) << "it may slide the room";
  game.Wait(0.5f);
  game.Press("bell");
  EXPECT_THAT(Told(), ElementsAre("before 0", "bell down 0/0", "pressed 0"));
  game.Release();

  Told();
  Drawing::ShowWorld(false);
  game.Step();
  Drawing::ShowWorld(true);
  game.TapQuickly("bell", 9);
  EXPECT_THAT(Told(), testing::Not(testing::Contains("bell down 0/0")));
  game.TapQuickly("bell", 2);
  EXPECT_THAT(Told(), testing::Contains("bell down 0/0")) << "who drums on for seconds plays there";
}

// As menus do that hand out what is in them.
TEST_F(InputManagerTest, ControlsCanGiveTheirFingerAThing) {
  Thing::Make("toy", 0, {3, 0});
  SceneObject* canvas = SceneObject::Create("canvas");
  canvas->Add<Canvas>();
  SceneObject::Create("button", canvas->transform)->Add<Image>();
  game.Step();
  FrameLoop::Add(Phase::Pointer, [] {
    const auto touches = Touches::All();
    if (touches.empty() || touches[0].phase != TouchPhase::Began) return;
    runner()->GetManager<InputManager>()->AddExplicitInput(Scenes::Get<Thing>(), {}, touches[0].finger, 0);
  });
  game.Press("button");
  game.Step();
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("toy down 0/0", "pressed 0", "toy hold 0/0", "toy up 0/0", "lifted 0"));
}

// As a cupboard whose door takes a finger that just missed it. Nobody would release what stands in it.
TEST_F(InputManagerTest, AFingerThatHasAThingTakesNoOther) {
  Thing* door = Thing::Make("door", 0, {3, 0});
  input->pointerBeforeDown += {door, [&](Vector2 place, int finger, int index) {
                                 input->AddExplicitInput(door, place, finger, index);
                                 Thing::Make("cup", 0);
                               }};
  game.Press({0, 0});
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("before 0", "door down 0/0", "pressed 0", "door up 0/0", "lifted 0"));
}

TEST_F(InputManagerTest, DroppedFingersLetGoInTheLateStep) {
  Thing* bell = Thing::Make("bell", 0);
  game.Press("bell");
  Told();
  input->DropInput(bell);
  EXPECT_THAT(Told(), IsEmpty());
  game.Step();
  EXPECT_THAT(Told(), ElementsAre("bell hold 0/0", "bell discarded 0/0"));
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("lifted 0"));

  game.Press("bell");
  Told();
  auto off = std::optional(input->SwitchOff());
  game.Step();
  game.Release();
  game.Tap("bell");
  EXPECT_THAT(Told(), ElementsAre("bell discarded 0/0"));
  off.reset();
  game.Tap("bell");
  EXPECT_THAT(Told(), testing::Contains("bell down 0/0"));
}

// Otherwise the first object would wait for ever, and the second would never hear of its release.
TEST_F(InputManagerTest, AFingerThatWasLiftedUnseenHoldsNothingAnyMore) {
  Thing::Make("bell", 0);
  Thing::Make("radio", 0, {3, 0});
  game.Press("bell");
  Camera* camera = Camera::Main();
  camera->SetEnabled(false);
  game.Release();
  camera->SetEnabled(true);
  Told();
  game.Tap("radio");
  EXPECT_THAT(Told(), ElementsAre("bell discarded 0/0", "before 0", "radio down 0/0", "pressed 0",
                                  "radio up 0/0", "lifted 0"));
}

TEST_F(InputManagerTest, FingersCanBeHandedOver) {
  Thing* box = Thing::Make("box", 0);
  Thing* toy = Thing::Make("toy", 0, {3, 0});
  game.Press("box");
  Told();
  EXPECT_FALSE(input->SwitchInput(toy, box, {}));
  EXPECT_TRUE(input->SwitchInput(box, toy, {}));
  game.Release();
  EXPECT_THAT(Told(), ElementsAre("box discarded 0/0", "toy down 0/0", "toy up 0/0", "lifted 0"));

  input->AddExplicitInput(toy, {}, 7, 1);
  EXPECT_THAT(Told(), ElementsAre("toy down 7/1", "pressed 7"));
  EXPECT_THAT(input->GetInputs(), ElementsAre(toy));
}

}  // namespace
