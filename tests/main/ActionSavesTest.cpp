/*
 * Starts actions on things in the playroom, restarts the game while they run and checks where they
 * end up. Add makes each thing at local x = 1 below the toybox, and the expected numbers count
 * from there. The first test covers actions that come to an end, among them some halted on their
 * way; the second covers swings and blinking lamps that go on for ever. After a restart, Open must
 * load the room again before anything can be looked up.
 */
#include <gmock/gmock.h>

#include "backstage/Rooms.h"
#include "engine/objects/Copy.h"
#include "framework/actions/ActionSpriteTint.h"
#include "framework/actions/ActionTransform.h"
#include "framework/actions/ActionTransformCurves.h"
#include "framework/actions/ActionTransformPunch.h"
#include "tests/TestGame.h"

namespace {

constexpr float kDuration = 12;  // seconds: too long to come to rest before a save

// Things in the playroom, each with an action, that a save catches on their way.
class ActionSaves : public testing::Test {
 protected:
  ActionSaves() {
    Open();
    place = game.Find("toybox")->transform;
  }
  void Open() {
    OpenRoom("Playroom");
    ASSERT_TRUE(game.WaitUntil([&] {
      // Find throws while the room is not loaded yet, which here means only that the wait goes on.
      try {
        return game.Find("toybox") != nullptr;
      } catch (const std::exception&) {
        return false;
      }
    }));
    game.Wait(1);
  }

  template <class T>
  T* Add(const char* name) {
    SceneObject* thing = SceneObject::CreateTemplate(name);
    auto* action = thing->Add<T>();
    action->property = {kDuration, 0};
    BringToLife(thing, place);
    // Set after the thing has come to life below the toybox, so x = 1 is where each action finds
    // it.
    thing->transform->SetLocalPosition({1, 0, 0});
    return action;
  }
  ActionModuleTransformPosition& AddMove(const char* name, ActionModule::AnimateType type) {
    auto* action = Add<ActionTransform>(name);
    action->m_transform.doPosition = true;
    action->m_transform.position.animationType = type;
    action->m_transform.position.offset = {3, 0};
    action->m_transform.position.difference = {1, 0};
    return action->m_transform.position;
  }
  float X(const char* name) const { return game.Find(name)->transform->LocalPosition().x; }

  TestGame game{{.content = "content"}};
  Transform* place;
};

TEST_F(ActionSaves, EndWhereTheyWouldHave) {
  using enum ActionModule::AnimateType;
  // Three ways to read the same offset of 3, and each ends elsewhere: by adds it to the start, 1 +
  // 3 = 4; further arrives at 3 and raises its offset by the difference for the next time, 3 + 1 =
  // 4; halted stays where it was stopped.
  AddMove("by", ChangeBy);
  AddMove("further", AccumulativeOffset);
  AddMove("halted", Simple);
  Add<ActionTransformPunch>("punched");
  Add<ActionTransformPunch>("stopped");
  auto* turned = Add<ActionTransform>("turned");
  turned->m_transform.doRotation = true;
  turned->m_transform.rotation.mode = RotateMode::AddToOwn;
  auto* curved = Add<ActionTransformCurves>("curved");
  curved->curves.modules.resize(1);
  curved->curves.modules[0].type = ActionTransformCurves::AnimationType::LocalPosition;
  curved->curves.modules[0].origin = {1, 0};
  curved->curves.modules[0].value = {6, 0};

  for (const char* name : {"by", "further", "halted", "punched", "stopped", "turned", "curved"}) {
    game.Get<ActionBase>(name)->Execute();
  }
  game.Wait(4.1f);
  game.Get<ActionTransform>("halted")->Halt(false);
  game.Get<ActionTransformPunch>("stopped")->Halt(false);
  const float halted = X("halted"), stopped = X("stopped");
  // The punch must be away from its rest at 1 when it is halted, or finding it at 1 in the end
  // would prove nothing.
  EXPECT_GT(std::abs(stopped - 1), 0.01f);
  game.Pause();
  game.Resume();  // the child plays on, and nothing begins anew
  EXPECT_EQ(X("stopped"), stopped);
  game.Wait(1);
  const float curvedAt = X("curved");
  // About 5.1 of 12 seconds have passed on the way from 1 to 6. At an even pace that is 1 + 5 *
  // 5.1 / 12, about 3.1; the wide bounds leave room for the shape of the curve.
  EXPECT_GT(curvedAt, 2.5f);
  EXPECT_LT(curvedAt, 5.5f);

  game.Restart();
  Open();
  EXPECT_GT(X("curved"), curvedAt);  // goes on from there
  // Longer than a whole run, so whatever went on after the restart has ended, wherever the save
  // caught it.
  game.Wait(kDuration + 1);
  EXPECT_NEAR(X("by"), 4, 1e-3f);
  EXPECT_NEAR(X("further"), 3, 1e-3f);
  EXPECT_EQ(game.Get<ActionTransform>("further")->m_transform.position.offset.x, 4);
  EXPECT_NEAR(X("halted"), halted, 1e-3f);
  for (const char* name : {"punched", "stopped"}) EXPECT_NEAR(X(name), 1, 1e-3f) << "or it would swing there";
  EXPECT_NEAR(game.Find("turned")->transform->LocalAngle(), 270, 0.1f);
  EXPECT_NEAR(X("curved"), 6, 1e-3f);
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

// Whichever way they are going when they are saved.
TEST_F(ActionSaves, WhatNeverEndsGoesOn) {
  constexpr float kWay = 4;  // seconds: longer than a save waits
  const auto swing = [&](const char* name) {
    auto* action = Add<ActionTransform>(name);
    action->property = {kWay, 0};
    action->m_transform.doPosition = true;
    action->m_transform.position.offset = {3, 0};
    action->m_transform.position.origin = {1, 0};
    // The end of each way calls the other, Execute then Revert then Execute, so the swing between
    // 1 and 3 has no last step. These links have to survive the save as well.
    action->m_transform.ExecuteEnded.listeners = {{action, "Revert"}};
    action->m_transform.RevertEnded.listeners = {{action, "Execute"}};
    action->Execute();
  };
  // A red and a blue lamp that blink white; a green one between them has been taken away.
  const auto blink = [&](const char* name, ActionModuleSpriteTint::LoopOptions loop) {
    auto* action = Add<ActionSpriteTint>(name);
    action->property = {kWay, 0};
    action->tint.recursive = true;
    action->tint.loopOptions = loop;
    action->tint.executeValue = Color::kWhite;
    action->tint.revertValue = Color::kBlack;
    for (const Color& color : {Color::kRed, Color::kGreen, Color::kBlue}) {
      SceneObject::Create("lamp", action->transform)->Add<SpriteRenderer>()->color = color;
    }
    action->Execute();
    game.Wait(0.1f);
    // The green lamp goes while the tint is already running, and the blue one moves up from number
    // 2 to number 1.
    DestroyNow(action->transform->Child(1)->object);
  };
  swing("early"), swing("halted");
  blink("yoyo", ActionModuleSpriteTint::LoopOptions::Yoyo);
  // After this wait the first two swings have arrived and turned round, while those begun below
  // are still on their way out when the game restarts.
  game.Wait(kWay);
  swing("late");
  blink("loop", ActionModuleSpriteTint::LoopOptions::Loop);
  game.Wait(0.5f);
  game.Get<ActionTransform>("halted")->Halt(false);  // on its way back, as the early one is

  game.Restart();
  Open();
  game.Wait(kWay + 0.5f);  // a save shows them at the end of their way
  // Looks three times, two seconds apart, and wants a difference both times. Something that only
  // finishes its way and then rests would fail the second comparison.
  const auto changes = [&](auto&& look) {
    const auto first = look();
    game.Wait(kWay / 2);
    const auto second = look();
    game.Wait(kWay / 2);
    return first != second && second != look();
  };
  EXPECT_TRUE(changes([&] { return X("early"); }));
  EXPECT_TRUE(changes([&] { return X("late"); }));
  EXPECT_FALSE(changes([&] { return X("halted"); }));
  const auto lamp = [&](const char* action, int number) {
    return game.Find(action)->transform->Child(number)->Get<SpriteRenderer>()->color;
  };
  EXPECT_TRUE(changes([&] { return lamp("yoyo", 0).g; }));
  EXPECT_TRUE(changes([&] { return lamp("loop", 0).g; }));
  // Between red and white the red part stays 1 and only the other two change. A start from the
  // black revertValue would pull it below 1.
  EXPECT_EQ(lamp("loop", 0).r, 1);
  // Number 1 is the blue lamp now. Had it been given the colour of the missing green one, its blue
  // part would fall below 1.
  EXPECT_EQ(lamp("loop", 1).b, 1) << "each begins with its own colour";
  EXPECT_THAT(game.Errors(), testing::IsEmpty());
}

}  // namespace
